import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'

/** What isn't saved yet outlives the page and the login, for its member alone. */
export interface Draft {
  html: string
  isPublic: boolean
}

const keyOf = (resourceId: string) => `noteDraft_${rootVm.global.currentUser?.id ?? ''}_${resourceId}`

export const readDraft = (resourceId: string) => storage.json<Draft>(keyOf(resourceId)) ?? undefined

export function keepDraft(resourceId: string, draft: Draft | undefined) {
  if (draft) storage.set(keyOf(resourceId), JSON.stringify(draft))
  else storage.remove(keyOf(resourceId))
}

const sharedKey = 'sharedNotes'
const mostKept = 200

/** Whether a note was saved as a public one, as far as this phone knows: the server needn't say. */
export const wasShared = (noteId: string): boolean | undefined =>
  storage.json<Record<string, boolean>>(sharedKey)?.[noteId]

export function noteShared(noteId: string, isPublic: boolean) {
  const { [noteId]: _, ...others } = storage.json<Record<string, boolean>>(sharedKey) ?? {}
  storage.set(
    sharedKey,
    JSON.stringify(Object.fromEntries([...Object.entries(others).slice(1 - mostKept), [noteId, isPublic]])),
  )
}
