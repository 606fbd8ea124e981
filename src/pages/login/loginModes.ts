/** What a company decides about its login page. Numbers may come as texts. */
export interface LoginPageConfig {
  style?: string
  switch?: boolean | number
  switch2?: boolean | number
  mobileValue?: number | string
  accountValue?: number | string
  faceValue?: number | string
  weChatLogin?: number | string
  thirdOauth?: string
}

export interface LoginMode {
  name: string
  bool: boolean
  index: number
}

const modes: LoginMode[] = [
  { name: 'sysStrings.loginByPassStr', bool: true, index: 1 },
  { name: 'sysStrings.loginByCodeStr', bool: false, index: 2 },
]

/** Password first where the password leads, else the code. */
export const inOrder = (passwordLeads: boolean) =>
  [...modes].sort((one, other) => (passwordLeads ? one.index - other.index : other.index - one.index))

/** Which modes a company offers, and which of them leads. `displayDynamic` true means the password. */
export function loginModes(config: LoginPageConfig) {
  const wanted = Boolean(config.style === 'style-2' ? config.switch2 : config.switch)
  const byCode = Number(config.mobileValue ?? 0) !== 0
  const byPassword = config.accountValue === undefined || Number(config.accountValue) !== 0
  const loginTypeSwitch = byCode && byPassword
  const displayDynamic = loginTypeSwitch ? wanted : !byCode
  return { displayDynamic, loginTypeSwitch, displayList: inOrder(displayDynamic) }
}
