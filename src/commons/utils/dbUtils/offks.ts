/*
 * Reads, adds, changes and deletes the rows of one table in the offline database. Apart from the
 * statement that empties the table, rows are matched by id and userId together. Results come back
 * through callbacks, and an insert is sent only from the callback of a select that found no row.
 */
import type { SqlValue } from 'sql.js'
import { executeSql, tables } from '.'
import type { OfflineDatabase, ResultSet } from './database'

/** Where a file of the knowledge base was left, and how long it was used without a network. */
export interface OffksRow {
  id: string
  resourceId?: string
  lessonLocation?: string | number
  resourceTotalTime?: string | number
  /** In seconds. */
  studyTime?: string | number
}

type OnRows = (database: OfflineDatabase, result: ResultSet) => void
type OnError = (database: OfflineDatabase, error: Error) => void

const { offks } = tables()
/**
 * Missing, empty and 0 become the text "0"; 12 stays a number.
 */
const text = (value?: string | number): SqlValue => value || '0'

export const selectOffksInfo = ({ id }: Pick<OffksRow, 'id'>, userId: string, ok: OnRows, fail?: OnError) =>
  executeSql(`select * from ${offks} where id = ? and userId = ?`, [id, userId], ok, fail)

/** A row that is there already stays as it is. */
export const insertOffksInfo = ({ id, resourceId = '', lessonLocation, resourceTotalTime }: OffksRow, userId: string) =>
  selectOffksInfo({ id }, userId, (_database, { rows }) => {
    if (rows.length) return
    executeSql(
      `insert into ${offks} (id, resourceId, userId, lessonLocation, resourceTotalTime, studyTime) values (?, ?, ?, ?, ?, ?)`,
      [id, resourceId, userId, text(lessonLocation), text(resourceTotalTime), '0'],
    )
  })

/**
 * Writes all three values at once: one that is left out becomes "0" instead of keeping what the
 * row held. Without a matching row nothing is added.
 */
export const updateOffksInfo = ({ id, lessonLocation, resourceTotalTime, studyTime }: OffksRow, userId: string) =>
  executeSql(
    `update ${offks} set lessonLocation = ?, resourceTotalTime = ?, studyTime = ? where id = ? and userId = ?`,
    [text(lessonLocation), text(resourceTotalTime), text(studyTime), id, userId],
  )

export const deleteOffksInfo = ({ id }: Pick<OffksRow, 'id'>, userId: string) =>
  executeSql(`delete from ${offks} where id = ? and userId = ?`, [id, userId])

/** Only for callers from outside. */
export const deleteOffksAll = () => executeSql(`delete from ${offks}`)
