import { $t } from '@/commons/texts/i18n'
import { plainFailure } from '../plainFailure'

const patience = 9000

/**
 * Texts that a shell has taken and not shown in the room yet. It says nothing of those that fail: after a while they are forgotten, or else
 * the next try with the same words would be taken for the former one.
 */
export function unconfirmedTexts<About extends object>(onForgotten: (about: About) => void = () => {}) {
  const waiting = new Set<{ kind: string; text: string; about: About; settle: () => void }>()
  return {
    /** Settles when the room shows the text. */
    sent: (kind: string, text: string, about: About) =>
      new Promise<void>((resolve, reject) => {
        const timer = setTimeout(() => {
          waiting.delete(one)
          onForgotten(about)
          reject(plainFailure($t('activityStrings.gensee.noAnswer')))
        }, patience)
        const one = {
          kind,
          text,
          about,
          settle() {
            clearTimeout(timer)
            waiting.delete(one)
            resolve()
          },
        }
        waiting.add(one)
      }),
    /** The room shows a text of one's own: what was noted for it, if it was waited for. Words may have been changed on the way: then it is the oldest one. */
    confirm(kind: string, text: string): About | undefined {
      const same = [...waiting].filter(one => one.kind === kind)
      const found = same.find(one => one.text === text) ?? same[0]
      found?.settle()
      return found?.about
    },
  }
}
