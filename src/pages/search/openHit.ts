/*
 * Opens a search result in three steps: it stores the found courses and knowledge for the next
 * page, reports a usage point where the kind has a name for one, and then navigates. `hitTypes`
 * decides the way: a `dataType` goes through `openResource`, otherwise a `path` is filled in. A
 * type unknown there, other than 4, opens nothing.
 */
import type { SearchHit } from '@/apis/search'
import { rootVm } from '@/commons/root'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { store } from '@/store'
import { hitTypes } from '@/composables/opening/hitTypes'
import { openResource } from '@/composables/opening/resources'

/** Names of the kinds in usage points. */
const pointTypes: Record<string, string | undefined> = {
  course: 'course',
  special: 'subject',
  knowledge: 'knowledge',
  gensee: 'live',
  competition: 'race',
  exam: 'exam',
  activity: 'survey',
  class: 'train',
  question: 'community',
  topic: 'community',
  knowledgeOperation: 'knowledge-operation',
}

/** Opens what was found. Its page counts visits, downloads and ratings in the list that it comes from. */
export async function openHit(hit: SearchHit, hits: SearchHit[]) {
  const id = String(hit.id)
  const resourceType = Number(hit.resourceType)
  const ofType = (type: number) => hits.filter(found => Number(found.resourceType) === type)
  const courses = ofType(1)
  const knowledge = ofType(4)
  // `indexOf` compares by identity, so `hit` must be an object out of `hits` itself and not a
  // copy. For anything but a course `opened` is -1.
  store.commit('HOME_SET_SEARCH_HITS', { courses, knowledge, opened: courses.indexOf(hit) })

  const { kind = '', dataType, path } = hitTypes[resourceType] ?? {}
  const business_type = pointTypes[kind]
  if (business_type) basePointNetRequest({ action_type: 'search_click', business_type, itemid: id })

  const homeConfigId = store.state.sys.branchMark ? store.state.home.homeSelectConfigId : undefined
  if (resourceType === 4) {
    await rootVm.$router.push({
      name: 'knowledge-detail-index',
      params: { id },
      query: { key: 'searchList', index: knowledge.indexOf(hit), homeConfigId },
    })
  } else if (dataType) {
    await openResource({ ...hit, dataType, dataId: id }, homeConfigId)
  } else if (path) {
    // Encoding keeps the id within one segment of the path: `a/b` becomes `a%2Fb`.
    await rootVm.$router.push(path.replace(':id', encodeURIComponent(id)))
  }
}
