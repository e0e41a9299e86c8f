/**
 * What a deployment supplies when the app is built, as environment variables `VARNELO_<NAME>`.
 * Hosts are origins like "https://travel.example" without a slash at the end.
 */
export const deploymentSettings = {
  GATEWAY: 'main gateway, carries most services under paths of its own',
  ACCOUNT_HOST: 'account service',
  DOCUMENT_HOST: 'document service',
  CASHIER_HOST: 'payment cashier',
  STORAGE_HOST: 'object storage',
  APP_VERSION_HOST: 'app-version service',
  VOICE_HOST: 'voice service',
  LIVE_HOST: 'live service',
  MEMBER_HOST: 'member platform',
  MEMBER_IMAGES_HOST: 'storage of the member images',
  SHOPPING_HOST: 'shopping site',
  SIBLING_SHOP_HOST: 'sibling shopping site',
  CONSUMER_COUPON_HOST: 'consumer-coupon site',
  CONSUMER_COUPON_BACKUP_HOST: 'consumer-coupon site, backup',
  MOVIE_HOST: 'movie site',
  TRAVEL_SITE_HOST: 'travel H5 site',
  CUSTOMER_SERVICE_HOST: 'customer-service platform',
  CUSTOMER_SERVICE_ORG: "the app's organisation id on the customer-service platform",
  CUSTOMER_SERVICE_GROUP: "the app's workgroup id on the customer-service platform",
  CUSTOMER_SERVICE_CLIENT: 'what the customer-service platform calls this client, in capitals',
  FIRST_AI_HELPER_HOST: 'first partner AI helper',
  SECOND_AI_HELPER_HOST: 'second partner AI helper',
  DESTINATION_MAP_URL: 'destination map site, a whole address',
  COLLECTOR_HOST: 'analytics collector',
  APP_KEY: "the app's key on the account platform",
  APP_ENDPOINT: "the app's endpoint code on the account platform",
  MEMBER_KEY: 'app key for the member token',
  MEMBER_ENDPOINT: 'endpoint code for the member token',
  TRAVEL_KEY: 'app key for the travel site',
  TRAVEL_ENDPOINT: 'endpoint code for the travel site',
  TRAVEL_ORG: 'organisation number for the travel site',
  SIBLING_SHOP_KEY: 'app key for the sibling shopping site',
  SIBLING_SHOP_ENDPOINT: 'endpoint code for the sibling shopping site',
  SIBLING_SHOP_SUBSITE: 'subsite id on the sibling shopping site',
  SHOPPING_TRACK_ID: 'tracking id on the shopping site',
  CONSUMER_COUPON_SYSTEM: "the app's name at the consumer-coupon site",
  MOVIE_AGENT_ID: 'agent id on the movie site',
  AI_HELPER_KEY: 'app key for the second partner AI helper',
  AI_HELPER_CHANNEL: 'channel code for the second partner AI helper',
  VOICE_SIGN: 'signature for the voice service',
  MEMBER_LEVELS_DOCUMENT: 'document id of the member levels',
  POINTS_RULE_DOCUMENT: 'document id of the points rules',
  WX_ORIGINAL_ID: "original id of the app's own WeChat mini-program",
  WX_APP_ID: "app id of the app's own WeChat mini-program",
  ALIPAY_APP_ID: "app id of the app's own Alipay mini-program",
  DISCOUNT_TICKETS_PAGE: 'decoration id of the page behind the tab "优惠门票"',
  TICKET_LINKAGE_PAGE: 'decoration id of the page behind the tab "票根联动"',
  APP_ID: 'id of the phone app',
  FILING_NUMBER: "the phone app's internet filing number, shown in the settings",
  WX_PHONE_APP_ID: 'app id of the phone app at WeChat, for share and sign-in',
  UNIVERSAL_LINK: "the phone app's universal link",
  MAP_SERVICE_HOST: 'web service of the map vendor',
  MAP_ACCOUNT: 'account at the map vendor',
  MAP_IOS_KEY: 'map key for iOS',
  MAP_ANDROID_KEY: 'map key for Android',
  MAP_WEB_KEY: 'map key for browsers',
  PUBLIC_KEY: "the services' RSA public key, Base64 of its SubjectPublicKeyInfo",
  PRIVATE_KEY: "the app's RSA private key, Base64 of its PKCS#8 form",
  COLLECTOR_TOKEN: 'project token of the analytics collector',
  COLLECTOR_KEY: "digest key of the analytics collector's batches",
  COLLECTOR_SIGNATURE: 'signature of the analytics kit',
} as const

/** The test deployment keeps these two apart. */
export const testSettings = {
  FOOD_STORAGE_HOST: 'object storage of the food service',
  FOOD_SITE_HOST: 'food site',
} as const

/**
 * The names that `setting` accepts, taken from the keys of both records: a key added to either
 * becomes a valid argument without a change here. The texts beside the keys only describe them;
 * the value for `GATEWAY` comes from the variable `VARNELO_GATEWAY` at build time, not from its
 * description. The type vouches for the name alone, not for a value: a name that the build was
 * given nothing for yields an empty text instead of an error, so a forgotten host shows up only as
 * an address that begins with its path.
 */
export type SettingName = keyof typeof deploymentSettings | keyof typeof testSettings

/** The value that this build was given; empty where its environment needs none. */
export const setting = (name: SettingName): string => __SETTINGS__[name] ?? ''
