import type { PriceInfo } from '@/apis/course-study/types'
import { tryJson } from '../network/json'
import { rootVm } from '../root'
import { storage } from '../storage'

const ruleKey = 'KNOWLEDGE_OPERATION_PAY_CONFIG'

/** The company sells content. */
export function payConfigIsOpen(): boolean {
  const rule = storage.json<{ paySwitch?: number | string }>(ruleKey) ?? tryJson(rootVm.$store.state.sys.ruleConfigAll[ruleKey]?.value, {} as { paySwitch?: number | string })
  return String(rule.paySwitch) === '1'
}

/** Whether a price has to be asked for. Members are asked to wait for it, unless the record says that there is none. */
export const isSold = ({ payFlag }: { payFlag?: number }) => payConfigIsOpen() && Number(payFlag ?? Number(rootVm.$store.state.login.isLogin)) === 1

/** Something is to be paid first. A price that isn't known yet opens nothing. */
export const needPay = (isOpen: boolean, price?: Pick<PriceInfo, 'tipStatus'>) => isOpen && price?.tipStatus !== 1
