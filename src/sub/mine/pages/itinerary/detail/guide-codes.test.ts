/*
 * Checks the four readers of guide codes at the ends of their tables.
 */
import { expect, test } from 'vitest'
import { ethnicGroupText, guideEducationText, guideLanguageText, guideLevelText } from './guide-codes'

// The number 1 reads as 其他 because only texts are looked up. Level "5" is past its table and has
// no other word, so it is empty.
test.each([
  [ethnicGroupText, '1', '汉族'],
  [ethnicGroupText, '56', '塔塔尔族'],
  [ethnicGroupText, '57', '其他民族'],
  [guideEducationText, '6', '研究生'],
  [guideEducationText, '7', '其他'],
  [guideEducationText, 1, '其他'],
  [guideLanguageText, '0', '普通话'],
  [guideLanguageText, '3', '普通话'],
  [guideLanguageText, '15', '葡萄牙语'],
  [guideLevelText, '4', '特级'],
  [guideLevelText, '5', ''],
])('%o reads %o as "%s"', (read, code, label) => {
  expect(read(code)).toBe(label)
})
