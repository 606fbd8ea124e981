import '@/locales/classes'
import { gePayInfo, getGoodsPriceInfo } from '@/apis/train'
import { loadDialog } from '@/commons/screen/confirmBox'

/** Whether a trainee still has to pay. Nobody counts as paid before the server has said so. */
export function usePayState(classId: () => string) {
  let asked: { id: string, unpaid: Promise<number> } | undefined

  /** The way in which the class has to be paid; 0 when the member may study. */
  function unpaidMode(): Promise<number> {
    const id = classId()
    if (asked?.id !== id) {
      const own = asked = { id, unpaid: Promise.all([getGoodsPriceInfo({ id }), gePayInfo({ id })]).then(([price, paid]) => (paid?.result || price?.payMode !== 1 ? 0 : price.payMode)) }
      own.unpaid.catch(() => { if (asked === own) asked = undefined })
    }
    return asked.unpaid
  }
  /** The next question goes to the server: somebody may have paid meanwhile. */
  const forget = () => { asked = undefined }
  return { unpaidMode, forget }
}

export async function showPayPrompt(payMode: number) {
  const { showDialog } = await loadDialog()
  const message = ['您还未进行缴费，请到PC端缴费后进行学习！', payMode === 2 && '若单位统一缴费，请点击关闭。'].filter(Boolean).join('\n')
  void showDialog({ title: '缴费提示', message, confirmButtonText: '关闭' }).catch(() => {})
}
