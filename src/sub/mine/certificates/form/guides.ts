import { setting } from '@/core/config/settings'

/** How users get the proofs that the platform accepts, step by step. */
export interface GuideStep {
  title: string
  content?: string
  /** A picture of the certificate pages. */
  img: string
}

export interface Guide {
  title: string
  /** Where there is more than one way, each has a name. */
  sources: { name?: string; steps: GuideStep[] }[]
}

const ordinals = '一二三四五'

/** Titles count themselves; the pictures are numbered. */
const steps = (picture: string, ...rows: [title: string, number: number, content?: string][]): GuideStep[] =>
  rows.map(([title, number, content], at) => ({ title: `第${ordinals[at]}步：${title}`, content, img: `cer-${picture}-${number}` }))

const onPhone = (last: number) => steps('doctor', ['打开医通办APP选择电子证照', 12], ['下载保存电子证照', last])

const inChat = (last: number) =>
  steps(
    'doctor',
    ['微信搜民科微服务，选择角色登录', 21],
    ['点击我的-进入我的电子化系统', 22],
    ['打开电子证照-申领证件', 23],
    ['下载并保存证件', last],
  )

const byExam = (last: number) =>
  steps(
    'doctor',
    [`打开中国人事考试（${setting('PERSONNEL_EXAMS_SITE')}）-选择电子证书下载`, 31],
    ['选择持证人查询下载', 32],
    ['用户登录/注册', 33],
    ['点击证书下载-申请加注', 34],
    ['下载并保存证件', last],
  )

export const guides = {
  studentReport: {
    title: '如何获取学信网学籍验证报告',
    sources: [
      {
        steps: steps(
          'student',
          ['登录学信网', 11, setting('STUDENT_RECORDS_SITE')],
          ['登录成功后，点击页面顶部菜单中的“在线验证报告”栏目', 22],
          ['申请《教育部学籍在线验证报告》', 33],
          ['下载并保存证件', 44],
        ),
      },
    ],
  },
  studentCode: {
    title: '如何获取学信网验证码',
    sources: [
      {
        steps: steps(
          'student',
          [`打开学信网（${setting('STUDENT_RECORDS_SITE')}），点击【学籍查询】`, 1],
          ['点击【登录学信档案】', 2],
          ['登录成功后，点击左侧【在线验证报告】', 3],
          ['点击查看【教育部学籍在线验证报告】', 4],
          ['复制有效【在线验证码】，若报告失效可点击操作栏中的【延长验证有效期】后复制最新的验证码', 5],
        ),
      },
    ],
  },
  teacherQuery: {
    title: '如何获取教师资格证书查询结果',
    sources: [
      {
        steps: steps(
          'teacher',
          [`打开中国教师资格网（${setting('TEACHER_CERTIFICATES_SITE')} ），点击【证书查询】 -【本人查询】`, 11],
          ['按要求完成登录', 12],
          ['\u00A0登录成功后，点击【查看详情】查看本人教师资格证书', 13],
          ['\u00A0获取【中国教师资格网教师资格证书查询结果】 ，并拍摄上传', 14],
        ),
      },
    ],
  },
  teacherForm: {
    title: '如何获取教师资格认定申请表',
    sources: [{ steps: [{ title: '请联系认定的教育局或存档单位获取：', img: 'cer-teacher-22' }] }],
  },
  teacherExam: {
    title: '如何获取考试合格证明',
    sources: [
      {
        steps: steps(
          'teacher',
          ['打开中国教育考试网登录', 33, setting('EDUCATION_EXAMS_SITE')],
          ['首页选择合格证明查询', 34],
          ['获取结果并下载保存', 35],
        ),
      },
    ],
  },
  doctor: {
    title: '如何获取医师证电子证照',
    sources: [
      { name: '医通办', steps: onPhone(13) },
      { name: '民科微', steps: inChat(24) },
    ],
  },
  nurse: {
    title: '如何获取护士证电子证照',
    sources: [
      { name: '医通办', steps: onPhone(14) },
      { name: '民科微', steps: inChat(25) },
      { name: '中国人事考试网', steps: byExam(35) },
    ],
  },
  pharmacist: { title: '如何获取药师证电子证照', sources: [{ steps: byExam(36) }] },
  technician: { title: '如何获取医技证电子证照', sources: [{ steps: byExam(37) }] },
} satisfies Record<string, Guide>

export type GuideName = keyof typeof guides
