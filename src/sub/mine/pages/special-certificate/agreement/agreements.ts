/** The operator's texts that a filing is agreed to with. */
export interface CertificateAgreement {
  title: string
  /**
   * Ready HTML, not plain text.
   */
  content: string
}

/**
 * The text goes into the markup as it stands, so a "<" or "&" in it would be read as HTML. The
 * same holds for paragraph.
 */
const heading = (text: string) => `<h3 style="margin:20px 0 8px;font-weight:600">${text}</h3>`
const paragraph = (text: string) => `<p style="text-indent:2em;line-height:1.8">${text}</p>`

/**
 * Each string becomes one paragraph, so a new clause needs only a new entry. They are joined with
 * an empty string because content is one text, and the default join would put commas between the
 * paragraphs.
 */
export const privacyAgreement: CertificateAgreement = {
  title: '信息隐私安全保护协议',
  content: [
    'Varnelo（以下简称“平台”）重视您的个人信息安全。您在使用优惠人群证件线上审核服务时提交的个人信息，平台将按照本协议予以保护。',
    '一、收集原则。平台遵循合法、正当、必要的原则，仅收集证件审核所必需的信息，包括姓名、身份证号码、证件照片及证件载明的必要内容。',
    '二、存储与保护。您上传的证件将加密存储并添加水印，仅经授权的审核人员可以查看；平台采取访问控制、传输加密等措施防止信息泄露、篡改或丢失。',
    '三、信息使用。您提交的信息仅用于优惠资格的审核与核验，不用于其他用途。',
    '四、共享与披露。平台不会出售或共享您的信息，但以下情形除外：（1）人民法院、行政机关依法要求提供；（2）为防范欺诈、维护平台合法权益所必需；（3）平台发生合并、分立或资产转让，且受让方以同等标准保护您的信息。',
    '五、您的权利。您可以随时在“我的证件”中查询、更正或移除已提交的信息。',
    '六、安全事件响应。如发生信息安全事件，平台将立即启动应急预案，并依法及时告知您事件情况和处置措施。',
    '七、协议变更。平台可能适时修订本协议，修订内容将在本页面公布；继续使用审核服务即视为您同意修订后的协议。',
  ]
    .map(paragraph)
    .join(''),
}

/**
 * Pairs of a heading and its paragraph, shown in this order; the numbering is part of the titles
 * and doesn't follow when entries move.
 */
const commitments: [title: string, text: string][] = [
  [
    '一、信息真实',
    '本人提供的姓名、身份证号码、联系方式，以及学生证、教师资格证、军人证、警官证、医师证、护士证、药师证、医技证等用于享受优惠的证件，均真实、准确、完整、有效。',
  ],
  ['二、信息更新', '上述信息发生变更的，本人将在3个工作日内在平台更新。'],
  ['三、同意核验', '本人同意平台通过合法渠道及有关主管部门核验本人提交的信息。'],
  ['四、责任承担', '因本人提供虚假信息或未及时更新信息产生的一切后果，由本人自行承担。'],
  ['五、信息保密', '平台对本人提交的信息承担保密义务，未经本人同意不得用于审核以外的用途。'],
  ['六、生效与变更', '本承诺书自本人勾选同意之日起生效；内容如有变更，平台将以公告或站内消息的方式通知。'],
]

/**
 * An opening paragraph without a heading, then the commitments, put together once when the module
 * loads.
 */
export const truthCommitment: CertificateAgreement = {
  title: '信息真实性承诺书',
  content:
    paragraph('本人自愿申请在Varnelo平台享受优惠人群购票政策，并郑重承诺：') +
    commitments.map(([title, text]) => heading(title) + paragraph(text)).join(''),
}
