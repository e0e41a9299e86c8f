/*
 * Answers the app's questions about settings, QR codes, agreements and banners. Most handlers look
 * up one query value in the fixed data and send the entry, or the empty answer if there is none.
 * Image addresses are completed for each call, so the shared data is never altered.
 */
import { identityTypes } from '../certificates/kinds.data'
import { inviteScene } from '../invitations'
import { fail, nothing, ok } from '../lib/answers'
import { needs, service, storageAddress } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { keepUpload } from '../uploads'
import { agreements, commonConfig, generalQrCodes, scenes, texts, userCentreBanners } from './configuration.data'

export const configuration = service()

configuration.get('/mall/setting/queryCommonConfig', needs('configCode'), (call) => {
  const configCode = call.req.query('configCode') ?? ''
  const configContent = commonConfig[configCode]
  // The test is for undefined, so a setting whose text is empty would still be sent as a value.
  return configContent === undefined ? nothing(call) : ok(call, withAddresses(call, { configCode, configContent }))
})

configuration.get('/common/config/queryDictConfig', needs('dictType'), (call) =>
  call.req.query('dictType') === 'identity_type' ? ok(call, withAddresses(call, identityTypes)) : nothing(call),
)

/** The posters after payment. */
configuration.get('/mall/setting/getCarouselConfig', (call) => ok(call, { height: 240, interval: 4 }))

configuration.get('/wx/qrcode/queryParamByKey', needs('sceneKey'), (call) => {
  const key = call.req.query('sceneKey') ?? ''
  // The fixed scenes come first; only a key unknown to them is tried as an invitation.
  const scene = scenes[key] ?? inviteScene(key)
  // The parameters go out as JSON text, not as an object, so the receiver has to parse them.
  return scene ? ok(call, JSON.stringify(scene)) : nothing(call)
})

configuration.get('/general/qrcode/getBySceneKey', needs('sceneKey'), (call) => {
  const code = generalQrCodes[call.req.query('sceneKey') ?? '']
  // A code that is switched off is sent as well, so the receiver must look at its status before
  // opening the page.
  return code ? ok(call, code) : nothing(call)
})

configuration.get('/userSetting/getPolicyAgreementByType', needs('type'), (call) => {
  const type = call.req.query('type') ?? ''
  const agreement = agreements[type]
  // The type goes back as a number, '1' as 1. An unknown type is an error here, not an empty
  // answer.
  return agreement ? ok(call, { type: Number(type), ...agreement }) : fail(call, '协议不存在')
})

configuration.get('/mall/setting/getAccordViewNameConfig', (call) =>
  ok(call, { contactUsTitle: texts.contact.viewName, aboutVarneloTitle: '关于我们' }),
)
configuration.get('/mall/setting/accordMan/contactUs', (call) => ok(call, texts.contact))
configuration.get('/mall/setting/accordMan/aboutVarnelo', (call) => ok(call, texts.about))

configuration.get('/mall/setting/getMyBannerPublishedDetail', (call) =>
  ok(call, {
    banners: userCentreBanners.map((banner) => ({
      ...banner,
      iconUrl: storageAddress(call, `/quillor-travel/miniprogram${banner.iconUrl}`),
    })),
  }),
)

configuration.post('/fileUpload/imageUpload', signedIn, async (call) => {
  // The address is given at the top level and again under data, so a reader of either form finds
  // it.
  const { url } = await keepUpload(call)
  return call.json({ code: 200, msg: 'success', url, data: { url } })
})
