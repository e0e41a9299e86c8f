import type { Person } from './people'

/** Accounts that exist from the start, by mobile number. What each is for stands in README.md. */
export const samplePeople: (Partial<Person> & { mobile: string })[] = [
  {
    mobile: '13800000001',
    nickName: '山里的秀英',
    identifier: 'yang_xiuying',
    sex: 2,
    birthday: '1988-05-12 00:00:00',
    realName: '杨秀英',
    createTime: '2024-03-18 09:26:41',
    memberInfoVO: { currentGrade: '黄金会员' },
    identityAuthVO: {
      type: 1,
      serialNo: '520102198805124227',
      name: '杨秀英',
      mobile: '13800000001',
      authDate: Date.parse('2024-03-18T09:40:00+08:00'),
    },
    varneloMemberVO: { socialSecurityMember: true },
  },
  { mobile: '13800000002', nickName: '遵义老吴', identifier: 'wu_zhiqiang', sex: 1, createTime: '2025-06-02 20:11:05' },
  { mobile: '13800000003', nickName: '苗岭阿朵', identifier: 'aduo_2023', createTime: '2023-11-20 14:02:33', trouble: 'locked' },
  { mobile: '13800000004', nickName: '黔东南小龙', identifier: 'long_2024', createTime: '2024-08-09 11:45:10', trouble: 'tooManyCodes' },
  { mobile: '13800000005', nickName: '安顺石头', identifier: 'stone_anshun', createTime: '2024-01-15 08:30:00', trouble: 'openOrders' },
  { mobile: '13800000006', nickName: '黔道师傅', identifier: 'driver_chen', sex: 1, createTime: '2024-05-07 07:40:00', isDriver: true },
  { mobile: '13800000008', nickName: '凯里老友', identifier: 'kaili_2022', createTime: '2022-10-01 16:20:00', isUnbound: true },
  {
    mobile: '13800000009',
    nickName: '梵净山阿成',
    identifier: 'cheng_2025',
    sex: 1,
    realName: '石成',
    createTime: '2025-02-11 12:08:00',
    memberInfoVO: { currentGrade: '普通会员' },
    identityAuthVO: { type: 1, serialNo: '522201199301150031', name: '石成', authDate: Date.now() - 20 * 24 * 3_600_000 },
  },
  { mobile: '13800000010', nickName: '毕节小马', identifier: 'ma_bijie', createTime: '2025-04-22 18:00:00', trouble: 'tooManyProofs' },
  { mobile: '13800000011', nickName: '黔山导游小潘', realName: '潘志明', createTime: '2023-05-06 10:12:00', identityAuthVO: { type: 1, serialNo: '520102198507210573', name: '潘志明' } },
  { mobile: '13800000012', nickName: '黔山计调阿兰', realName: '罗兰', createTime: '2024-02-11 14:30:00' },
  { mobile: '13800000013', nickName: '两社掌柜', realName: '韦建华', createTime: '2022-09-18 09:05:00' },
  { mobile: '13800000014', nickName: '铁路老张', realName: '张国强', createTime: '2024-07-01 18:20:00', identityAuthVO: { type: 1, serialNo: '520102198305190359', name: '张国强' } },
]
