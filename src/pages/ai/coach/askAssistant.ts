import type { LocationQueryRaw } from 'vue-router'
import type { CoachQuestion } from '@/apis/coach'
import { $t } from '@/commons/texts/i18n'
import { getAnswerText } from '@/components/questionMedia/answerText'

const mistakes = 228
const coachChat = 227
/** As what the assistant knows the mistakes of a project. */
export const bookOfMistakes = '错题本'

/** Opens the assistant with a question to be explained. */
export const askAssistant = (
  question: CoachQuestion,
  businessName: string,
  resourceId: string,
): { name: string; query: LocationQueryRaw } => ({
  name: 'aigc',
  query: {
    content: $t('jux.542502709874528256'),
    suggestion: encodeURIComponent(getAnswerText({ ...question, questionAttrCopys: question.attrs })),
    businessName,
    resourceId,
    fromExamQuestion: mistakes,
    view: coachChat,
    cid: Date.now(),
  },
})
