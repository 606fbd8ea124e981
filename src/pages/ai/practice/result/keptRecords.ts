import type { ResultEntry } from '@/apis/dialoguePractice'
import { tabStorage } from '@/commons/storage'

/** The answers whose result is open, for the page of one question. They go with the login. */
const storageKey = 'dialogue-records'

interface Kept {
  recordId: string
  answers: ResultEntry[]
}

export const keepRecords = (recordId: string, answers: ResultEntry[]) =>
  tabStorage.set(storageKey, JSON.stringify({ recordId, answers }))

/** The question's answer; those of another practice don't count. */
export function keptRecord(questionId: string, recordId?: string): ResultEntry | undefined {
  const kept = tabStorage.json<Partial<Kept>>(storageKey)
  return kept && kept.recordId === recordId ? kept.answers?.find(({ id }) => id === questionId) : undefined
}
