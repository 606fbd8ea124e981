/*
 * Runs SQL in an in-memory sql.js database and keeps it between launches by storing the whole
 * exported file in IndexedDB under the database's name. `execute` queues a statement behind the
 * one before it; the first one opens the database from its stored file. Whatever doesn't begin
 * with `select` is followed by an export and a write, and only then does the caller's promise
 * resolve. Queue and opened database belong to the handle that `openDatabase` returns, so one name
 * needs one handle.
 */
import type { Database, SqlValue } from 'sql.js'
import { loadEngine } from './engine'

export interface ResultSet { rows: Record<string, SqlValue>[], rowsAffected: number }

const storeName = 'databases'

const settled = <T>(request: IDBRequest<T>) => new Promise<T>((resolve, reject) => {
  request.onsuccess = () => resolve(request.result)
  request.onerror = () => reject(request.error)
})

/** The databases lie as whole files in the web view's key-value store: they are small. */
async function withFiles<T>(mode: IDBTransactionMode, task: (files: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const opening = indexedDB.open('offline-study', 1)
  opening.onupgradeneeded = () => { opening.result.createObjectStore(storeName) }
  const connection = await settled(opening)
  try {
    const transaction = connection.transaction(storeName, mode)
    // A request succeeds before its transaction commits. Waiting for both is what puts the bytes
    // in the store before a result is told; an abort rejects instead.
    const written = new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () => reject(transaction.error)
    })
    const [result] = await Promise.all([settled(task(transaction.objectStore(storeName))), written])
    return result
  } finally {
    connection.close()
  }
}

async function load(name: string) {
  // On the first launch there is no file: `undefined` makes an empty database.
  const [engine, file] = await Promise.all([loadEngine(), withFiles<Uint8Array | undefined>('readonly', files => files.get(name))])
  return new engine.Database(file)
}

function run(database: Database, statement: string, values: SqlValue[]): ResultSet {
  const prepared = database.prepare(statement, values)
  const rows: ResultSet['rows'] = []
  try {
    while (prepared.step()) rows.push(prepared.getAsObject())
  } finally {
    prepared.free()
  }
  // Read before `transact` exports, because sql.js closes and reopens the database for an export.
  return { rows, rowsAffected: database.getRowsModified() }
}

/** Statements run in the order in which they come; each is on the phone's disk before its result is told. */
export function openDatabase(name: string, firstStatements: string[]) {
  let opening: Promise<Database> | undefined
  let last: Promise<unknown> = Promise.resolve()

  const open = async () => {
    const database = await load(name)
    // These run at every opening, not just the first, so they must bear repetition, like `create
    // table if not exists`.
    firstStatements.forEach(statement => database.run(statement))
    return database
  }

  async function transact(statement: string, values: SqlValue[]) {
    // A failed opening is forgotten, so the next statement tries again.
    opening ??= open().catch(error => { opening = undefined; throw error })
    const database = await opening
    const result = run(database, statement, values)
    if (!/^\s*select\b/i.test(statement)) await withFiles('readwrite', files => files.put(database.export(), name))
    return result
  }

  return {
    name,
    execute(statement: string, values: SqlValue[] = []): Promise<ResultSet> {
      const result = last.then(() => transact(statement, values))
      // The queue swallows the error so that later statements still run; the caller gets it
      // through `result`.
      last = result.catch(() => {})
      return result
    },
  }
}

export type OfflineDatabase = ReturnType<typeof openDatabase>
