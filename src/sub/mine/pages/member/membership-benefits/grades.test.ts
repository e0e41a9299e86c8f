/*
 * Runs gradesFor over four grades for members at the bottom, in the middle, at the top and without
 * a grade. Benefits are flattened to short texts, so that a row shows at once what is held, what
 * is locked and in which order.
 */
import { expect, test } from 'vitest'
import { gradesFor } from './grades'

const grade = (at: number, growValue: number, ...ids: string[]) => ({
  id: `g${at}`,
  grade: at,
  gradeName: `${at}级`,
  growValue,
  benefitList: ids.map((id) => ({ id, benefitName: id })),
})
/**
 * The third grade brings no benefits of its own, so its column has to equal the second's.
 */
const list = [grade(1, 0, 'A'), grade(2, 1000, 'B'), { ...grade(3, 3000), benefitList: undefined }, grade(4, 10_000, 'C')]

// In the first row the member's own grade already points to the next one: 1000 - 200 leaves 800.
// The top grade has no next one, so its line ends after the current value.
test.each([
  ['1级', 200, ['A', 'A -B', 'A -B', 'A -B -C'], ['当前200; 距2级等级还需800', '当前200; 距2级等级还需800', '当前200; 距3级等级还需2,800', '当前200; 距4级等级还需9,800']],
  ['2级', 1200, ['A', 'A B', 'A B', 'A B -C'], ['当前1,200; 所需成长值0', '当前1,200; 距3级等级还需1,800', '当前1,200; 距3级等级还需1,800', '当前1,200; 距4级等级还需8,800']],
  ['4级', 12_000, ['A', 'A B', 'A B', 'A B C'], ['当前12,000; 所需成长值0', '当前12,000; 所需成长值1,000', '当前12,000; 所需成长值3,000', '当前12,000; ']],
  ['', 0, ['-A', '-A -B', '-A -B', '-A -B -C'], ['', '', '', '']],
])('shows a member of "%s" what each grade holds and asks', (currentGrade, growValue, benefits, lines) => {
  const grades = gradesFor(list, { currentGrade, growValue })
  expect(grades.map((one) => one.benefits.map(({ id, isLocked }) => (isLocked ? `-${id}` : id)).join(' '))).toEqual(benefits)
  expect(grades.map(({ line }) => line)).toEqual(lines)
})
