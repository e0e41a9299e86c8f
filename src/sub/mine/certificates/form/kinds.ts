/*
 * Holds, by kind of certificate, the requirements that are shown beside its form, whether pictures
 * may come from the album, and which guide explains how to get the proof. Requirements and guide
 * are functions of the form, because for students and teachers they change with what is chosen
 * there. The names of the guides are checked against `guides.ts` by their type.
 */
import { SpecialDocumentType, StudentSchoolType, TeacherCertAcquireTimeType } from '@/core/enums/special-certificate'
import { byCode } from '@/core/enums/tables'
import type { CertificateForm } from './certificate-form'
import type { GuideName } from './guides'

/** What the platform wants to see of a kind. Kinds without an entry take a photo of the document, from the camera. */
interface Kind {
  /** Proofs come from official sites, too: pictures from the album will do. */
  hasAlbum?: boolean
  requirements: (form: CertificateForm) => string[]
  /**
   * May also give undefined for a kind that has a guide, when the choice in the form needs none.
   */
  guide?: (form: CertificateForm) => GuideName | undefined
}

const { student, teacher, exServiceman, doctor, nurse, pharmacist, technology } = SpecialDocumentType

/**
 * Has no number of its own, as the lists below put one in front; the next text is shared in the
 * same way.
 */
const newTeacher = '2008年起（广西壮族自治区从2012年起）获得教师资格证书的用户请拍摄上传由中国教师资格网提供的教师资格证书查询结果及教师资格证书原件；'
const missingResult = '针对当年已取得教师资格证原件但中国教师资格网未更新证书的特殊情况，可提供原件图片+以下任一辅助材料：'
const otherProofs = [
  '（1）加盖公章的《教师资格认定申请表》照片（获取方式：联系认定的教育局或存档单位提供）；',
  '（2）教师资格考试合格证明（获取方式：中国教育考试网）。',
]

/**
 * 0 is the form before a time is chosen: it shows the rules for both times. Each value of
 * `acquireTime` needs its entry, as the lookup has no fallback.
 */
const teacherTexts = {
  0: [`1.${newTeacher}`, '2.2008年前获取教师资格证书的用户请拍摄上传教师资格证书原件；', `3. ${missingResult}`, ...otherProofs],
  [TeacherCertAcquireTimeType.First]: ['2008年前获取教师资格证书的用户请拍摄上传教师资格证书原件。'],
  [TeacherCertAcquireTimeType.Second]: [`1.${newTeacher}`, `2. ${missingResult}`, ...otherProofs],
}

const studentTexts = {
  [StudentSchoolType.Five]: ['1.高等学历学生（大学专科、本科生、研究生）：', '请从本地上传学信网学籍验证报告，并拍摄上传学生证原件照片。'],
  [StudentSchoolType.Six]: [
    '1.18岁以下未成年人凭身份证可直接购买未成年票，无需其他认证。若景区无对应的未成年票种，可上传包含身份证照片，以及学生证/准考证/成绩单（任意一项），共两类证明材料，用于辅助学生身份验证。',
  ],
}

/**
 * For kinds whose single requirement and guide don't depend on the form.
 */
const medical = (guide: GuideName, requirement: string): Kind => ({ hasAlbum: true, requirements: () => [requirement], guide: () => guide })

export const kinds = byCode<Kind>({
  [student]: {
    hasAlbum: true,
    requirements: ({ schoolType }) => studentTexts[schoolType],
    // The report is explained to college students only; School type Six gets other requirements
    // and no guide.
    guide: ({ schoolType }) => (schoolType === StudentSchoolType.Five ? 'studentReport' : undefined),
  },
  [teacher]: { hasAlbum: true, requirements: ({ acquireTime }) => teacherTexts[acquireTime] },
  [doctor]: medical('doctor', '请前往医通办APP截图保存医师执业证书电子证照或前往民科微公众号下载医师执业资格证书，并从本地相册上传完整证照。'),
  [nurse]: medical(
    'nurse',
    '请前往医通办APP截图保存护士执业证书电子证照或前往民科微公众号/中国人事考试网下载护士职业资格证书/卫生专业资格证，并从本地相册上传完整证照。',
  ),
  [pharmacist]: medical('pharmacist', '请拍摄上传执业药师注册证或前往中国人事考试网下载执业药师证、卫生专业技术资格证并从本地相册上传完整证照。'),
  [technology]: medical('technician', '请前往中国人事考试网下载卫生专业技术资格证并从本地相册上传完整证照。'),
  [exServiceman]: { requirements: () => ['请拍摄上传退役军人证或中华人民共和国退役军人优待证原件。'] },
})
