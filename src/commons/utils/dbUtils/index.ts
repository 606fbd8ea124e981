import MD5 from 'crypto-js/md5'
import type { SqlValue } from 'sql.js'
import { rootVm } from '../../root'
import { storage } from '../../storage'
import { saveNativeCache } from '../../session/token'
import { openDatabase, type OfflineDatabase, type ResultSet } from './database'

const names = { offcs: 'offcs', offks: 'offks' } as const
export const tables = () => names

const tableStatements = [
  `create table if not exists ${names.offcs} (id unique, courseId, resourceId, userId, lessonLocation, resourceTotalTime, studyTime integer, createTime integer)`,
  `create table if not exists ${names.offks} (id unique, resourceId, userId, lessonLocation, resourceTotalTime, studyTime)`,
]

const open = new Map<string, OfflineDatabase>()

/** A member who is renamed keeps the database of their first name. */
function databaseName(id: string, name: string) {
  const key = `offline_database_${id}`
  const known = storage.get(key)
  if (known) return known
  const digest = MD5(id + name).toString()
  storage.set(key, digest)
  saveNativeCache()
  return digest
}

/** The offline study records of the signed-in member; nothing while there is none. */
export function getDBSource(): OfflineDatabase | undefined {
  const { id, name, fullName } = rootVm.global.currentUser ?? {}
  const userName = name || fullName
  if (!id || !userName) return
  const databaseId = databaseName(id, userName)
  if (!open.has(databaseId)) open.set(databaseId, openDatabase(databaseId, tableStatements))
  return open.get(databaseId)
}

type OnResult = (database: OfflineDatabase, result: ResultSet) => void
type OnError = (database: OfflineDatabase, error: Error) => void

/** Runs one statement with its positional arguments, in a transaction of its own. */
export function executeSql(statement: string, values: SqlValue[] = [], done?: OnResult, failed?: OnError) {
  const database = getDBSource()
  if (!database) return console.info('err: no member is signed in')
  database.execute(statement, values).then(
    result => done?.(database, result),
    (error: Error) => {
      console.info('err:', error)
      failed?.(database, error)
    },
  )
}

/** The tables are there once a database is open; asking again changes nothing. Only for callers from outside. */
export const createTables = () => tableStatements.forEach(statement => executeSql(statement))
