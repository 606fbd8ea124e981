import { reactive } from 'vue'
import type { Expert } from '@/apis/ask-bar'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'

const person = 1

/** Following experts from any list: what was changed here shows in each of their rows. */
export function useExpertFollow() {
  /** By expert; empty after an unfollow. */
  const changes = reactive<Record<string, string | undefined>>({})
  const busy = reactive(new Set<string>())

  const followIdOf = ({ id, followId }: Expert) => (id in changes ? changes[id] : followId)
  const isFollowed = (expert: Expert) => Boolean(followIdOf(expert))
  const followers = (expert: Expert) => (Number(expert.careNum) || 0) + Number(isFollowed(expert)) - Number(Boolean(expert.followId))

  async function toggle(expert: Expert) {
    const { id } = expert
    if (busy.has(id)) return
    busy.add(id)
    const followId = followIdOf(expert)
    try {
      if (followId) await store.dispatch('topicSquareCancelAttention', followId)
      const follow = followId ? undefined : await store.dispatch('topicSquareAttention', { businessId: id, businessType: person })
      changes[id] = follow?.id
    } catch (failure) { toastError(failure) } finally { busy.delete(id) }
  }

  return { isFollowed, followers, toggle, forget: () => { for (const id of Object.keys(changes)) delete changes[id] } }
}
