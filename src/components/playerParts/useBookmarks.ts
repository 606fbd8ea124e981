import { onDeactivated, onScopeDispose } from 'vue'
import { courseBus } from '@/commons/bus'
import { $t } from '@/commons/texts/i18n'
import { formatSecondsToHours } from '@/commons/utils/time'
import { useNotice } from './useNotice'

/** As many as a note holds. */
const most = 10

/** The learner's note marks the second that is playing, asked for here or by the note itself; `noted` says so for a while. */
export function useBookmarks(second: () => number | undefined) {
  const { notice: noted, say } = useNotice(5)

  function addBookMark() {
    const currentTime = Math.floor(second() ?? 0)
    const hasRoom = document.querySelectorAll('.ql-bookmark').length < most
    say(hasRoom ? $t('playerStrings.noted', { time: formatSecondsToHours(currentTime) }) : '')
    courseBus.emit('toParentEvent', { type: 'addNote', value: { addNote: true, currentTime } })
  }

  onScopeDispose(
    courseBus.on('toChildrenEvent', ({ type }) => {
      if (type === 'showBookMarkModal') addBookMark()
    }),
  )
  onDeactivated(() => say(''))
  return { noted, addBookMark }
}
