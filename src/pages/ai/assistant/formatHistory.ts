/*
 * Turns one stored record into the chat entries of its turn: the user's question, then usually the
 * assistant's answer. The intention type, QA when the record has none, decides which stored fields
 * fill the answer entry. openHistory and prepare reach this through storedTurns, which reverses
 * the records first and flattens the results, so question must stay ahead of answer here.
 */
import type { CitedSource, HistoryRecord, StudyTaskAnswer, TodoAnswer } from '@/apis/assistant'
import { ChatType } from '@/api/assistant'
import { readStored } from '@/apis/aiAnswers'
import { newItem, type ChatItem, type HeldResource } from './conversation'
import { restoredFinds } from './resources/restored'

const listOf = <T>(text: unknown): T[] => {
  const list = readStored<T[]>(text, [])
  return Array.isArray(list) ? list : []
}

/** The entries of a stored turn. A field that can't be read is left out; the rest of the conversation stays. */
export function formatHistory(record: HistoryRecord): ChatItem[] {
  const { question, rewriteQuestion, answer, untreatedTask } = record
  const intentionType = record.intentionType || 'QA'
  const isResourceFirst = ['SEARCH', 'STUDY_TASK'].includes(intentionType)
  const user = newItem({ role: 'user', content: question, suggestion: rewriteQuestion })
  // A QA record with neither answer nor untreatedTask yields only the question; SEARCH and
  // STUDY_TASK go on even without answer text, as their results come from other fields.
  if (!answer && !untreatedTask && !isResourceFirst) return [user]

  const item = newItem({
    role: 'assistant',
    fromHistory: true,
    content: answer,
    source: listOf<CitedSource>(record.source),
    likeStatus: record.likeStatus,
    chatId: record.id,
    favorite: record.favorite,
    historyPics: listOf<string>(record.pictures),
    extension: { keyword: '' },
    reasoning_delta: record.reasoning,
    intentionType,
    ...('publicDomain' in record && { publicDomain: record.publicDomain }),
    ...('qaRule' in record && { qaRule: record.qaRule }),
    creation: intentionType === 'QA' && record.businessType === ChatType.CREATION,
    type: isResourceFirst ? 'resourceFirst' : undefined,
    finished: true,
    searchSource: record.searchSource ?? 1,
  })
  if (intentionType === 'STUDY_TASK') {
    const { isMatch, studyTaskDetailVos } = readStored<StudyTaskAnswer>(record.studyTask, {})
    item.extension = { isMatch, studyTaskDetailVos: (studyTaskDetailVos ?? []).filter(task => task?.name) }
  } else if (intentionType === 'TODO_TASK') {
    // Here isMatch lands on the entry itself, whereas a study task keeps it in extension.
    const { todoTaskCntList, isMatch, keyword } = readStored<TodoAnswer>(untreatedTask, {})
    Object.assign(item, { type: 'todoTask', taskItem: todoTaskCntList ?? [], isMatch, keyword })
  } else {
    // Set before restoredFinds runs, so that it receives the stored resources instead of the
    // placeholder extension.
    item.extension = { keyword: '', studyExtension: listOf<HeldResource>(record.studyExtension) }
    item.finds = restoredFinds(item)
  }
  return [user, item]
}
