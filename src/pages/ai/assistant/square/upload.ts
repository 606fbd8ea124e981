/*
 * Checks documents and sends them to one assistant, at most five at a time. A new file becomes an
 * entry on the screen and a job in the queue; a job first uploads the file, then attaches the
 * result. Entries that succeed leave the list, failed ones stay with their reason.
 */
import { reactive } from 'vue'
import { fileUpload } from '@/apis/assistant'
import { uploadFileByForm } from '@/apis/upload'
import { failureText } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'

export interface UploadEntry {
  key: number
  name: string
  size: number
  /**
   * Goes from add, while it waits in the queue, to loading, then to success or error.
   */
  fileStatus: 'add' | 'loading' | 'success' | 'error'
  progress: number
  problem?: string
}

export const accepted = ['doc', 'docx', 'pdf']
const mostBytes = 20 * 1024 * 1024
export const mostFiles = 200
const atOnce = 5

/** Why a file can't be taken, by its name; nothing when it can. */
export function refusalOf({ name, size }: Pick<File, 'name' | 'size'>, count: number): string | undefined {
  // The first reason that applies is given. Exactly 20 MB still passes, and a count of 200 is
  // refused.
  const reason = !accepted.includes((name.split('.').pop() ?? '').toLowerCase())
    ? 'kind'
    : size > mostBytes
      ? 'size'
      : count >= mostFiles
        ? 'full'
        : undefined
  return reason && $t(`assistantStrings.files.${reason}`, { name })
}

/**
 * Shared by all upload lists, so a key is unique across assistants too.
 */
let keys = 0

/** Uploads documents into the knowledge of one assistant, wherever the person goes meanwhile. Each is attached once, when it has arrived. */
export function createUploads(assistantId: string, attached: () => void) {
  const entries = reactive<UploadEntry[]>([])
  const waiting: (() => Promise<void>)[] = []
  let running = 0

  async function run() {
    // With five running the job stays in the queue; the end of another one starts it.
    const next = running < atOnce ? waiting.shift() : undefined
    if (!next) return
    running++
    // send turns its failures into a state of the entry, so the place is given back after a
    // failure too.
    await next()
    running--
    void run()
  }

  async function send(entry: UploadEntry, file: File) {
    entry.fileStatus = 'loading'
    try {
      const { body } = await uploadFileByForm(file, undefined, ({ loaded, total }) => {
        entry.progress = total ? Math.round((loaded / total) * 100) : 0
      })
      // An empty answer to the attaching counts as a failure, though the file itself has arrived.
      if (
        !(await fileUpload({ id: assistantId, attachmentJson: JSON.stringify(Array.isArray(body) ? body[0] : body) }))
      )
        throw new Error('not attached')
      entry.fileStatus = 'success'
      entries.splice(entries.indexOf(entry), 1)
      attached()
    } catch (failure) {
      entry.fileStatus = 'error'
      entry.problem = failureText(failure, $t('jux.105224'))
    }
  }

  function add(file: File) {
    entries.unshift({ key: ++keys, name: file.name, size: file.size, fileStatus: 'add', progress: 0 })
    // Read back from the reactive list: changes to the plain object wouldn't reach the screen.
    const [entry] = entries
    waiting.push(() => send(entry, file))
    void run()
  }

  return {
    entries,
    add,
    drop: (entry: UploadEntry) => {
      entries.splice(entries.indexOf(entry), 1)
    },
  }
}
