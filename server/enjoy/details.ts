/*
 * Answers the detail pages of shows and venues by turning records of the goods into the field
 * names that the pages read. A handler takes an id from the request, finds the record and refuses
 * an id it does not know where a whole page depends on it. Pages with pictures and films go out
 * through `answer`, while short answers about stock and favourites need no file addresses.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { CollectAction, DeletedFlag, EnjoyInventoryType, GoodsStatus, VenueStatus } from '../../src/core/enums/enjoy'
import { isKept } from '../favourites/kept'
import { okErrorCode, Refusal } from '../lib/answers'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { stored, withAddresses } from '../lib/stored'
import { cheapest, coverOf, showTimes } from './facts'
import { findPerformance, findVenue, type Place, type Venue } from './goods.data'

/** What the pages of shows and venues read. */
export const detailCalls = service()

/**
 * Paths made by `stored` become addresses only here, with the help of the call, so records that
 * hold files have to leave this way.
 */
const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

/**
 * Picture files are numbered from 1: show-xijiang-dance gives show-xijiang-dance-1.jpg to -3.jpg.
 * A fourth one is used inside the text of a show.
 */
const views = ({ picture }: { picture: string }) => [1, 2, 3].map((view) => ({ id: String(view), fileKey: stored(`/enjoy/photo/${picture}-${view}.jpg`) }))
/**
 * A count of 0 gives an empty list, the case of goods without films.
 */
const films = ({ picture }: { picture: string }, count: number) =>
  Array.from({ length: count }, (_, at) => ({ id: String(at + 1), fileKey: stored(`/enjoy/film/${picture}-${at + 1}.mp4`) }))

/**
 * A position holds latitude first; swapping the two would move the pin. A place knows no code
 * finer than its city, so the area takes that one.
 */
const locationOf = ({ position: [latitude, longitude], cityCode }: Place) => ({
  latitude,
  longitude,
  provinceCode: '520000',
  cityCode,
  areaCode: cityCode,
})

/**
 * The texts go into the markup as they are, without escaping, so they have to be fit for HTML.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

detailCalls.post('/product/product/ticket/detailProductNew', needs('id', 'businessTypeId'), async (call) => {
  const show = findPerformance((await bodyOf<{ id: string }>(call)).id)
  if (!show) throw new Refusal('商品不存在')
  const { id, mchId, name, category, place, tags, story, closed } = show
  // Only a withdrawn show is disabled. One that is sold out or not yet on sale keeps its page
  // enabled, and getInventory tells why it cannot be bought. The price is the lowest above zero,
  // in fen, so free tickets do not make a show look free.
  return answer(call, {
    id,
    mchId,
    subMchId: `${mchId}1`,
    name,
    categoryId: String(category),
    currentPrice: cheapest(show),
    status: closed === 'withdrawn' ? GoodsStatus.Disabled : GoodsStatus.Enabled,
    deleted: DeletedFlag.NotDeleted,
    labels: tags.map((tag) => ({ name: tag })),
    areaName: `${place.name}/贵州省`,
    areaAddress: place.address,
    ...locationOf(place),
    tbShop: { serviceMobile: '0851-88002200' },
    ...showTimes(show),
    picturePlainTextInfo: story,
    pictureTextInfo: `${paragraphs(story)}<img src="${stored(`/enjoy/photo/${show.picture}-4.jpg`)}" width="750">${paragraphs('开演后请在工作人员引导下入座，演出中请勿使用闪光灯。')}`,
    pictureFiles: views(show),
    pictureUrl: views(show),
    indexCoverUrlEs: coverOf(show),
    wonderfulVideoUrl: films(show, id === '8001' ? 7 : 0),
    isFrame: id === '8003',
    entranceNotice: paragraphs('1. 凭购票时登记的证件入场，一人一证。', '2. 请提前30分钟到场，迟到者在幕间入座。', '3. 1.2米以下儿童需由大人陪同。'),
  })
})

/**
 * The keys are the values of `closed`, so a new reason there needs an entry here.
 */
const inventories = {
  soldOut: { type: 3, msg: '已售罄' },
  notYet: { type: 1, msg: '即将开售' },
  withdrawn: { type: EnjoyInventoryType.Withdrawn, msg: '已下架' },
}

detailCalls.post('/product/product/ticket/getInventory', needs('id'), async (call) => {
  const closed = findPerformance((await bodyOf<{ id: string }>(call)).id)?.closed
  return okErrorCode(call, closed ? inventories[closed] : { type: EnjoyInventoryType.OnSale, msg: '' })
})

const venueRecord = (venue: Venue) => {
  const { id, name, type, place, months, hours, tags, story, closed } = venue
  // Seconds are cut from the hours, 09:30:00 to 09:30, and the company ids are made from the
  // venue's own: 8301 gives 78301 and 718301.
  return {
    scenicId: id,
    scenicName: name,
    type,
    status: closed ? VenueStatus.Disabled : VenueStatus.Enabled,
    deleted: DeletedFlag.NotDeleted,
    areaTag: tags,
    address: place.address,
    ...locationOf(place),
    telephoneList: ['0851-82261100', '0851-82261101'],
    openStartMonth: months[0],
    openEndMonth: months[1],
    openingTime: hours[0].slice(0, 5),
    endingTime: hours[1].slice(0, 5),
    description: story,
    introduction: paragraphs(story, '周一闭馆，法定节假日除外。'),
    visitorGuide: paragraphs('1. 凭预约时登记的证件入馆。', '2. 展厅内请勿饮食，拍照请关闭闪光灯。', '3. 大件行李请存放在服务台。'),
    detailPath: views(venue),
    coverPath: { id: '0', fileKey: coverOf(venue) },
    videoPath: films(venue, id === '8301' ? 2 : 0),
    companyId: `7${id}`,
    subMerchantId: `71${id}`,
    subMerchantName: place.name,
  }
}

detailCalls.post('/smart-travel/scenic/queryScenicInfoById', needs('scenicId'), async (call) => {
  const venue = findVenue((await bodyOf<{ scenicId: string }>(call)).scenicId)
  if (!venue) throw new Refusal('场馆不存在')
  return answer(call, venueRecord(venue))
})

detailCalls.get('/smart-travel-admin/hotwordsstroe/byIdIsStore', needs('id'), (call) =>
  okErrorCode(call, isKept(call, BusinessType.Entertainment, call.req.query('id')) ? CollectAction.Collected : CollectAction.UnCollected),
)

// Acknowledges the visit of a page and records nothing.
detailCalls.post('/order/browse/record/browseMsg', signedIn, (call) => okErrorCode(call))
