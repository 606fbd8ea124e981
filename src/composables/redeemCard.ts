import '@/locales/knowledgePay'
import { exchangeCoin } from '@/apis/knowledge-pay'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { onceOnly } from './onceOnly'

const redeemed = '31502'
const cards = new Map<string, ReturnType<typeof onceOnly>>()

/** Redeems a coin card, scanned or typed. A card counts once: that it is redeemed may be an earlier try. Then, and without an answer, it says so and answers nothing. */
export function redeemCard(secret: string) {
  const card = `${rootVm.global.currentUser?.id} ${secret}`
  const send = cards.get(card) ?? onceOnly(() => $t('knowledgePayStrings.coins.unsure'), [redeemed])
  cards.set(card, send)
  return send(() => exchangeCoin(secret))
}
