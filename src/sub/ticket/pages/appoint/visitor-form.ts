import { validateValue, type RuleName } from '@/core/utils/validation'

/** The first one's numbers can be checked. */
export const documentTypes = ['身份证', '回乡证', '台胞证', '护照', '军官证']

export interface VisitorForm {
  name: string
  phone: string
  certificateType: string
  certificateCode: string
}

/** What is wrong with the first field that the service would refuse. */
export function faultOf({ name, phone, certificateType, certificateCode }: VisitorForm): string | undefined {
  const fields: [value: string, rule: RuleName, fault: string][] = [
    [name, 'name', '姓名格式不正确，请输入20个以内的中英文字符，支持空格和间隔符'],
    [phone, 'phone-number', '格式不正确，请输入正确的手机号码'],
    ...(certificateType === documentTypes[0]
      ? [[certificateCode, 'id-card', '格式不正确，请输入正确的身份证号码'] as [string, RuleName, string]]
      : []),
  ]
  return fields.find(([value, rule]) => !validateValue(value, rule).verify)?.[2]
}
