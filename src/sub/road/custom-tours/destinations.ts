/** What people wish to see, along four lines; a place may lie on two of them. */
const lines = {
  大环线: '黄果树瀑布 西江千户苗寨 荔波小七孔 梵净山 镇远古城',
  黔东南线: '西江千户苗寨 肇兴侗寨 加榜梯田 岜沙苗寨 摆贝苗寨',
  黔北线: '遵义会议会址 娄山关 赤水大瀑布 佛光岩 四洞沟',
  黔西南线: '黄果树瀑布 贞丰古城 万峰林 马岭河峡谷 吉隆堡 格凸河',
}

export interface TourPlace {
  id: string
  name: string
}

export const customTourDestinations = Object.entries(lines).map(([name, places], line) => ({
  name,
  places: places.split(' ').map((place, at): TourPlace => ({ id: `${line + 1}-${at + 1}`, name: place })),
}))
