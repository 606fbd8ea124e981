import type { SqlJsStatic } from 'sql.js'

let engine: Promise<SqlJsStatic> | undefined

async function load() {
  const [{ default: initSqlJs }, { default: wasm }] = await Promise.all([
    import('sql.js'),
    import('sql.js/dist/sql-wasm-browser.wasm?url'),
  ])
  return initSqlJs({ locateFile: () => wasm })
}

/** Web views have no SQL database of their own any more. */
export const loadEngine = () =>
  (engine ??= load().catch(error => {
    engine = undefined
    throw error
  }))
