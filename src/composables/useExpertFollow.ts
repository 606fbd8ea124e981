/*
 * Toggles following an expert through useEntryActions, and writes the new follow id and count into
 * the caller's own expert object.
 */
import { FollowBusinessType, followRecord } from '@/apis/ask-bar'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'
import { useEntryActions, type ActedEntry } from '@packages/app/entries/useEntryActions'

/** An expert as any list or their own page holds one. */
export interface FollowedExpert {
  id: string
  /** Ends the member's follow. */ followId?: string | null
  careNum?: number
}
interface ExpertThing<T> extends ActedEntry {
  expert: T
}

/** Follows experts in any list and on their own page. */
export function useExpertFollow<T extends FollowedExpert>(done: (expert: T) => void = () => {}) {
  const { follow } = useEntryActions<ExpertThing<T>, 'follow' | 'unfollow'>({
    requests: {
      follow: async ({ id }) => ({
        attentionId: (await store.dispatch('attentionExpertMessage', { id, type: FollowBusinessType.expert })).id,
      }),
      async unfollow(followId) {
        const id = await followRecord(followId)
        // Without a record id there is nothing to delete, and the call still ends without an
        // error.
        if (id) await store.dispatch('deleteActiveExpertMessage', id)
      },
    },
    show({ expert }, { watchedCount, ...change }) {
      // Tests for the key, not its value: an attentionId that is present but undefined has to
      // clear followId, while a change of the count alone leaves it.
      if ('attentionId' in change) expert.followId = change.attentionId
      if (watchedCount !== undefined) expert.careNum = watchedCount
    },
    tell: failure => toastError(failure),
    done: (_deed, { expert }) => done(expert),
  })
  return {
    toggle: (expert: T) =>
      follow({
        expert,
        id: String(expert.id),
        attentionId: expert.followId ?? undefined,
        watchedCount: expert.careNum,
      }),
  }
}
