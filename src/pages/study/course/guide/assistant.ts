import { getCourseAi, saveBarrageQuestionApi } from '@/apis/course-study/guide'
import { SectionType, type Section } from '@/apis/course-study/types'
import { rootVm } from '@/commons/root'
import type { Question } from '@/components/QuestionBarrage/engine'

/** A kept chat begins anew with each number. */
let cid = 0

type Chat = Record<string, string | number | undefined>
export const openAssistant = (chat: Chat) =>
  rootVm.$router.push({ name: 'aigc', query: { ...chat, fromCourseGuide: 1, cid: ++cid } })

/** Asks the assistant what others have asked about a section. `isRecommended`: the company offers the question, so it isn't counted. */
export async function askAssistant(
  section: Section,
  { id, content = '', askTime }: Question,
  second: number,
  isRecommended = false,
) {
  const { courseId, resourceId, attachmentId = resourceId } = section
  const isVideo = section.sectionType === SectionType.video
  const at = askTime ?? (isVideo && !id ? second : undefined)
  const [companion] = await Promise.all([
    getCourseAi(courseId).catch(() => undefined),
    isRecommended ||
      saveBarrageQuestionApi({ content, questionId: id, askTime: at ?? second, attachmentId, courseId }).catch(error =>
        console.warn('question:', error),
      ),
  ])
  await openAssistant({
    content: encodeURIComponent(content),
    askTime: at,
    attachmentId,
    courseId,
    knowledgeId: companion?.knowledgeId,
    askId: Math.random(),
    ...(!isRecommended && { isAddOne: 1 }),
    ...(isVideo && { isVideo: 1 }),
  })
}
