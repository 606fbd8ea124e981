import { refuse, type Feature, type PlatformState } from '../../platform'
import { sendTexts } from '../courseStudy/sendIds'
import { makeClasses, type StoredClass } from './seed'

declare module '../../platform' {
  interface PlatformState {
    classes: StoredClass[]
  }
}

export const findClass = ({ classes }: PlatformState, id: unknown) =>
  classes.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such class')
/** As the service sends one: who belongs to it is asked for apart. */
export const classRow = ({
  teacherIds: _teachers,
  lecturerIds: _lecturers,
  traineeIds: _trainees,
  paidIds: _paid,
  ...row
}: StoredClass) => row
/** Neither drafts nor what was cancelled. */
export const listedClasses = ({ classes }: PlatformState) =>
  classes.filter(({ status }) => status !== 1 && status !== 8)
/** Lists that go by time leave out those without an end. */
export const datedClasses = (state: PlatformState) =>
  listedClasses(state).flatMap(one => (one.endTime === undefined ? [] : { ...one, endTime: one.endTime }))

function withNumberIds(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withNumberIds)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([key, field]) => [
      key,
      /(^id|Id)$/.test(key) && typeof field === 'string' && /^[1-9]\d{0,14}$/.test(field)
        ? Number(field)
        : withNumberIds(field),
    ]),
  )
}

/** Training classes: the trainees' and the teachers' lists show the same ones. */
export const classes: Feature<'classes'> = {
  key: 'classes',
  seed: state => makeClasses(state, Date.now()),
  routes(api) {
    // Short ids leave as numbers. Some services write all numbers as text.
    api.use('/api/v1/train', ({ path }, response, next) => {
      const send = response.json.bind(response)
      response.json = body => send(path.length % 2 ? sendTexts(body) : withNumberIds(body))
      next()
    })
  },
}
