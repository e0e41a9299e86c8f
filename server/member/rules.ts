/*
 * Serves the table of grades and the rules on points as HTML inside JSON. The texts are put
 * together once at load, and the table is built from `grades`, so its thresholds match those that
 * `earn` applies.
 */
import { sampleCodes } from '../../build/settings'
import { service } from '../lib/service'
import { grades } from './programme.data'

/** What the operators tell of grades and points, as files of the document service. */
export const memberRules = service()

const row = (cells: (string | number)[], cell = 'td') => `<tr>${cells.map((text) => `<${cell}>${text}</${cell}>`).join('')}</tr>`
const gradeRows = grades.map(({ gradeName, growValue, benefitList }) =>
  row([gradeName, growValue, benefitList.map(({ benefitName }) => benefitName).join('、')]),
)

/**
 * The keys are document ids and become file names in the routes below.
 */
const texts = {
  [sampleCodes.MEMBER_LEVELS_DOCUMENT]: `<h3>会员等级</h3><p>成长值达到要求即自动升级，高等级同时享有低等级的全部权益。</p><table>${row(['等级', '成长值', '新增权益'], 'th')}${gradeRows.join('')}</table>`,
  [sampleCodes.POINTS_RULE_DOCUMENT]:
    '<h3>如何获得积分</h3><p>每日签到、完成会员任务均可获得积分，每项任务计一次。</p><h3>积分有效期</h3><p>积分自获得之日起两年内有效。</p>',
}

// `:app` accepts any value and isn't read.
for (const [id, content] of Object.entries(texts)) memberRules.get(`/:app/${id}.json`, (call) => call.json({ content }))
