/** Prefectures and counties of the province by the last digits of their codes; a few cities elsewhere. */
const rows = `520100 贵阳市 02南明区 03云岩区 11花溪区 12乌当区 13白云区 15观山湖区 21开阳县 22息烽县 23修文县 81清镇市
520200 六盘水市 01钟山区 03六枝特区 04水城区 81盘州市
520300 遵义市 02红花岗区 03汇川区 04播州区 22桐梓县 23绥阳县 24正安县 25道真县 26务川县 27凤冈县 28湄潭县 29余庆县 30习水县 81赤水市 82仁怀市
520400 安顺市 02西秀区 03平坝区 22普定县 23镇宁县 24关岭县 25紫云县
520500 毕节市 02七星关区 21大方县 23金沙县 24织金县 25纳雍县 26威宁县 27赫章县 81黔西市
520600 铜仁市 02碧江区 03万山区 21江口县 22玉屏县 23石阡县 24思南县 25印江县 26德江县 27沿河县 28松桃县
522300 黔西南州 01兴义市 02兴仁市 23普安县 24晴隆县 25贞丰县 26望谟县 27册亨县 28安龙县
522600 黔东南州 01凯里市 22黄平县 23施秉县 24三穗县 25镇远县 26岑巩县 27天柱县 28锦屏县 29剑河县 30台江县 31黎平县 32榕江县 33从江县 34雷山县 35麻江县 36丹寨县
522700 黔南州 01都匀市 02福泉市 22荔波县 23贵定县 25瓮安县 26独山县 27平塘县 28罗甸县 29长顺县 30龙里县 31惠水县 32三都县
110100 北京市 01东城区 02西城区 05朝阳区 08海淀区
310100 上海市 01黄浦区 04徐汇区 15浦东新区
440100 广州市 03荔湾区 04越秀区 06天河区 13番禺区
440300 深圳市 03罗湖区 04福田区 05南山区
500100 重庆市 03渝中区 06沙坪坝区 12渝北区
510100 成都市 04锦江区 05青羊区 07武侯区`

/**
 * Counties end the tree with an empty `child`.
 */
export interface Area {
  code: string
  name: string
  child: Area[]
}

/**
 * The county's two digits replace the last two of the city's code: 520100 with 02南明区 gives 520102.
 */
const cities = rows.split('\n').map((row): Area => {
  const [code = '', name = '', ...counties] = row.split(' ')
  const child = counties.map((county) => ({ code: code.slice(0, 4) + county.slice(0, 2), name: county.slice(2), child: [] }))
  return { code, name, child }
})

/**
 * Keys are the first two digits of the city codes. Objects list such keys in rising order, which
 * puts 52 last, so `areaTree` has to sort it to the front.
 */
const provinces = { 52: '贵州省', 11: '北京市', 31: '上海市', 44: '广东省', 50: '重庆市', 51: '四川省' }

/** Province, city, county. */
export const areaTree: Area[] = Object.entries(provinces)
  .map(([code, name]) => ({ code: `${code}0000`, name, child: cities.filter((city) => city.code.startsWith(code)) }))
  .sort((a, b) => Number(b.name === provinces[52]) - Number(a.name === provinces[52]))

/**
 * Takes the code as text or number. Only a city's code finds anything; one of a province or county
 * gives an empty list.
 */
export const countiesOf = (code: unknown): Area[] => cities.find((city) => city.code === String(code))?.child ?? []
