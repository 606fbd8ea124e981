import { reactive } from 'vue'

/** What changes about a question, a discussion, an article or a topic when a member does something with it. */
export interface ActedEntry {
  id: string
  /** The member's own praise and follow: what ends them. */
  praiseId?: string
  praiseNum?: number
  attentionId?: string
  watchedCount?: number
  /** 1: closed. */
  status?: number
}

type Change = Partial<Omit<ActedEntry, 'id'>>

/** Requests of whoever shows the entries. What an answer tells beyond the own praise or follow, a count for instance, is shown. */
export interface EntryRequests<Entry> {
  praise: (entry: Entry) => Promise<Change & { praiseId: string }>
  takePraiseBack: (praiseId: string) => Promise<Change | void>
  follow: (entry: Entry) => Promise<Change & { attentionId: string }>
  unfollow: (attentionId: string) => Promise<Change | void>
  setStatus: (entry: Entry, status: 0 | 1) => Promise<unknown>
  remove: (entry: Entry) => Promise<unknown>
}

interface Options<Entry, Request extends keyof EntryRequests<Entry>> {
  requests: Pick<EntryRequests<Entry>, Request>
  /** Puts changed fields on show; without it they are written into the entry. */
  show?: (entry: Entry, change: Change) => void
  tell: (failure: unknown) => void
}

const sent = 'sent'
const count = (from: number | undefined, step: 1 | -1) => Math.max(0, (Number(from) || 0) + step)

/**
 * What a member does with an entry shows at once and is put right by the answer; a failure takes it back and is told.
 * One action at a time for each entry. Every action tells whether it took effect.
 */
export function useEntryActions<Entry extends ActedEntry, Request extends keyof EntryRequests<Entry>>({ requests, show = Object.assign, tell }: Options<Entry, Request>) {
  const running = reactive(new Set<string>())
  const all = requests as EntryRequests<Entry>

  async function act(name: string, entry: Entry, change: Change, send: () => Promise<Change | void>): Promise<boolean> {
    const key = `${name} ${entry.id}`
    if (running.has(key)) return false
    running.add(key)
    const former = Object.fromEntries(Object.keys(change).map(field => [field, entry[field as keyof Change]]))
    show(entry, change)
    try {
      show(entry, await send() ?? {})
      return true
    } catch (failure) {
      show(entry, former)
      tell(failure)
      return false
    } finally {
      running.delete(key)
    }
  }

  const actions = {
    /** Gives the member's praise, or takes it back. */
    praise(entry: Entry) {
      const { praiseId, praiseNum } = entry
      return praiseId
        ? act('praise', entry, { praiseId: undefined, praiseNum: count(praiseNum, -1) }, () => all.takePraiseBack(praiseId))
        : act('praise', entry, { praiseId: sent, praiseNum: count(praiseNum, 1) }, () => all.praise(entry))
    },
    /** Follows, or ends the follow. */
    follow(entry: Entry) {
      const { attentionId, watchedCount } = entry
      return attentionId
        ? act('follow', entry, { attentionId: undefined, watchedCount: count(watchedCount, -1) }, () => all.unfollow(attentionId))
        : act('follow', entry, { attentionId: sent, watchedCount: count(watchedCount, 1) }, () => all.follow(entry))
    },
    /** A closed entry takes no more answers. */
    setStatus: (entry: Entry, status: 0 | 1) => act('status', entry, { status }, async () => { await all.setStatus(entry, status) }),
    /** Whoever calls it has asked first, and takes the entry out of the list. */
    remove: (entry: Entry) => act('remove', entry, {}, async () => { await all.remove(entry) }),
  }
  type Offered = { praise: 'praise' | 'takePraiseBack', follow: 'follow' | 'unfollow', setStatus: 'setStatus', remove: 'remove' }
  type Actions = { [Name in keyof Offered as Offered[Name] extends Request ? Name : never]: typeof actions[Name] }

  const isBusy = ({ id }: Entry) => [...running].some(key => key.endsWith(` ${id}`))
  return { ...actions as Actions, isBusy }
}
