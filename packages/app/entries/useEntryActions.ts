import { reactive } from 'vue'

/** What changes about a question, an answer, an article or a topic when a member does something with it. */
export interface ActedEntry {
  id: string
  /** The member's own praise and follow: what ends them. */
  praiseId?: string
  praiseNum?: number
  attentionId?: string
  watchedCount?: number
  /** 1: closed. */
  status?: number
  /** 1: one of the best. */
  essenceStatus?: number
  /** 1: stands above the others. */
  topStatus?: number
}

export type EntryChange = Partial<Omit<ActedEntry, 'id'>>

/** Why somebody reports an entry. */
export interface EntryReport {
  type: number
  accuseNote: string
}

/** Requests of whoever shows the entries. What an answer tells beyond the own praise or follow, a count for instance, is shown. */
export interface EntryRequests<Entry> {
  praise: (entry: Entry) => Promise<EntryChange & { praiseId: string }>
  takePraiseBack: (praiseId: string) => Promise<EntryChange | void>
  follow: (entry: Entry) => Promise<EntryChange & { attentionId: string }>
  unfollow: (attentionId: string) => Promise<EntryChange | void>
  setStatus: (entry: Entry, status: 0 | 1) => Promise<unknown>
  setEssence: (entry: Entry, essenceStatus: 0 | 1) => Promise<unknown>
  setTop: (entry: Entry, topStatus: 0 | 1) => Promise<unknown>
  remove: (entry: Entry) => Promise<unknown>
  report: (entry: Entry, report: EntryReport) => Promise<unknown>
}

/** What was done, for whoever has words for it. */
export type EntryDeed =
  | 'praise'
  | 'takePraiseBack'
  | 'follow'
  | 'unfollow'
  | 'close'
  | 'open'
  | 'addEssence'
  | 'removeEssence'
  | 'top'
  | 'untop'
  | 'remove'
  | 'report'

interface Options<Entry, Request extends keyof EntryRequests<Entry>> {
  requests: Pick<EntryRequests<Entry>, Request>
  /** Puts changed fields on show; without it they are written into the entry. */
  show?: (entry: Entry, change: EntryChange) => void
  tell: (failure: unknown, deed: EntryDeed) => void
  done?: (deed: EntryDeed, entry: Entry) => void
}

const sent = 'sent'
const count = (from: number | undefined, step: 1 | -1) => Math.max(0, (Number(from) || 0) + step)

/**
 * What a member does with an entry shows at once and is put right by the answer; a failure takes it back and is told.
 * One action at a time for each entry. Every action tells whether it took effect.
 */
export function useEntryActions<Entry extends ActedEntry, Request extends keyof EntryRequests<Entry>>({
  requests,
  show = Object.assign,
  tell,
  done,
}: Options<Entry, Request>) {
  const running = reactive(new Set<string>())
  const all = requests as EntryRequests<Entry>

  async function act(
    name: string,
    deed: EntryDeed,
    entry: Entry,
    change: EntryChange,
    send: () => Promise<EntryChange | void>,
  ): Promise<boolean> {
    const key = `${name} ${entry.id}`
    if (running.has(key)) return false
    running.add(key)
    const former = Object.fromEntries(Object.keys(change).map(field => [field, entry[field as keyof EntryChange]]))
    show(entry, change)
    try {
      show(entry, (await send()) ?? {})
    } catch (failure) {
      show(entry, former)
      tell(failure, deed)
      return false
    } finally {
      running.delete(key)
    }
    done?.(deed, entry)
    return true
  }
  const plainly = (send: () => Promise<unknown>) => async () => {
    await send()
  }

  const actions = {
    /** Gives the member's praise, or takes it back. */
    praise(entry: Entry) {
      const { praiseId, praiseNum } = entry
      return praiseId
        ? act('praise', 'takePraiseBack', entry, { praiseId: undefined, praiseNum: count(praiseNum, -1) }, () =>
            all.takePraiseBack(praiseId),
          )
        : act('praise', 'praise', entry, { praiseId: sent, praiseNum: count(praiseNum, 1) }, () => all.praise(entry))
    },
    /** Follows, or ends the follow. */
    follow(entry: Entry) {
      const { attentionId, watchedCount } = entry
      return attentionId
        ? act('follow', 'unfollow', entry, { attentionId: undefined, watchedCount: count(watchedCount, -1) }, () =>
            all.unfollow(attentionId),
          )
        : act('follow', 'follow', entry, { attentionId: sent, watchedCount: count(watchedCount, 1) }, () =>
            all.follow(entry),
          )
    },
    /** A closed entry takes no more answers. */
    setStatus: (entry: Entry, status: 0 | 1) =>
      act(
        'status',
        status ? 'close' : 'open',
        entry,
        { status },
        plainly(() => all.setStatus(entry, status)),
      ),
    setEssence: (entry: Entry, essenceStatus: 0 | 1) =>
      act(
        'essence',
        essenceStatus ? 'addEssence' : 'removeEssence',
        entry,
        { essenceStatus },
        plainly(() => all.setEssence(entry, essenceStatus)),
      ),
    setTop: (entry: Entry, topStatus: 0 | 1) =>
      act(
        'top',
        topStatus ? 'top' : 'untop',
        entry,
        { topStatus },
        plainly(() => all.setTop(entry, topStatus)),
      ),
    /** Whoever calls it has asked first, and takes the entry out of the list. */
    remove: (entry: Entry) =>
      act(
        'remove',
        'remove',
        entry,
        {},
        plainly(() => all.remove(entry)),
      ),
    report: (entry: Entry, report: EntryReport) =>
      act(
        'report',
        'report',
        entry,
        {},
        plainly(() => all.report(entry, report)),
      ),
  }
  type Offered = {
    praise: 'praise' | 'takePraiseBack'
    follow: 'follow' | 'unfollow'
    setStatus: 'setStatus'
    setEssence: 'setEssence'
    setTop: 'setTop'
    remove: 'remove'
    report: 'report'
  }
  type Actions = { [Name in keyof Offered as Offered[Name] extends Request ? Name : never]: (typeof actions)[Name] }

  const isBusy = ({ id }: Entry) => [...running].some(key => key.endsWith(` ${id}`))
  return { ...(actions as Actions), isBusy }
}
