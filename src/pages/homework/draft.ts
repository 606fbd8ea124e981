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
    let base: unknown
    await getCacheValue(key, draft => {
      if (Array.isArray(draft?.workEdit)) typed = draft.workEdit as Typed
      isCopy = Boolean(draft?.isCopy)
      since = Number(draft?.since) || 0
      base = draft?.base
    })
    return { typed, isCopy, since, base }
  }

  const keep = (typed: Typed) => cacheValues({ isCopy: '', workEdit: typed }, key)

  /** Begins with what was handed in, unless the member has typed since. */
  async function begin({ title = '', content = '', contentTxt = '', commitTime = 0 }: Partial<StudentWork>) {
    const { typed, isCopy } = await read()
    if (!isCopy && typed.some(Boolean)) return
    await cacheValues(
      {
        isCopy: true,
        workEdit: [title ?? '', content ?? '', contentTxt ?? ''],
        since: commitTime,
        base: content ?? '',
      },
      key,
    )
  }

  /** Whether something else was handed in since the draft was begun, on another phone, say. */
  async function isOvertaken(stored: StudentWork | undefined, [title, content]: Typed) {
    if (!stored || (stored.content === content && (stored.title ?? '') === title)) return false
    const { since, base } = await read()
    return stored.commitTime ? Number(stored.commitTime) > since : (stored.content ?? '') !== base
  }

  return { read, keep, begin, isOvertaken, remove: () => removeCacheById(key) }
}
