/*
 * Sorts attachments by kind and opens them: archives end in a toast, a document with an address
 * goes to a web page, and the rest are looked up as a stored file that lands in `file`. The
 * counter `latest` is shared by all calls; goKnowledge and close raise it, so an answer that
 * belongs to an older number is dropped.
 */
import { shallowRef } from 'vue'
import type { Attachment } from '@/apis/homework'
import { openWebPage } from '@/commons/files/openWebPage'
import { rootVm } from '@/commons/root'
import { endLoader, showLoader } from '@/commons/screen/behindLoader'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { findStoredFile } from '@/components/FileView/findStoredFile'
import type { StoredFile } from '@/components/FileView/fileKinds'
import { store } from '@/store'

export const contentTypes = { rar: -1, archive: 0, document: 1, book: 5 } as const

export const nameOf = ({ name, fileName }: Attachment) => name || fileName || ''

/** The last extension tells archives from "library.pdf". */
export function typeOf(attachment: Attachment) {
  const extension = nameOf(attachment).split('.').pop()?.toLowerCase()
  // The extension wins over a given contentType for rar only. A zip counts as an archive just
  // where contentType is null or undefined; a contentType of 0 is kept by `??`.
  if (extension === 'rar') return contentTypes.rar
  return attachment.contentType ?? (extension === 'zip' ? contentTypes.archive : undefined)
}

/** Opens attachments: `file` is the one on show. */
export function useAttachments(isOutside: () => boolean) {
  const file = shallowRef<StoredFile>()
  let latest = 0

  async function openRes(attachment: Attachment) {
    if (typeOf(attachment) === contentTypes.book) {
      if (isOutside()) return toast($t('commonsStrings.resourcesWechatTip'))
      if (rootVm.isWechat) return toast($t('commonsStrings.commonsEpubTips'))
    }
    // Reads the counter without raising it. goKnowledge compares its own number after this call
    // fails, so a raise here would silence its error toast.
    const own = latest
    const found = await findStoredFile({ attachmentId: attachment.attachmentId, name: nameOf(attachment) })
    if (own === latest) file.value = found
  }

  async function goKnowledge(attachment: Attachment) {
    const type = typeOf(attachment)
    if (type === contentTypes.rar) return toast($t('componentsStrings.noRar'))
    if (type === contentTypes.archive) return toast($t('homeStrings.homeWorkTips5'))
    const own = ++latest
    const hideLoader = showLoader()
    try {
      const { url } =
        type === contentTypes.document
          ? await store.dispatch('getDownEncodeAuthAction', { id: attachment.attachmentId })
          : {}
      if (own !== latest) return
      if (url) openWebPage(url, nameOf(attachment))
      else await openRes(attachment)
    } catch {
      // The `await` on openRes above brings its failures here too; a request that was overtaken or
      // closed fails without a toast.
      if (own === latest) toast($t('componentsStrings.loadError'))
    } finally {
      hideLoader()
    }
  }

  /** Also drops what is still on its way. */
  function close() {
    latest++
    endLoader()
    file.value = undefined
  }

  return { file, goKnowledge, openRes, close }
}
