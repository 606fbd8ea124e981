import type { SqlValue } from 'sql.js'
import { executeSql, getDBSource, tables } from '.'
import type { OfflineDatabase, ResultSet } from './database'

/** Study of a course section that the server doesn't know yet. */
export interface OffcsRow {
  id: string
  courseId?: string
  resourceId?: string
  userId: string
  lessonLocation?: number
  resourceTotalTime?: number
  /** In seconds. */
  studyTime: number
  /** When this study began, in ms. */
  createTime: number
}

type OnRows = (database: OfflineDatabase, result: ResultSet) => void
type OnError = (database: OfflineDatabase, error: Error) => void

const { offcs } = tables()

/** Only for callers from outside. */
export const selectOffcsInfo = ({ id }: { id: string }, userId: string, done: OnRows, failed?: OnError) =>
  executeSql(`select * from ${offcs} where id = ? and userId = ?`, [id, userId], done, failed)

/** Only for callers from outside. */
export const deleteOffcsInfo = ({ id }: { id: string }, userId: string) =>
  executeSql(`delete from ${offcs} where id = ? and userId = ?`, [id, userId])

/** The first row of a result, or nothing. */
export const dbAccessAdapter = ({ rows }: ResultSet) => rows[0] as unknown as OffcsRow | undefined

const run = async (statement: string, values: SqlValue[]) =>
  (await getDBSource()?.execute(statement, values))?.rows ?? []

/** A member who never studied offline has no database: nothing is loaded to find that out. */
const hasRecords = async () => Boolean(await getDBSource()?.isKept())

export async function findOffcs(id: string, userId: string): Promise<OffcsRow | undefined> {
  if (!(await hasRecords())) return
  return dbAccessAdapter({
    rows: await run(`select * from ${offcs} where id = ? and userId = ?`, [id, userId]),
    rowsAffected: 0,
  })
}

export async function listOffcs(userId: string): Promise<OffcsRow[]> {
  if (!(await hasRecords())) return []
  return (await run(`select * from ${offcs} where userId = ? and studyTime > 0 order by createTime`, [
    userId,
  ])) as unknown as OffcsRow[]
}

/** Keeps where a section was left. Its study time takes another road, so a row that still holds some keeps it. */
export const keepOffcsPlace = ({
  id,
  courseId = '',
  resourceId = '',
  userId,
  lessonLocation = 0,
  resourceTotalTime = 0,
}: Omit<OffcsRow, 'studyTime' | 'createTime'>) =>
  run(
    `insert into ${offcs} (id, courseId, resourceId, userId, lessonLocation, resourceTotalTime, studyTime, createTime) values (?, ?, ?, ?, ?, ?, 0, 0)
  on conflict (id) do update set lessonLocation = excluded.lessonLocation, resourceTotalTime = excluded.resourceTotalTime`,
    [id, courseId, resourceId, userId, lessonLocation, resourceTotalTime],
  )

/** A deleted download needs its place no more; time that nobody has reported yet stays. */
export const forgetOffcsPlace = ({ id, userId }: Pick<OffcsRow, 'id' | 'userId'>) =>
  run(`delete from ${offcs} where id = ? and userId = ? and coalesce(studyTime, 0) <= 0`, [id, userId])

/** Only what was reported goes: study that was added meanwhile stays. */
export const removeOffcs = ({ id, userId, studyTime }: OffcsRow) =>
  run(`delete from ${offcs} where id = ? and userId = ? and studyTime <= ?`, [id, userId, studyTime])
