/*
 * Answers lookups by id for eight services, and the labels of courses. One table of field names
 * decides both which routes exist and what their answers tell. A request's ids are matched against
 * what `resourcesOf` finds in the state of the feature that owns the records; `told` then cuts the
 * matches down to the listed fields. Seeding fills this feature's own store from `makeResources`
 * and hangs two labels on it.
 */
import { widgetAPI } from '../../../../packages/service/api'
import type { Feature, PlatformState } from '../../platform'
import { classRow, listedClasses } from '../classes'
import { isNewer } from '../lives'
import { answerByTurns } from '../widgets/answers'
import { makeResources, type Resource, type Resources, type Service } from './resources'

declare module '../../platform' {
  interface PlatformState {
    resources: Resources & { labels: Record<string, string> }
  }
}

const live = 'id subject genseeDesc viewNumber startTime endTime organization coverPath cover avgScore description url'
/** What each service tells of a record that is asked for by its id. */
const fields: Record<Service, string> = {
  courses:
    'id name description visits beginDate endDate coverPath cover avgScore organization label coin discountCoin credit courseHour payType publishClient url resourceInfos haveResource subjectType',
  exams:
    'id name examNotes joinPersonTime startTime endTime organization coverIdPath coverId avgScore description supportApp',
  research:
    'id name questionaryDetail viewNumber startTime endTime organization coverIdPath coverId avgScore description',
  classes:
    'id className status trainContentText viewNumber startTime endTime organization coverPath avgScore description label coin discountCoin payType url',
  gensee: live,
  lives: live,
  activities: 'id name visits beginTime endTime organization coverPath avgScore url',
  competitions: 'id name visits content competitionBegin competitionEnd organization coverPath',
}
/**
 * A listed field that the record lacks becomes `undefined`, so the table may name fields that some
 * records don't have.
 */
const told = (service: Service, record: Resource) =>
  Object.fromEntries(fields[service].split(' ').map(field => [field, record[field]]))
/** A cover comes as an address, or as its path on the file server. */
const stored = (path: string | undefined, place: number) => (place % 2 ? path?.replace(/^\/files\//, '') : path)

/** What a service tells of its records, whoever owns them. */
export function resourcesOf(state: PlatformState, service: Service): Resource[] {
  if (service === 'classes') return listedClasses(state).map(classRow)
  // Both services read one list of lives: `isNewer` sends a live to 'lives', and the rest belong
  // to 'gensee'.
  if (service === 'lives' || service === 'gensee')
    return state.lives.filter(live => isNewer(live) === (service === 'lives'))
  if (service === 'competitions') return state.competitions.items.filter(({ currentStatus }) => currentStatus)
  // What remains after the branches above are the services whose records this feature's own state
  // keeps.
  return state.resources[service]
}

/** Ids leave as numbers, which are longer than a double holds. */
export const asNumber = (id: string) => (/^\d+$/.test(id) ? BigInt(id) : id)

export const resources: Feature<'resources'> = {
  key: 'resources',
  seed: () => {
    const made = makeResources()
    // Labels go by position, here the first and the fourth course, so reordering the courses in
    // `makeResources` moves them to other courses.
    const [display, , , dashboard] = made.courses
    return { ...made, labels: { [display.id]: '年度好课', [dashboard.id]: '必修' } }
  },
  routes(api, { state }) {
    answerByTurns(api)
    for (const service of Object.keys(fields) as Service[]) {
      api.post(`/api/v1/${widgetAPI[service]}`, (request, response) => {
        // A body without ids gives one empty id, which matches no record. Covers alternate by
        // place among the matches, counted before the list is turned round: the first keeps its
        // address, the second loses a leading "/files/".
        const ids = String(request.body.ids ?? '').split(',')
        // In the order of the store, not of the question.
        response.json(
          resourcesOf(state, service)
            .filter(({ id }) => ids.includes(id))
            .map((found, place) => ({
              ...told(service, found),
              ...(found.coverPath && { coverPath: stored(found.coverPath, place) }),
              id: asNumber(found.id),
            }))
            .reverse(),
        )
      })
    }
    api.get(`/api/v1/${widgetAPI.courseLabels}`, (request, response) => {
      // Unlike the lookups above, this keeps the order of the question and leaves out ids without
      // a label.
      const ids = String(request.query.ids ?? '').split(',')
      response.json(
        ids
          .filter(id => state.resources.labels[id])
          .map(id => ({ id: asNumber(id), resourceLabel: state.resources.labels[id] })),
      )
    })
  },
}
