import type { ClassRecord } from '@/apis/train'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/store'

const nameKey = 'CLASSINFO_NAME'
const recordKey = 'CLASSINFO_DATA'

/** Pages that are opened from a class begin with what it has just loaded. */
function keep(record: ClassRecord) {
  tabStorage.set(nameKey, record.className)
  tabStorage.set(recordKey, JSON.stringify(record))
}

export async function loadClass(id: string): Promise<ClassRecord> {
  const { body } = await store.dispatch('classDetailsInitAction', id)
  keep(body)
  return body
}

/** The class of an id: the copy that is at hand when it is this class's own, else the server's. */
export async function classRecord(id: string): Promise<ClassRecord> {
  const kept = tryJson<Partial<ClassRecord>>(tabStorage.get(recordKey), {})
  return String(kept.id) === id ? (kept as ClassRecord) : loadClass(id)
}

/** For a page of a class: follows the id of its address. */
export const useClassRecord = (id: () => string) => useRecord(id, classRecord)
