/** The people of the stand-in company. */
export interface Member {
  id: string
  account: string
  password: string
  name: string
  role: string
  phoneNumber: string
  email: string
  organizationId: string
  /** 0: the first-login set-up is still to be made. */
  initSetting: 0 | 1
  /** The organisation gave the password out; it has to be changed before anything else. */
  initialPassword?: boolean
  /** A second login factor: SMS or password. */
  factorType?: '0' | '1'
}

const password = 'Oravel#2026'

const person = (
  id: string,
  account: string,
  name: string,
  role: string,
  organizationId: string,
  more: Partial<Member> = {},
): Member => ({
  id,
  account,
  password,
  name,
  role,
  organizationId,
  phoneNumber: `1380000${id.slice(-4)}`,
  email: `${account}@oravel.example`,
  initSetting: 1,
  ...more,
})

export const accounts: Member[] = [
  person('7301958264017381201', 'lina', '李娜', '学员（市场部）', 'org-marketing'),
  person('7301958264017381202', 'wangqiang', '王强', '部门主管', 'org-marketing'),
  person('7301958264017381203', 'chenjing', '陈静', '班主任', 'org-training'),
  person('7301958264017381204', 'zhaoming', '赵明', '讲师', 'org-training'),
  person('7301958264017381205', 'sunli', '孙丽', '专家', 'org-research'),
  person('7301958264017381206', 'zhoujie', '周杰', '登录需短信二次验证', 'org-marketing', { factorType: '0' }),
  person('7301958264017381207', 'xinren', '欧阳晓婷', '新员工，首次登录', 'org-east-store-1', { initSetting: 0 }),
  person('7301958264017381208', 'hejia', '何佳', '首次登录须修改密码', 'org-east-store', { initialPassword: true }),
  person('7301958264017381209', 'qianwei', '钱伟', '登录需密码二次验证', 'org-research', { factorType: '1' }),
  person('7301958264017381210', 'gaoyuan', '高远', '身兼所有角色', 'org-marketing'),
]
