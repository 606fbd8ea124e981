import { ref, watch } from 'vue'
import { storage } from '@/commons/storage'
import { toast } from '@/commons/screen/toast'
import { useDeadline } from '@/composables/useDeadline'
import { examBox, text } from '../examBox'
import type { ExamPage } from './page'

const minute = 60_000
const two = (number: number) => String(number).padStart(2, '0')

/** "01 : 05 : 09", with days in front when there are any; 0 once the time is over. */
export function durationText(left: number): string | 0 {
  if (left <= 0) return 0
  const days = Math.floor(left / 86_400_000)
  return [
    ...(days ? [days] : []),
    Math.floor(left / 3_600_000) % 24,
    Math.floor(left / minute) % 60,
    Math.floor(left / 1000) % 60,
  ]
    .map(two)
    .join(' : ')
}

const collectionKey = 'exam_collection_time'

interface Heard {
  sid: string
  collected: number
  end: number
}

/** The times of a paper as this phone first heard of them: what has moved since was moved by the server. */
function firstHeard(now: Heard): Heard {
  const known = storage.json<Heard>(collectionKey)
  if (known?.sid === now.sid) return known
  storage.set(collectionKey, JSON.stringify(now))
  return now
}

interface Timed {
  duration?: number
  unifiedSubmitTime?: number | null
  examRecord: { id: string; startTime?: number; endTime: number }
}

/**
 * When a paper is over. All papers may be collected at one time; what an invigilator gave one of them on top
 * stands in its own end, and counts for its collection as well.
 */
export function endOfPaper({ duration, unifiedSubmitTime, examRecord: { id, startTime, endTime } }: Timed) {
  const collected = Number(unifiedSubmitTime) || 0
  if (!collected) return endTime
  const heard = firstHeard({ sid: id, collected, end: endTime })
  const given = Math.max(0, endTime - (startTime && duration ? startTime + duration * minute : heard.end)) || 0
  return Math.min(endTime, heard.collected !== collected ? collected : collected + given)
}

/** The clock of a paper, with its two alerts. `onMoreTime`: it was over, and the server has given time after all. */
export function useExamClock(page: ExamPage, { onEnd, onMoreTime }: { onEnd: () => void; onMoreTime: () => void }) {
  const isRunning = ref(false)
  const { left } = useDeadline(() => (isRunning.value ? page.endTime : undefined), onEnd)

  watch(
    left,
    ms => {
      if (ms === undefined) return
      const [before, now] = [page.duration, durationText(ms)]
      if (now === before) return
      page.duration = now
      if (before === 0) onMoreTime()
      if (now === '00 : 05 : 00') void examBox({ message: text('fiveMinutes'), confirm: text('iKnow') })
      if (now === '00 : 01 : 00') toast(text('newHasfm', 1))
    },
    { flush: 'sync' },
  )

  return { isRunning }
}
