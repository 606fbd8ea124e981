import { tabStorage } from '@/commons/storage'

/** What isn't saved yet outlives the page, and goes with the login. */
export interface Draft { html: string, isPublic: boolean }

const keyOf = (resourceId: string) => `noteDraft_${resourceId}`

export const readDraft = (resourceId: string) => tabStorage.json<Draft>(keyOf(resourceId)) ?? undefined

export function keepDraft(resourceId: string, draft: Draft | undefined) {
  if (draft) tabStorage.set(keyOf(resourceId), JSON.stringify(draft))
  else tabStorage.remove(keyOf(resourceId))
}
