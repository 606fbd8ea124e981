import { tryJson } from '../network/json'
import { rootVm } from '../root'
import { storage } from '../storage'

const ruleKey = 'KNOWLEDGE_OPERATION_PAY_CONFIG'

interface PayRule {
  paySwitch?: number | string
}
const payRule = () =>
  storage.json<PayRule>(ruleKey) ??
  tryJson<PayRule | undefined>(rootVm.$store.state.sys.ruleConfigAll[ruleKey]?.value, undefined)

/** The company sells content. */
export const payConfigIsOpen = () => String(payRule()?.paySwitch) === '1'

/** Whether a price has to be asked for: of members, unless the record says that there is none. Where the company's rule can't be had, the record must say that there is one. */
export function isSold(payFlag?: number) {
  const { isLogin } = rootVm.$store.state.login
  const sells = payRule() ? payConfigIsOpen() : isLogin && payFlag !== undefined
  return sells && Number(payFlag ?? Number(isLogin)) === 1
}
