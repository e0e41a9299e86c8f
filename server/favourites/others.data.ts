import { BusinessType } from '../../src/core/enums/business-type'
import { stored } from '../lib/stored'

/** Favourites of businesses that decorated pages sell nothing of. */
export const others = [
  { businessType: BusinessType.Activity, id: '11001', name: '侗年芦笙大赛', description: '黔东南文旅', url: stored('/cover/zhaoxing-drum-lantern.jpg') },
  { businessType: BusinessType.Activity, id: '11002', name: '赤水河谷徒步节', description: '遵义文旅', url: stored('/cover/chishui-river-road.jpg') },
  { businessType: BusinessType.Sonvale, id: '12001', name: '侗族大歌《蝉之歌》', imageUrl: stored('/cover/stage-dong-opera.jpg') },
  { businessType: BusinessType.ExcitingVideo, id: '13001', name: '航拍坝陵河大桥', url: stored('/cover/balinghe-bridge-road.jpg') },
  { businessType: BusinessType.ExcitingVideo, id: '13002', name: '雪落梵净山', url: stored('/cover/fanjing-snow-mountain.jpg') },
]
