/*
 * Gathers the values that go into a build, keyed by setting name without the `VARNELO_` prefix.
 * For `local` they are the sample codes below and two keys of this machine; for any other env they
 * come from environment variables, and the tables in src/core say which. A single gap throws
 * before anything is returned.
 */
import { deploymentSettings, testSettings } from '../src/core/config/settings.ts'
import { localKeys } from './local-keys.ts'

/** The settings that go into a build; a deployment without all of them is refused by name. */
export function readSettings(env: string): Record<string, string> {
  if (env === 'local') {
    const { services, app } = localKeys()
    // The app gets halves of two different pairs: the public key of the services, for what it
    // sends, and its own private key, for what it receives. The spread comes first, so these two
    // would win over sample codes of the same name.
    return { ...sampleCodes, PUBLIC_KEY: services.publicKey, PRIVATE_KEY: app.privateKey }
  }
  // Only `test` asks for the names in `testSettings` too; `prod`, for instance, does without them.
  const names = Object.keys({ ...deploymentSettings, ...(env === 'test' ? testSettings : {}) })
  // An empty string counts as missing, like a variable that isn't set. The gaps are collected
  // first, so one error lists them all, each on its own line.
  const missing = names.filter((name) => !process.env[`VARNELO_${name}`])
  if (missing.length) {
    throw new Error(`The build needs these environment variables:\n${missing.map((name) => `  VARNELO_${name}`).join('\n')}`)
  }
  return Object.fromEntries(names.map((name) => [name, process.env[`VARNELO_${name}`] ?? '']))
}

/** What the development services know the app by; they protect nothing. */
export const sampleCodes = {
  APP_KEY: 'qzr_localapp0001',
  APP_ENDPOINT: 'end_localapp0001',
  MEMBER_KEY: 'qzr_localmember1',
  MEMBER_ENDPOINT: 'end_localmember1',
  TRAVEL_KEY: 'qzr_localtravel1',
  TRAVEL_ENDPOINT: 'end_localtravel1',
  TRAVEL_ORG: '10000001',
  CUSTOMER_SERVICE_ORG: 'org_local0001',
  CUSTOMER_SERVICE_GROUP: 'wg_local0001',
  CUSTOMER_SERVICE_CLIENT: 'WEB',
  SIBLING_SHOP_KEY: 'qzr_localshop001',
  SIBLING_SHOP_ENDPOINT: 'end_localshop001',
  SIBLING_SHOP_SUBSITE: '10000002',
  RAFFLE_PRIZE: '10000003',
  SHOPPING_TRACK_ID: '00000000-0000-4000-8000-000000000001',
  CONSUMER_COUPON_SYSTEM: 'varnelo-local',
  MOVIE_AGENT_ID: '1001',
  AI_HELPER_KEY: 'bG9jYWwtYWktaGVscGVyLWtleS0wMDE=',
  AI_HELPER_CHANNEL: 'bG9jYWwwMDE=',
  PARTNER_KEY: 'local-partner-k0',
  PARTNER_VECTOR: 'local-partner-v0',
  PARTNER_SECRET: 'loc-00000000-0000-4000-8000-000000000002',
  PARTNER_APP_ID: '10000004',
  VOICE_SIGN: '0'.repeat(32),
  MEMBER_LEVELS_DOCUMENT: '1'.repeat(32),
  POINTS_RULE_DOCUMENT: '2'.repeat(32),
  WX_ORIGINAL_ID: 'gh_000000000001',
  WX_APP_ID: 'wx0000000000000001',
  ALIPAY_APP_ID: '2021000000000001',
  DISCOUNT_TICKETS_PAGE: '1955196417245425666',
  TICKET_LINKAGE_PAGE: '2016044788281319426',
  HOTEL_TICKET_TAG: 'ticket',
  APP_ID: 'varnelo-local',
  FILING_NUMBER: '黔ICP备00000000号-1A',
  SERVICE_PHONE: '0851-88000000',
  STUDENT_RECORDS_SITE: 'https://students.varnelo.example',
  TEACHER_CERTIFICATES_SITE: 'https://teachers.varnelo.example',
  EDUCATION_EXAMS_SITE: 'https://exams.varnelo.example',
  PERSONNEL_EXAMS_SITE: 'https://professions.varnelo.example',
  WX_PHONE_APP_ID: 'wx0000000000000002',
  UNIVERSAL_LINK: 'https://app.varnelo.example/',
  MAP_ATTRIBUTION: '© 示意地图 · 审图号：GS(0000)0000号',
  MAP_SERVICE_HOST: 'https://maps.varnelo.example',
  MAP_ACCOUNT: 'varnelo-local',
  MAP_IOS_KEY: '4'.repeat(32),
  MAP_ANDROID_KEY: '5'.repeat(32),
  MAP_WEB_KEY: '6'.repeat(32),
  COLLECTOR_TOKEN: '1000000000000000001',
  COLLECTOR_KEY: 'local-collector-key0',
  COLLECTOR_SIGNATURE: '3'.repeat(32),
}
