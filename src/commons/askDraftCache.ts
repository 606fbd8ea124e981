import { get, update } from 'idb-keyval'
import { localforageKeys } from './localforageKeys'

type Draft = Record<string, unknown>
type Drafts = Record<string, Draft | undefined>

const key = localforageKeys.ask.CACHE_ASK_DATA

const patience = 3000

/** Unfinished texts, which outlive the page and the launch. A phone that can't keep them, or doesn't answer, leaves the screens to their work. */
async function orWarn<T>(run: () => Promise<T>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  try {
    return await Promise.race([
      run(),
      new Promise<never>((_resolve, reject) => {
        timer = setTimeout(() => reject(new Error('no answer')), patience)
      }),
    ])
  } catch (error) {
    console.warn('drafts:', error)
  } finally {
    clearTimeout(timer)
  }
}
const change = (id: string, next: (draft: Draft) => Draft) =>
  orWarn(() => update<Drafts>(key, (drafts = {}) => ({ ...drafts, [id]: next(drafts[id] ?? {}) })))

/** Keeps some fields of a draft at once; the others stay. */
export const cacheValues = (fields: Draft, id: string) => change(id, draft => ({ ...draft, ...fields }))

/** Keeps one field of a draft. `done` runs once it is kept. */
export async function cacheValue(field: string, value: unknown, id: string, done?: () => unknown) {
  await cacheValues({ [field]: value || '' }, id)
  await done?.()
}

/** Hands over the draft, if there is one; without an id the whole map. */
export async function getCacheValue(id: string, callback: (draft: Draft | Drafts | undefined) => unknown) {
  const drafts = await orWarn(() => get<Drafts>(key))
  await callback(drafts && id ? drafts[id] : (drafts ?? {}))
}

export const removeCacheById = (id: string) => change(id, () => ({}))
