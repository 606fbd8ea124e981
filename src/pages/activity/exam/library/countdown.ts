import { toast } from '@/commons/screen/toast'
import { examBox, text } from '../examBox'
import type { ExamPage } from './page'

type Tick = (isOver: boolean, hours?: string, minutes?: string, seconds?: string) => void

const two = (number: number) => String(number).padStart(2, '0')
const timeOf = (moment: number | string | Date) => (typeof moment === 'number' ? moment : new Date(moment).getTime())

export const stopCountdown = (page: ExamPage) => {
  clearTimeout(page.diffSESetTime)
  page.diffSESetTime = undefined
}

/**
 * Counts down to `end` by the server's clock. `start` is the server's time now;
 * without one the clock that runs already stays right.
 */
export function diffSE(start: number | string | Date | undefined, end: number | string | Date, page: ExamPage, onTick: Tick) {
  const serverNow = start === undefined ? NaN : timeOf(start)
  if (serverNow > 0) page.clockOffset = serverNow - Date.now()
  const last = timeOf(end)
  const tick = () => {
    stopCountdown(page)
    const left = last - (Date.now() + page.clockOffset)
    if (!(left > 0)) {
      page.duration = 0
      return onTick(true)
    }
    const days = Math.floor(left / 86_400_000)
    const hours = `${days ? `${two(days)} : ` : ''}${two(Math.floor(left / 3_600_000) % 24)}`
    const minutes = two(Math.floor(left / 60_000) % 60)
    const seconds = two(Math.floor(left / 1000) % 60)
    page.duration = `${hours} : ${minutes} : ${seconds}`
    page.diffSESetTime = setTimeout(tick, 1000)
    onTick(false, hours, minutes, seconds)
  }
  tick()
}

/** When a paper that has just been loaded is over: all papers may be collected at one time. */
export function endOfPaper({ examRecord, examDetail }: ExamPage['examData']) {
  const collected = Number(examDetail?.unifiedSubmitTime) || Infinity
  return Math.min(examRecord.endTime, collected)
}

/** Starts the clock of the page, with its two alerts. */
export function examCountDown(page: ExamPage, serverNow: number | undefined, onEnd: () => void) {
  diffSE(serverNow, page.endTime, page, (isOver, hours, minutes, seconds) => {
    if (isOver) return onEnd()
    if (Number(hours) !== 0 || Number(seconds) !== 0) return
    if (Number(minutes) === 5) void examBox({ message: '距交卷时间还有5分钟，请认真检查试卷！', confirm: '我知道了' })
    if (Number(minutes) === 1) toast(text('newHasfm', 1))
  })
}
