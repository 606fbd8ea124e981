/*
 * Turns rows of the home into what a list shows, and opens a picked one by its kind. Both steps go
 * by the numeric `dataType`: describe looks up field names with it, openResource chooses a store
 * action or a route. Recommended items carry codes of their own, which are translated first and
 * then take the same way.
 */
import { store } from '@/store'
import { openingNow } from '@/commons/screen/stillHere'
import { rootVm } from '@/commons/root'

/** A picked resource of any kind, as lists of the home show it. */
export interface HomeResource {
  dataId: string
  dataType: number
  subjectType?: number | string
  [field: string]: any
}

interface Kind {
  label: string
  cover: string
  name: string
  count?: string
}

/** Kinds of resources by their code; `name` and `count` are the fields of the kind's own service. */
const kinds: Record<number, Kind | undefined> = {
  1: { label: 'jux.105076', cover: 'class', name: 'className' },
  2: { label: 'jux.105059', cover: 'gensee', name: 'subject', count: 'viewNumber' },
  3: { label: 'jux.105054', cover: 'exam', name: 'name', count: 'joinPersonTime' },
  4: { label: 'jux.105051', cover: 'activity', name: 'name', count: 'viewNumber' },
  6: { label: 'jux.105236', cover: 'cover_external', name: 'name', count: 'visits' },
  7: { label: 'jux.105059', cover: 'gensee', name: 'subject', count: 'viewNumber' },
  8: { label: 'jux.train.type1.online', cover: 'class', name: 'className' },
  9: { label: 'jux.105055', cover: 'course', name: 'name', count: 'visits' },
  10: { label: 'jux.105075', cover: 'subject', name: 'name', count: 'visits' },
  13: { label: 'jux.105214', cover: 'match', name: 'name', count: 'visits' },
}

/**
 * An empty name falls back to `dataName`. A kind with a count field shows 0 when the row lacks it,
 * while a kind without one leaves `count` undefined: a course (9) without `visits` gives 0, a
 * class (1) gives undefined.
 */
export function describe(row: HomeResource) {
  const { label, cover, name, count } = kinds[row.dataType] ?? {
    label: 'jux.216867366989074432',
    cover: 'course',
    name: 'dataName',
  }
  return {
    id: row.dataId,
    label,
    cover,
    coverPath: row.coverPath,
    name: row[name] || row.dataName,
    count: count && (row[count] || 0),
  }
}

/**
 * Looks the activity up first and opens it only if `here` still holds after the wait. The fetched
 * fields are spread last, so they win over the two defaults.
 */
async function openActivity(ids: string) {
  const here = openingNow()
  const [activity] = await store.dispatch('getExternalActivityIds', { ids })
  if (here()) await store.dispatch('gotoEexternalActivity', { isOutSubject: 1, subjectType: 3, ...activity })
}

/** Opens a resource where its kind is at home; inside a marked branch the branch's id goes along. */
export function openResource(
  { dataType, dataId: id, ...row }: HomeResource,
  homeId?: string,
  branchId = store.state.sys.branchMark ? homeId : undefined,
) {
  switch (dataType) {
    case 2:
    case 7:
      // Only null or undefined gives way to the kind's code; an empty `newliveType` is passed on
      // as it is.
      return store.dispatch('goGenseeInspect', { id, newliveType: row.newliveType ?? dataType, branchId })
    case 3:
      return store.dispatch('before_exam', { id, toBasic: true, homeConfigId: branchId })
    case 4:
      return store.dispatch('research_activity_access', { researchQuestionaryId: id, branchId })
    case 6:
      return openActivity(id)
    case 9:
      return store.dispatch('validateCourseInfo', { courseId: id, homeConfigId: branchId })
    case 10:
      // The subject type may come as a number or as text, so "3" has to count like 3.
      return Number(row.subjectType) === 3
        ? store.dispatch('gotoEexternalActivity', { ...row, id, subjectType: 3 })
        : rootVm.$router.push({ path: `/study/subject/detail/${id}`, query: { branchId } })
    case 1:
    case 8:
      return store.dispatch('before_goto_class', { key: { id }, branchId })
    case 13:
      return rootVm.$router.push({ path: `/match/detail/${id}`, query: { homeConfigId: branchId } })
  }
}

export interface RecommendedItem {
  id: string
  name: string
  image?: string
  /** Key of the kind's label. */
  resourceTypeText?: string
  /**
   * Not a `dataType`: 4 is a class here, but a research activity there.
   */
  resourceType: number
  subjectType?: number | string
}

/** Kinds of resources by the codes of recommended items. */
const recommendedKinds: Record<number, number | undefined> = { 1: 9, 2: 10, 3: 3, 4: 1, 5: 4, 6: 7 }

/** What a home recommends always carries the home's id. */
export function openRecommended({ id, resourceType, ...item }: RecommendedItem, homeId?: string) {
  // Code 4 becomes 1 and opens as a class; a code without an entry opens nothing. For 6, which
  // becomes 7, `newliveType` is set after the item's own fields and so replaces theirs.
  const dataType = recommendedKinds[resourceType]
  if (dataType)
    return openResource(
      {
        ...item,
        dataId: id,
        dataType,
        ...(dataType === 7 && { newliveType: store.state.activityHome.liveSwitch ? '' : 7 }),
      },
      homeId,
      homeId,
    )
}
