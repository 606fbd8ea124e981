import { cacheValues, getCacheValue, removeCacheById } from '@/commons/askDraftCache'
import type { StudentWork } from '@/apis/homework'

/** Title, rich text, and the same as plain text. */
export type Typed = [title: string, content: string, text: string]

const keyOf = (taskId: string, memberId: string) => `workEdit-${taskId}-${memberId}-cache`

/** What a member is writing for a task. */
export function homeworkDraft(taskId: string, memberId: string) {
  const key = keyOf(taskId, memberId)

  async function read() {
    let typed: Typed = ['', '', '']
    let isCopy = false
    let since = 0
    await getCacheValue(key, draft => {
      if (Array.isArray(draft?.workEdit)) typed = draft.workEdit as Typed
      isCopy = Boolean(draft?.isCopy)
      since = Number(draft?.since) || 0
    })
    return { typed, isCopy, since }
  }

  const keep = (typed: Typed) => cacheValues({ isCopy: '', workEdit: typed }, key)

  /** Begins with what was handed in, unless the member has typed since. */
  async function begin({ title = '', content = '', contentTxt = '', commitTime = 0 }: Partial<StudentWork>) {
    const { typed, isCopy } = await read()
    if (!isCopy && typed.some(Boolean)) return
    await cacheValues({ isCopy: true, workEdit: [title ?? '', content ?? '', contentTxt ?? ''], since: commitTime }, key)
  }

  /** Whether something else was handed in since the draft was begun, on another phone, say. */
  async function isOvertaken(stored: StudentWork | undefined, [title, content]: Typed) {
    if (!stored || (stored.content === content && (stored.title ?? '') === title)) return false
    return Number(stored.commitTime) > (await read()).since
  }

  return { read, keep, begin, isOvertaken, remove: () => removeCacheById(key) }
}
