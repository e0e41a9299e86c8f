/*
 * Builds four readers that turn a guide's code into a label. Each binds a table and a word for
 * codes outside it.
 */
import { byCode, type ByCode } from '@/core/enums/tables'

/** What the partner platform says of a guide in codes, which are texts. */
const reader =
  (labels: ByCode, other = '') =>
  (code: unknown): string =>
    (typeof code === 'string' && labels[code]) || other

/** Codes that count from "1". */
const inOrder = (labels: string) => byCode(Object.fromEntries(labels.split(' ').map((label, at) => [at + 1, label])))

/**
 * A label's place is its code: 初中 is "1", 研究生 "6".
 */
export const guideEducationText = reader(inOrder('初中 高中 中专及职高 大专 本科 研究生'), '其他')

export const guideLevelText = reader(inOrder('初级 中级 高级 特级'))

/**
 * Keep the repeated word: without it 日语 would move from "9" to "8", and so would all after it.
 */
export const guideLanguageText = reader(
  byCode({ 0: '普通话', ...inOrder('英语 粤语 普通话 越南语 泰国语 法语 朝鲜语 朝鲜语 日语 俄语 德语 印尼语 阿拉伯语 西班牙语 葡萄牙语') }),
  '其他',
)

export const ethnicGroupText = reader(
  inOrder(
    '汉族 壮族 回族 满族 维吾尔族 苗族 彝族 土家族 藏族 蒙古族 侗族 布依族 瑶族 白族 朝鲜族 哈尼族 黎族 哈萨克族 傣族 畲族 傈僳族 东乡族 仡佬族 拉祜族 佤族 水族 纳西族 羌族 土族 仫佬族 锡伯族 柯尔克孜族 景颇族 达斡尔族 撒拉族 布朗族 毛南族 塔吉克族 普米族 阿昌族 怒族 鄂温克族 京族 基诺族 德昂族 保安族 俄罗斯族 裕固族 乌孜别克族 门巴族 鄂伦春族 独龙族 赫哲族 高山族 珞巴族 塔塔尔族',
  ),
  '其他民族',
)
