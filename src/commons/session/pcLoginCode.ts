import { rootVm } from '../root'

export interface PcLoginCode {
  /** Key of the login that waits on the PC. */
  key: string
  /** The PC site belongs to the member's own company. */
  own: boolean
}

let checkedKey = ''
/** A key in an address may come from anyone; only one that the scanner has checked may be confirmed. */
export const checkedPcLogin = {
  note: (key: string) => {
    checkedKey = key
  },
  is: (key: string) => Boolean(key) && key === checkedKey,
}

export const isPcLoginCode = (text: string) => text.includes('loginUUid')

/** The code's first two pairs are the login key and the company of the PC site. Nothing for a code that lacks one. */
export function readPcLoginCode(text: string): PcLoginCode | undefined {
  if (!isPcLoginCode(text)) return
  const query = text.slice(text.indexOf('?') + 1)
  const [key, company] = query.split('&').map(pair => pair.slice(pair.indexOf('=') + 1 || pair.length))
  if (!key || !company) return
  const member = rootVm.$store.state.sys.settingData.currentUser ?? rootVm.global.currentUser
  return { key, own: company === String(member?.rootOrganization?.id) }
}
