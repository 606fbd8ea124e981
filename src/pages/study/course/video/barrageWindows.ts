import { getBarrageQuestionApi, type AskedQuestion } from '@/apis/course-study/guide'

const windowSeconds = 60

/** Questions about a video come for one stretch of it at a time, each stretch once. */
export function createBarrageWindows(
  place: { courseId: string; attachmentId: string },
  show: (questions: AskedQuestion[]) => void,
) {
  const asked = new Set<number>()
  return async (second: number) => {
    const index = Math.floor(second / windowSeconds)
    if (asked.has(index)) return
    asked.add(index)
    const beginTime = index * windowSeconds
    const questions = await getBarrageQuestionApi({ ...place, beginTime, endTime: beginTime + windowSeconds }).catch(
      () => [],
    )
    if (questions?.length) show(questions)
  }
}
