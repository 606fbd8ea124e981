/** What isn't saved yet outlives the page, and goes with the login. */
export interface Draft { html: string, isPublic: boolean }

const keyOf = (resourceId: string) => `noteDraft_${resourceId}`

export function readDraft(resourceId: string): Draft | undefined {
  try { return JSON.parse(sessionStorage.getItem(keyOf(resourceId)) ?? 'null') as Draft | null ?? undefined } catch { return undefined }
}

export function keepDraft(resourceId: string, draft: Draft | undefined) {
  try {
    if (draft) sessionStorage.setItem(keyOf(resourceId), JSON.stringify(draft))
    else sessionStorage.removeItem(keyOf(resourceId))
  } catch (error) { console.warn('note draft:', error) }
}
