import type { GameQuestionRecord } from '@/apis/game'
import { deleteQueImg, setMediaData } from '@/components/questionMedia/examCommon'
import { soundRows } from '@packages/utils/rows'

/** Takes the clip out of the stem and leaves a place for its player there. */
export function withMedia(question: GameQuestionRecord): GameQuestionRecord {
  const media = setMediaData(question.content)
  const questionAttrCopys = soundRows(question.questionAttrCopys).map(option => ({
    ...option,
    value: String(option.value ?? ''),
  }))
  return { ...question, ...media, questionAttrCopys, content: deleteQueImg(question.content, media.mediaId) }
}

/** A question of a finished round. Each option tells whether it was chosen, which is what closes it. */
export function asReviewed(question: GameQuestionRecord): GameQuestionRecord {
  const { questionAttrCopys, ...rest } = withMedia(question)
  return {
    ...rest,
    questionAttrCopys: questionAttrCopys.map(option => ({
      ...option,
      isRight: option.isRight === undefined ? undefined : Number(option.isRight),
      isChoose: Number(option.isChoose) || 0,
    })),
  }
}

/** The true one stands first. */
export const trueFirst = (question: GameQuestionRecord): GameQuestionRecord => ({
  ...question,
  questionAttrCopys: [...question.questionAttrCopys].sort((a, b) =>
    a.value < b.value ? 1 : a.value > b.value ? -1 : 0,
  ),
})
