/*
 * Follows and unfollows topics. `follow` makes sure that the topic's follow id is known, wraps the
 * topic as a thing and hands it to `useEntryActions`; the change is written into the topic itself,
 * then copied to the home's rankings and passed to the caller's `done`.
 */
import { fetchTopic, FollowBusinessType, type Topic } from '@/apis/ask-bar'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'
import { useEntryActions, type ActedEntry } from '@packages/app/entries/useEntryActions'

interface TopicThing extends ActedEntry {
  topic: Topic
}

/** The home's rankings of topics show the same follow. */
function tellHome({ id, attention, watchedCount }: Topic) {
  // Ids are compared as text, since one side may hold a number. A topic can stand in several
  // rankings, so the search goes on after a match.
  for (const row of store.state.home.itemArr.flat())
    if (String(row?.id) === String(id)) Object.assign(row, { followId: attention?.id ?? '', watchedCount })
}

/** Follows topics in any list and on their own page. */
export function useTopicFollow(done: (topic: Topic) => void = () => {}) {
  const { follow, isBusy } = useEntryActions<TopicThing, 'follow' | 'unfollow'>({
    requests: {
      follow: async ({ id }) => ({
        attentionId: (
          await store.dispatch('topicSquareAttention', { businessId: id, businessType: FollowBusinessType.topic })
        ).id,
      }),
      async unfollow(id) {
        await store.dispatch('topicSquareCancelAttention', id)
      },
    },
    show({ topic }, { watchedCount, ...change }) {
      // Asks for the key, not the value: an `attentionId` that is there but empty means that the
      // follow has ended, while a change of the count alone must leave the follow as it is.
      if ('attentionId' in change) {
        topic.attention = { id: change.attentionId }
        topic.isAttention = Boolean(change.attentionId)
      }
      if (watchedCount !== undefined) topic.watchedCount = watchedCount
    },
    tell: failure => toastError(failure),
    done(_deed, { topic }) {
      tellHome(topic)
      done(topic)
    },
  })
  const thingOf = (topic: Topic): TopicThing => ({
    topic,
    id: String(topic.id),
    attentionId: topic.attention?.id ?? undefined,
    watchedCount: topic.watchedCount,
  })

  return {
    async follow(topic: Topic) {
      // Lists may only say that one follows it: what ends the follow stands in the topic's own record.
      if (topic.isAttention && !topic.attention?.id) {
        try {
          topic.attention = (await fetchTopic(String(topic.id)))?.attention
        } catch (failure) {
          // Without the id the follow can't be ended, so nothing further is sent.
          return toastError(failure)
        }
      }
      // The thing copies the id from the topic, so it must be made after the fetch above.
      return follow(thingOf(topic))
    },
    isBusy: (topic: Topic) => isBusy(thingOf(topic)),
  }
}
