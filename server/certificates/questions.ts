/*
 * Serves fixed questions and answers: the list gives titles with ids, and detail gives the text
 * for one id.
 */
import { nothing, ok } from '../lib/answers'
import { needs, service } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'

export const questions = service()

const answers: [question: string, html: string][] = [
  ['哪些人群可以享受优惠？', '<p>学生、教师、军人、医护工作者、导游、记者、消防员、残疾人等，完成证件认证后可购买相应的优惠门票。</p>'],
  ['认证需要多长时间？', '<p>提交后 <strong>24小时内</strong> 完成审核，结果以短信通知。部分在校大学生可即时通过。</p>'],
  ['审核被驳回怎么办？', '<p>在“我的证件”中查看驳回原因，点击“编辑”修改后重新提交即可。</p>'],
  ['可以帮家人认证吗？', '<p>可以。认证时填写家人的姓名和身份证号，并上传家人的证件照片。</p>'],
  ['入园时还需要带证件吗？', '<p>需要。请携带本人身份证和优惠证件原件，以备景区核验。</p>'],
]

questions.get('/list', (call) =>
  ok(call, withAddresses(call, answers.map(([faqName], at) => ({ faqId: String(at + 1), faqName, faqIcon: stored('/mine/special-certificate/v2/question_icon.png') })))),
)

questions.get('/detail', needs('id'), (call) => {
  // Ids are places counted from 1, so "1" reads index 0. An id out of range or not a number finds
  // undefined and gets the empty answer.
  const answer = answers[Number(call.req.query('id')) - 1]
  return answer ? ok(call, { faqContent: answer[1] }) : nothing(call)
})
