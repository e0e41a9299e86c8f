/** Grades of scenic spots by their code. */
export const ScenicGrade: Readonly<Record<string, string | undefined>> = {
  '00': '其他',
  '01': 'A',
  '02': '2A',
  '03': '3A',
  '04': '4A',
  '05': '5A',
}

export const scenicGradeText = (code: string) => ScenicGrade[code]
