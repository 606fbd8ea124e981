import { useRouter } from 'vue-router'
import { rootVm } from '@/commons/root'

interface LinkedExpert {
  id?: string | null
  member?: { id?: string } | null
}

/** The member is this expert. Lists know the person or the expert. */
export const isSelf = ({ id, member }: LinkedExpert) =>
  String(member?.id ?? id) === String(rootVm.global.currentUser?.id)

/** Opens an expert: members who are one come to their own page. A follow made there shows in the list, too. */
export function useExpertLink() {
  const router = useRouter()
  return (expert: LinkedExpert, index?: number) => {
    if (isSelf(expert)) return router.push({ name: 'profile-expert' })
    if (expert.id)
      return router.push({
        path: `/expertDetails/${expert.id}`,
        query: index === undefined ? {} : { mutation: 'ASK_CHANGE_EXPERT_LIST_FOLLOW', index },
      })
  }
}
