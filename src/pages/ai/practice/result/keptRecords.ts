import type { ResultEntry } from '@/apis/dialoguePractice'

/** The answers whose result is open, for the page of one question. They go with the login. */
const storageKey = 'dialogue-records'

interface Kept { recordId: string, answers: ResultEntry[] }

export const keepRecords = (recordId: string, answers: ResultEntry[]) => sessionStorage.setItem(storageKey, JSON.stringify({ recordId, answers }))

/** The question's answer; those of another practice don't count. */
export function keptRecord(questionId: string, recordId?: string): ResultEntry | undefined {
  try {
    const kept = JSON.parse(sessionStorage.getItem(storageKey) ?? '{}') as Partial<Kept>
    return kept.recordId === recordId ? kept.answers?.find(({ id }) => id === questionId) : undefined
  } catch { /* Nothing that was kept here. */ }
}
