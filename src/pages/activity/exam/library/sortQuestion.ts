import { examPaperOrder, readOrder, type ExamPaperData, type OrderEntry, type ServerQuestion } from '@/apis/exam'

/** The examinee's own order of the questions; nothing when the paper keeps its own. */
export async function paperOrder({
  id,
  paperSortRule,
  examRecord,
  paper,
}: ExamPaperData): Promise<OrderEntry[] | undefined> {
  if (paperSortRule === 1) return
  return readOrder(examRecord) ?? examPaperOrder({ examId: id, paperInstanceId: paper.id })
}

/** What the list doesn't name comes last, in its former order. */
const byOrder = <Item extends { order?: number }>(items: Item[]) =>
  [...items].sort((one, other) => {
    const [first, second] = [one.order ?? Infinity, other.order ?? Infinity]
    return first === second ? 0 : first - second
  })

function arrange(questions: ServerQuestion[], entries: OrderEntry[] = []): ServerQuestion[] {
  return byOrder(
    questions.map(question => {
      const { order, attrOrder = [], subsOrder } = entries.find(({ questionId }) => questionId === question.id) ?? {}
      const options = question.questionAttrCopys?.map(option => ({
        ...option,
        order: attrOrder.find(({ attrId }) => attrId === option.id)?.order,
      }))
      return {
        ...question,
        order,
        questionAttrCopys: options && byOrder(options),
        subs: question.subs && arrange(question.subs, subsOrder),
      }
    }),
  )
}

/** Questions, options and sub-questions in the order of the list, numbered as the examinee sees them. */
export const sortQuestion = (questions: ServerQuestion[], entries?: OrderEntry[]): ServerQuestion[] =>
  (entries ? arrange(questions, entries) : questions).map((question, index) => ({ ...question, keyIndex: index + 1 }))
