/*
 * Runs SQL statements on databases that are kept as whole files in IndexedDB. openDatabase only
 * binds a name and its first statements; each execute then loads the engine, connects, reads the
 * file, runs the statement in memory and writes the file back. Connecting and each transaction
 * have a time limit, so a caller gets an error instead of waiting forever on a silent store.
 */
import type { Database, SqlValue } from 'sql.js'
import { loadEngine } from './engine'

export interface ResultSet {
  rows: Record<string, SqlValue>[]
  rowsAffected: number
}

const storeName = 'databases'

/** Some web views never answer. What comes later than that has nobody who waits. */
const patience = 3000
const noAnswer = () => new Error('The offline database gives no answer.')

const connect = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    let isLate = false
    const giveUp = () => {
      isLate = true
      reject(noAnswer())
    }
    const timer = setTimeout(giveUp, patience)
    const opening = indexedDB.open('offline-study', 1)
    opening.onupgradeneeded = () => {
      opening.result.createObjectStore(storeName)
    }
    opening.onsuccess = () => {
      clearTimeout(timer)
      // The caller has been rejected already, so nobody else would close this connection, and an
      // open one can block a later upgrade.
      if (isLate) opening.result.close()
      else resolve(opening.result)
    }
    opening.onerror = () => {
      clearTimeout(timer)
      reject(opening.error)
    }
    opening.onblocked = giveUp
  })

/** Ends a transaction that hangs; then it has changed nothing. */
function limit(transaction: IDBTransaction) {
  const timer = setTimeout(() => transaction.abort(), patience)
  // The timer must go with the transaction: calling abort on a finished one throws.
  for (const end of ['complete', 'abort']) transaction.addEventListener(end, () => clearTimeout(timer))
  return transaction
}

function run(database: Database, statement: string, values: SqlValue[]): ResultSet {
  const prepared = database.prepare(statement, values)
  const rows: ResultSet['rows'] = []
  try {
    while (prepared.step()) rows.push(prepared.getAsObject())
  } finally {
    // A statement holds memory of the engine until it is freed, also when a step throws.
    prepared.free()
  }
  return { rows, rowsAffected: database.getRowsModified() }
}

/**
 * A database lies as one small file in the web view's key-value store. Each statement reads and writes it within one
 * transaction of that store: what another page has written meanwhile stays, and a failure changes nothing.
 */
async function transact(
  name: string,
  firstStatements: string[],
  statement: string,
  values: SqlValue[],
): Promise<ResultSet> {
  // Engine and connection come before the transaction, since an IndexedDB transaction doesn't stay
  // open across waits for other work.
  const engine = await loadEngine()
  const connection = await connect()
  try {
    return await new Promise((resolve, reject) => {
      const transaction = limit(connection.transaction(storeName, 'readwrite'))
      const files = transaction.objectStore(storeName)
      let result: ResultSet
      let failure: unknown
      // Resolves on completion and not when the statement has run, so a result means that the file
      // was stored.
      transaction.oncomplete = () => resolve(result)
      transaction.onabort = () => reject(failure ?? transaction.error ?? noAnswer())
      const reading = files.get(name)
      reading.onsuccess = () => {
        const database = new engine.Database(reading.result as Uint8Array | undefined)
        try {
          // These run before every statement, so they must bear repetition, as "create table if
          // not exists" does.
          firstStatements.forEach(first => database.run(first))
          result = run(database, statement, values)
          if (!/^\s*select\b/i.test(statement)) files.put(database.export(), name)
        } catch (error) {
          // Kept before the abort, so that onabort rejects with the SQL error.
          failure = error
          transaction.abort()
        } finally {
          database.close()
        }
      }
    })
  } finally {
    connection.close()
  }
}

/** Whether anything was ever written. */
async function isKept(name: string): Promise<boolean> {
  const connection = await connect()
  try {
    return await new Promise((resolve, reject) => {
      const transaction = limit(connection.transaction(storeName))
      transaction.onabort = () => reject(transaction.error ?? noAnswer())
      const counting = transaction.objectStore(storeName).count(name)
      // A select stores no file, so reading alone leaves this false.
      counting.onsuccess = () => resolve(counting.result > 0)
      counting.onerror = () => reject(counting.error)
    })
  } finally {
    connection.close()
  }
}

export const openDatabase = (name: string, firstStatements: string[]) => ({
  name,
  isKept: () => isKept(name),
  execute: (statement: string, values: SqlValue[] = []) => transact(name, firstStatements, statement, values),
})

export type OfflineDatabase = ReturnType<typeof openDatabase>
