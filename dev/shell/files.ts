/*
 * Keeps the simulated phone's files in IndexedDB, keyed by their decoded path, and hands them out
 * through callback-style entries and a download transfer. Folders aren't stored: one exists as
 * long as some key begins with its path and a slash. A download writes under the path that
 * `resolve` later looks up, so both must decode their address in the same way.
 */
import { later, record, shell } from './host'
import { onNetwork } from './network'

declare module './host' {
  interface Shell {
    /** The bytes of a file of the phone, or nothing. */
    readFile(path: string): Promise<Blob | undefined>
  }
}

/** The phone's files outlive a reload, as they do in the real shells. */
const disk = new Promise<IDBDatabase>((resolve, reject) => {
  const opening = indexedDB.open('phone', 1)
  opening.onupgradeneeded = () => {
    // The store has no key path, so `write` names the key itself, and a second write to a path
    // replaces the first.
    opening.result.createObjectStore('files')
  }
  opening.onsuccess = () => resolve(opening.result)
  opening.onerror = () => reject(opening.error)
})

/**
 * Settles with the whole transaction, not with the request, so after an awaited write the next
 * read finds the new content. `task` must make its request at once, because an idle transaction
 * completes by itself.
 */
async function onDisk<T>(mode: IDBTransactionMode, task: (files: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const transaction = (await disk).transaction('files', mode)
  const request = task(transaction.objectStore('files'))
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result)
    transaction.onabort = () => reject(transaction.error)
  })
}

const read = (path: string) => onDisk<Blob | undefined>('readonly', files => files.get(path))
const write = (path: string, content: Blob) => onDisk('readwrite', files => files.put(content, path))
const remove = (path: string) => onDisk('readwrite', files => files.delete(path))
const allPaths = () => onDisk('readonly', files => files.getAllKeys()) as Promise<string[]>

shell.readFile = read

const notFound = { code: 1 }

const types: Record<string, string | undefined> = {
  pdf: 'application/pdf',
  mp4: 'video/mp4',
  mp3: 'audio/mpeg',
  epub: 'application/epub+zip',
  html: 'text/html',
}
/** Viewers go by the type that the file's name tells. */
const addressOf = (path: string, content: Blob) =>
  URL.createObjectURL(content.slice(0, content.size, types[path.slice(path.lastIndexOf('.') + 1)] ?? ''))

/**
 * Asked anew at each use, because `setUserAgent` replaces the value only after this module has
 * loaded.
 */
const isIos = () => /iphone/i.test(navigator.userAgent)

/** Android's files tell their address themselves; on iOS the entry does. `content`: of a file. */
const entryOf = (path: string, content?: Blob): ShellEntry => ({
  isFile: Boolean(content),
  file: (found, failed) => {
    // Reads the disk again, so an entry made before a download still tells the size that the file
    // has now.
    void read(path).then(latest =>
      latest
        ? found({ size: latest.size, ...(!isIos() && { localURL: addressOf(path, latest) }) })
        : failed?.(notFound),
    )
  },
  remove: (done, failed) => {
    remove(path).then(done, failed)
  },
  // Lists the files at any depth below the path in one flat answer: for `a`, the key `a/b/c.mp4`
  // comes as a file, and `a/b` doesn't come at all.
  createReader: () => ({
    readEntries: (found, failed) => {
      allPaths().then(
        async paths =>
          found(
            await Promise.all(
              paths.filter(other => other.startsWith(`${path}/`)).map(async other => entryOf(other, await read(other))),
            ),
          ),
        failed,
      )
    },
  }),
  toURL: () => (content ? addressOf(path, content) : encodeURI(path)),
})

export const files: NativeShell['files'] = {
  externalStorageDirectory: 'file:///storage/emulated/0/Android/data/learning/files/',
  documentsDirectory: 'file:///var/mobile/Containers/Data/Application/learning/Documents/',
  async resolve(url, found, failed) {
    const path = decodeURI(url)
    const paths = await allPaths()
    // The exact path goes first; a mere prefix of other paths makes a folder entry, which has no
    // content.
    if (paths.includes(path)) found(entryOf(path, await read(path)))
    else if (paths.some(other => other.startsWith(`${path}/`))) found(entryOf(path))
    else failed(notFound)
  },
}

const writeEvery = 256 * 1024

function readSource(text: string): { source: string; startPos: number } {
  try {
    // A bare address isn't valid JSON, so the parser throws and the text itself is taken as the
    // source, from byte 0.
    return JSON.parse(text)
  } catch {
    return { source: text, startPos: 0 }
  }
}

export function createTransfer(): ShellTransfer {
  // Both `abort` and a lost network end the request through this. It can't be reset, so a new
  // attempt after either needs a new transfer.
  const line = new AbortController()
  // Tells the two apart afterwards: code 4 for the page's own abort, 3 for any other failure.
  let aborted = false

  const transfer: ShellTransfer = {
    abort() {
      aborted = true
      line.abort()
    },
    download(text, target, done, failed, _trustAllHosts, { headers }) {
      const { source, startPos } = readSource(text)
      const path = decodeURI(target)
      record('FileTransfer', 'download', { source, target: path, headers })
      const stopWatching = onNetwork(type => {
        if (type === 'none') line.abort()
      })

      const run = async () => {
        const answer = await fetch(source, { headers, signal: line.signal })
        if (!answer.ok) throw new Error(`status ${answer.status}`)
        // Only status 206 continues the old file; any other good answer brings it from the start.
        // With `startPos` 1000 and 1500 bytes on disk, the first 1000 stay and the rest is cut,
        // since it comes again.
        const before = startPos && answer.status === 206 ? (await read(path))?.slice(0, startPos) : undefined
        const parts: BlobPart[] = before ? [before] : []
        let loaded = before?.size ?? 0
        let written = loaded
        // On a 206 the header counts only the remainder: 1000 kept and 500 to come make 1500.
        const total = loaded + Number(answer.headers.get('Content-Length'))
        const save = () => {
          written = loaded
          // Each save stores all the parts again under the same key, hence the 256 KiB between
          // saves.
          return write(path, new Blob(parts))
        }
        const reader = answer.body!.getReader()
        try {
          for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
            parts.push(piece.value)
            loaded += piece.value.length
            if (loaded - written >= writeEvery) await save()
            transfer.onprogress?.({ lengthComputable: total > 0, loaded })
          }
        } finally {
          // Runs after a break too, so the pieces that did arrive stay on disk for a later resume.
          await save()
        }
        return entryOf(path, await read(path))
      }
      // The watcher goes on success and on failure alike. The callbacks run in a later task, so an
      // error thrown in `done` doesn't lead to `failed`.
      run()
        .finally(stopWatching)
        .then(
          entry => later(() => done(entry)),
          () => later(() => failed({ code: aborted ? 4 : 3, source, target })),
        )
    },
  }
  return transfer
}
