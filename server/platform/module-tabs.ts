import { nothing, ok } from '../lib/answers'
import { needs, service, storageAddress } from '../lib/service'

/** Kinds: 0 the module's home, 2 guide, 3 coupons, 4 orders. `jumpMethod` 2 opens a new page. */
const foodTabs = [
  { type: 0, name: '首页', icon: 'home', jumpMethod: 1 },
  { type: 3, name: '卡券', icon: 'coupon', jumpMethod: 1 },
  { type: 2, name: '攻略', icon: 'guide', jumpMethod: 2 },
  { type: 4, name: '订单', icon: 'order', jumpMethod: 1 },
]

const food = '6'

/** The tab bars that operators arrange for a module; only the food module has one. */
export const moduleTabs = service()

moduleTabs.get('/mall/setting/queryHomePageConfig', needs('bizType'), (call) => {
  if (call.req.query('bizType') !== food) return nothing(call)
  const tabs = foodTabs.map(({ icon, ...tab }) => {
    const iconPath = storageAddress(call, `/quillor-travel/miniprogram/food/public/images/${icon}.png`)
    return { ...tab, bizType: Number(food), iconPath, selectIconPath: iconPath }
  })
  return ok(call, tabs)
})
