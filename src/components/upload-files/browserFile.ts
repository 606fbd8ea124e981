/*
 * Lets the user of a browser choose one file, uploads it and hands the first record of the answer
 * to `receive`. Inside a shell, or in the picker's debug mode, it returns at once and leaves the
 * tap alone.
 */
import '@/locales/photos'
import { uploadFileByForm } from '@/apis/upload'
import { config } from '@/commons/config'
import { behindLoader } from '@/commons/screen/behindLoader'
import type { StillHere } from '@/commons/screen/stillHere'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import type { UploadRecord } from '@/store/modules/knowledge'

/** For a tap on what opens the shell's picker: a browser has none, and offers its own files. */
export function pickInBrowser(
  tap: Event,
  hereNow: () => StillHere,
  receive: (record: UploadRecord & { id?: string }) => unknown,
) {
  if (!isBrowser || config.pickerDebugMode) return
  tap.stopPropagation()
  const input = Object.assign(document.createElement('input'), { type: 'file' })
  input.onchange = async () => {
    const [file] = input.files ?? []
    // Taken before the upload, so that `here()` can tell afterwards whether the record is still
    // wanted; if not, it is dropped.
    const here = hereNow()
    const answer =
      file && (await behindLoader(() => uploadFileByForm(file), $t('componentsStrings.componentsUploadError')))
    // The body may be one record or a list: `concat` makes a list of either.
    const record = answer && ([] as UploadRecord[]).concat(answer.body)[0]
    if (record && here()) receive({ ...record, filename: record.filename ?? file.name })
  }
  input.click()
}
