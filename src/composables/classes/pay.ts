import '@/locales/classes'
import { gePayInfo, getGoodsPriceInfo } from '@/apis/train'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'

/** Whoever the server says nothing of isn't kept out. */
const isUnpaid = ({ result }: { result?: unknown } = {}) => ['false', '0'].includes(String(result))

/** Whether a trainee still has to pay. Nobody counts as paid before the server has said so. */
export function usePayState(classId: () => string) {
  let asked: { id: string; unpaid: Promise<number> } | undefined

  /** The way in which the class has to be paid; 0 when the member may study. */
  function unpaidMode(): Promise<number> {
    const id = classId()
    if (asked?.id !== id) {
      const own = (asked = {
        id,
        unpaid: Promise.all([getGoodsPriceInfo({ id }), gePayInfo({ id })]).then(([price, paid]) =>
          isUnpaid(paid) && price?.payMode === 1 ? price.payMode : 0,
        ),
      })
      own.unpaid.catch(() => {
        if (asked === own) asked = undefined
      })
    }
    return asked.unpaid
  }
  /** The next question goes to the server: somebody may have paid meanwhile. */
  const forget = () => {
    asked = undefined
  }
  return { unpaidMode, forget }
}

export async function showPayPrompt(payMode: number) {
  const { showDialog } = await loadDialog()
  const { title, due, together, close } = $t('trainStrings.pay')
  const message = [due, payMode === 2 && together].filter(Boolean).join('\n')
  void showDialog({ title, message, confirmButtonText: close }).catch(() => {})
}
