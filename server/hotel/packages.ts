/*
 * Answers what the package page, the payment form and the comment list read about a package.
 * Handlers that are given an id resolve it through one lookup, which throws for an unknown
 * package, so the rest can rely on having one. Stock and sale times depend on when this world
 * first looked at the package, so reading the page can itself start that clock. Comments are
 * reckoned from their position and not stored, which keeps texts and scores the same between
 * calls.
 */
import { ok, pageOf, Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import { needs, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { findHotel } from './hotels.data'
import { findPackage, limitOf, saleOf, stockOf, type HotelPackage } from './packages.data'

/** Hot-sale packages as their page and their order read them, with their reviews. */
export const packageCalls = service()

/**
 * Takes unknown because ids come from the path or the query; findPackage compares them as text.
 */
function asked(id: unknown): HotelPackage {
  const offer = findPackage(id)
  if (!offer) throw new Refusal('商品不存在')
  return offer
}

/**
 * Counts each item's stock now, then adds them up. Package 5001 gives 40 + 39 + 0 + 37 + 36 + 35 +
 * 34 = 221; its third item has none. Package 5004 drops from 40 to 0 once 30 seconds have passed
 * since the first look.
 */
const inventory = (call: Call, offer: HotelPackage) => {
  const itemList = offer.items.map((item) => ({ id: item.id, remnantInventory: stockOf(call.var.world, offer, item) }))
  return { itemList, inventoryRemainder: itemList.reduce((sum, { remnantInventory }) => sum + remnantInventory, 0) }
}

/**
 * Only roomScore varies: 5, 4, 3, then 5 again.
 */
const scores = (at: number) => ({
  facilityScore: 4.5,
  roomScore: 5 - (at % 3),
  serviceScore: 5,
  environmentScore: 4.5,
  figureScore: 4,
})
/**
 * Picked by position modulo 4, while the names repeat after 3, so the same pair of name and remark
 * returns only after 12 comments.
 */
const remarks = ['房间比照片大，老板还帮忙搬行李。', '早餐的酸汤粉值得早起。', '路有点绕，到了发消息有人来接。', '隔音一般，景色没得说。']

/** The last of all packages has none yet. */
const commentsOf = ({ id, cover }: HotelPackage) =>
  Array.from({ length: id === '5005' ? 0 : 23 }, (_, at) => ({
    id: `${id}${at}`,
    userName: ['阿依', '小赵同学', ''][at % 3],
    userHeadUrl: at % 3 === 2 ? '' : stored(`/avatar/portrait-${at}.jpg`),
    createTime: `${dayFromToday(-3 * at - 1)} 20:15:00`,
    ...scores(at),
    comment: remarks[at % remarks.length],
    commentImagesUrls: at % 2 ? [] : [{ pictureUrl: cover }, { pictureUrl: stored(`/comment/room-${id}-${at}.jpg`) }],
    replyContentStr: at % 4 ? '' : '谢谢喜欢，下次来给您留靠窗的房间。',
  }))

packageCalls.get('/recommend/hot/:id', (call) => {
  const offer = asked(call.req.param('id'))
  const { id, name, summary, cover, items, notice = '', isOffSale } = offer
  // The ! demands that the hotelId of each package exists among the hotels; a row with an unknown
  // one would make this line throw.
  const { latitude, longitude, countyName, businessArea, tags } = findHotel(offer.hotelId)!
  // Built once, since the answer needs both the first comment and the count: 23, or none for 5005,
  // which then gets no itemCommentBean.
  const comments = commentsOf(offer)
  // saleOf is spread into the package, so one that is always sold has no rush times at all.
  // totalPrice and linePrice are each the lowest of their kind and may belong to different items.
  // The pictures are sent with sort 2 before sort 1, so their place in the list is not their rank.
  return ok(
    call,
    withAddresses(call, {
      commodityBean: {
        id,
        name,
        summary,
        status: isOffSale ? 2 : 1,
        applyStartTime: `${dayFromToday()} 00:00:00`,
        applyEndTime: `${dayFromToday(90)} 23:59:59`,
        ...saleOf(call.var.world, offer),
        inventoryRemainder: inventory(call, offer).inventoryRemainder,
        totalPrice: Math.min(...items.map(({ price }) => price)),
        linePrice: Math.min(...items.map(({ linePrice }) => linePrice)),
        isSamePrice: items.length > 1 ? 0 : 1,
        merchantTag: id === '5002' ? 'ticket' : '',
        servicePhone: '0851-88002233',
        addressFullName: `贵州省${countyName}${businessArea}`,
        latitude,
        longitude,
        businessLicenceUrl: stored('/example/business license.png'),
        commodityTagList: tags.map((tagName) => ({ tagName })),
      },
      commodityDetailBean: {
        commodityContent: `<p>${summary}</p>`,
        description: `<p>${name}</p><img src="${cover}" width="750">`,
        popUpPrompt: notice,
      },
      commodityNoticeTemplateBean: { noticeContent: '凭订单里的核销码入住。未使用随时可退，过期自动退。' },
      itemList: items.map((item) => ({
        itemBean: {
          id: item.id,
          name: item.name,
          itemContent: item.content,
          commoditySign: '随时退',
          favourableName: '限时优惠',
          isPlatform: item.id.endsWith('1') ? '1' : '0',
          bookingMethod: item.bookingMethod,
          bookingRemark: '请提前一天预约',
          servicePhone: '0851-88002233',
        },
        itemPriceBeans: { itemPrice: item.price, linePrice: item.linePrice },
        pictureUrlList: [cover, stored(`/cover/room-${item.id}.jpg`)],
      })),
      commodityPictureBeans: [2, 1].map((sort) => ({
        id: `${id}0${sort}`,
        entityType: 2,
        pictureUrl: sort === 1 ? cover : stored(`/cover/room-${id}.jpg`),
        sort,
      })),
      commodityVideoBeans: id === '5001' ? [{ id: '500109', entityType: 3, pictureUrl: stored('/enjoy/film/xijiang-night.mp4') }] : [],
      itemCommentBean: comments[0] && { ...comments[0], total: comments.length },
    }),
  )
})

packageCalls.get('/recommend/getInventoryRemainder', needs('commodityId', 'commodityType'), (call) => {
  const offer = asked(call.req.query('commodityId'))
  // The remnants are counted at each call; the numbers sold are fixed.
  return ok(call, { ...inventory(call, offer), realSelledCount: 126, showSelledCount: 1126, virtualInventory: 0 })
})

packageCalls.get('/recommend/hot/detailForPay/:id', (call) => {
  const offer = asked(call.req.param('id'))
  const { id, name, items, hotelId } = offer
  // limitPurchaseNum is 1 for 5003 and undefined for the others, which JSON leaves out. The item
  // prices are those /submit multiplies, so a total made from them agrees with its check as long
  // as coupons are reckoned alike.
  return ok(call, {
    commodityBean: { id, name, limitPurchaseNum: limitOf(offer), linePrice: Math.min(...items.map(({ linePrice }) => linePrice)) },
    itemList: items.map((item) => ({
      itemBean: { id: item.id, name: item.name, supplierId: hotelId, commodityItemId: item.id },
      itemPriceBeans: { itemPrice: item.price, linePrice: item.linePrice },
      itemInventoryBeans: { remnantInventory: stockOf(call.var.world, offer, item) },
    })),
  })
})

packageCalls.get('/commentCenter/commodityCommentList', needs('itemId', 'itemType'), (call) => {
  // itemId holds the id of a package here, not that of one of its items. Paging is optional: needs
  // doesn't ask for it.
  const { itemId, pageNum, pageSize } = call.req.query()
  const { records: list, total, current, pages } = pageOf(commentsOf(asked(itemId)), pageNum, pageSize)
  // The two flags are opposites, so a page beyond the end also counts as the last.
  return ok(call, withAddresses(call, { list, total, isLastPage: current >= pages, hasNextPage: current < pages }))
})

// Takes no parameters: these contacts are the same whatever package is open, while the package
// page brings a servicePhone of its own.
packageCalls.get('/platformConfig/getPlatformService', (call) =>
  ok(call, withAddresses(call, {
    servicePhone: '0851-88000000',
    serviceWechat: 'varnelo-stay',
    detailServiceQrcodeUrl: stored('/hotel-assets/service-qrcode.png'),
    commodityPopUpPrompt: '',
  })),
)
