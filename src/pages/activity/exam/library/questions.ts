/*
 * Converts the server's questions into the records the page works with. setQueData takes one
 * question, separates the media from its content, brings answer and options into one form, and
 * calls itself for the sub-questions of type 6. listsOf then files the results by type, which is
 * the shape of the page's typedata.
 */
import type { QuestionOption, QuestionType, ServerAnswer, ServerQuestion } from '@/apis/exam'
import {
  questionTypes,
  type AnswerRecord,
  type PaperQuestion,
  type QuestionLists,
} from '@/store/modules/examPaper/paper'
import { deleteQueImg, setMediaData } from '@/components/questionMedia/examCommon'

/**
 * The field that holds an option's place: showPaper passes "order" when the paper comes with order
 * entries, else "name".
 */
type OrderKey = 'name' | 'order'

/** A single short id may come as a number. */
export const asAnswer = (type: QuestionType, answer: string | number = ''): string | string[] =>
  type === 2 ? String(answer).split(',') : String(answer)

/** The page's record of one answer, empty or from the server's. */
export function dataModel(type: QuestionType, given?: ServerAnswer): AnswerRecord {
  if (!given)
    return {
      answer: type === 2 ? [] : '',
      markpaper: '',
      id: '',
      isCheck: false,
      isRight: '',
      score: '',
      answerImageList: [],
      aiParsingText: '',
      answerRecordExtendId: '',
    }
  const { id, answer, markpaper, answerImageList, isCheck, isRight, score, aiParsingText, answerRecordExtendId } = given
  // An answer missing from a type 2 record becomes [''] rather than []; isGiven still reads that
  // as unanswered. The score passes unchanged, because examineeScore tells null from 0.
  return {
    answer: asAnswer(type, answer),
    markpaper: markpaper ?? '',
    id,
    isCheck: isCheck ?? '',
    isRight,
    score,
    answerImageList: answerImageList ?? [],
    aiParsingText,
    answerRecordExtendId,
  } as AnswerRecord
}

/** Options without a place of their own come last. */
const byOrder = ({ order: one }: { order?: number }, { order: other }: { order?: number }) =>
  (one ?? Infinity) - (other ?? Infinity) || 0

function optionsOf(options: QuestionOption[] = [], orderKey: OrderKey): QuestionOption[] {
  // undefined has to survive here: Number would make it NaN, which byOrder takes for a tie instead
  // of putting the option last.
  const place = (option: QuestionOption) =>
    option[orderKey] === undefined ? undefined : Math.trunc(Number(option[orderKey]))
  return options
    .map(option => ({
      ...option,
      value: String(option.value ?? ''),
      name: Math.trunc(Number(option.name)),
      order: place(option),
    }))
    .sort(byOrder)
}

const waitsForMarker = ({ type, answerRecord }: ServerQuestion) =>
  type === 5 && Boolean(answerRecord) && !answerRecord!.score

/** The page's record of one question. */
export function setQueData(question: ServerQuestion, orderKey: OrderKey = 'name', parentId?: string): PaperQuestion {
  const {
    id,
    type,
    score,
    order,
    parsing,
    keyIndex = 0,
    content,
    answerRecord,
    questionAttrCopys,
    rightSort,
    subs,
  } = question
  // Has to come before the content is cut, as deleteQueImg needs the mediaId found here.
  const media = setMediaData(content)
  return {
    id,
    type,
    score,
    order,
    parsing,
    keyIndex,
    rightSort,
    ...media,
    ...(parentId && { parentId }),
    content: deleteQueImg(content, media.mediaId),
    answerRecord: dataModel(type, answerRecord),
    questionAttrCopys: optionsOf(questionAttrCopys, orderKey),
    ...(type === 8 && { options: [] }),
    ...(type === 6 && {
      noRead: (subs ?? []).some(waitsForMarker),
      subs: shortSubByType((subs ?? []).map(sub => setQueData(sub, orderKey, id))),
    }),
  }
}

/** Sub-questions of one type stand together, in the order in which the types first appear. */
function shortSubByType(subs: PaperQuestion[]) {
  // A Set keeps the order of insertion, so the types 3, 1, 3 come out as 3, 3, 1.
  const types = [...new Set(subs.map(({ type }) => type))]
  return types.flatMap(type => subs.filter(sub => sub.type === type))
}

/**
 * Known types without questions get an empty list; a question whose type isn't in questionTypes is
 * dropped.
 */
export function listsOf(questions: PaperQuestion[]): QuestionLists {
  return Object.fromEntries(
    questionTypes.map(type => [`type${type}`, questions.filter(question => question.type === type)]),
  ) as unknown as QuestionLists
}
