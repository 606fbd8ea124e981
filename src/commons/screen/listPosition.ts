import { rootVm } from '../root'

/** Key under which a list keeps its scroll offset in `global.listPageScrollTop`: one per route and chosen tab. */
export function listScrollKey(path = rootVm.$router.currentRoute.value.fullPath) {
  return `${path.split('?')[0]}y${rootVm.global.listPageScrollTop.tabelSelectValueSave ?? ''}`
}
