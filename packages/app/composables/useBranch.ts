import { useRoute } from 'vue-router'
import { useSaasData } from '../../utils/useSaasData'

/** The home or list page on which a widget stands, as its targets want to know it. */
export function useBranch() {
  const route = useRoute()
  const saasData = useSaasData()
  const text = (value: unknown) => (value ? String(value) : undefined)
  return {
    /** From the address; a list page of a branch has it in its path. */
    get id() {
      return text(route.query.id) ?? text(route.params.branchId)
    },
    /** What opens from a marked home carries the home's id. */
    get marked() {
      return Boolean(saasData().branchMark)
    },
    /** The id, on marked homes only. */
    get markedId() {
      return this.marked ? this.id : undefined
    },
    get onHome() {
      return route.name === 'business-home'
    },
  }
}
