import { computed, nextTick, onActivated, onBeforeUnmount, onDeactivated, ref, shallowRef, watch, type Ref } from 'vue'
import { useRouter, type LocationQuery, type LocationQueryRaw } from 'vue-router'
import { useShownRoute } from '@/composables/useShownRoute'
import { store } from '@/store'
import type { Conversation } from './conversation'
import { conversationOf, prepare, viewOf } from './entrance'
import { pauseChat } from './turns'

interface Visit {
  conversation: Conversation
  query: LocationQuery
  status: Ref<string>
}

/**
 * The conversation that belongs to the page's address. Each way in begins one of its own; a step back brings the
 * former one as it was left. `ask` sends what an entrance brings along; false when it can't now.
 */
export function useConversations(
  ask: (question: { value: string; suggestion?: string; businessType?: number }, conversation: Conversation) => boolean,
) {
  const router = useRouter()
  const route = useShownRoute()
  const visits = new Map<string, Visit>()
  const current = shallowRef<Visit>()
  /** Conversations on their way to addresses of their own: an answer can come while its question still moves. */
  const moves = new Map<string, { conversation: Conversation }>()
  let shownKey = ''
  let isShown = true
  let asking: ReturnType<typeof setTimeout> | undefined

  const keyOf = () => `${history.state?.position ?? 0} ${route.value.fullPath}`

  async function begin(visit: Visit) {
    const { conversation, query, status } = visit
    status.value = 'loading'
    const isCurrent = () => isShown && current.value?.conversation === conversation
    try {
      const { question, delay, askId } = await prepare(conversation, query)
      status.value = ''
      if (!question || !isCurrent()) return
      asking = setTimeout(() => {
        if (!isCurrent() || !ask(question, conversation)) return
        if (askId) store.commit('ASSISTANT_SET_ASK_ID', askId)
      }, delay)
    } catch (failure) {
      const { status: answer = 0 } = failure as { status?: number }
      // A stored conversation that the server refuses is gone; anything else may come with another try.
      status.value = (query.session || query.kept) && answer >= 400 && answer < 500 ? 'gone' : 'loadError'
    }
  }

  function enter() {
    const key = keyOf()
    if (key === shownKey) return
    shownKey = key
    clearTimeout(asking)
    const former = current.value
    const { query } = route.value
    const moved = moves.get(route.value.fullPath)?.conversation
    moves.delete(route.value.fullPath)
    const known = moved ? undefined : visits.get(key)
    const visit = known ?? {
      conversation: moved ?? conversationOf(query),
      query,
      status: moved && former?.conversation === moved ? former.status : ref(''),
    }
    if (former && former.conversation !== visit.conversation) pauseChat(former.conversation)
    visits.set(key, visit)
    current.value = visit
    if (!known && !moved) void begin(visit)
    store.commit('ASSISTANT_VISITED')
  }

  watch(() => route.value.fullPath, enter, { immediate: true })
  onActivated(() => {
    isShown = true
    enter()
  })
  onDeactivated(() => {
    isShown = false
    clearTimeout(asking)
  })
  onBeforeUnmount(() => {
    isShown = false
    clearTimeout(asking)
    for (const { conversation } of visits.values()) pauseChat(conversation)
  })

  return {
    conversation: computed(() => current.value!.conversation),
    query: computed(() => current.value!.query),
    status: computed(() => current.value!.status.value),
    active: computed(() => viewOf(route.value.query)),
    /** Another try of what an entrance needs. */
    again: () => begin(current.value!),
    /** Shows a conversation under an address of its own. The place that it comes from begins anew. */
    move(conversation: Conversation, query: LocationQueryRaw, replace = false) {
      if (conversation === current.value?.conversation) visits.delete(shownKey)
      const target = router.resolve({ path: '/aigc', query }).fullPath
      const move = { conversation }
      moves.set(target, move)
      void router[replace ? 'replace' : 'push'](target)
        .then(() => nextTick())
        .then(() => {
          if (moves.get(target) !== move) return
          // The conversation is there already, or one has gone elsewhere meanwhile.
          if (router.currentRoute.value.fullPath !== target) return void moves.delete(target)
          shownKey = ''
          enter()
        })
    },
  }
}
