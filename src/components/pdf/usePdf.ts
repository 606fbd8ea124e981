import { markRaw, onBeforeUnmount, ref, shallowRef, watch } from 'vue'
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { store } from '@/store'
import { openPdf } from './openPdf'

export interface PdfProps {
  pdfurl?: string
  /** Callers hand it on. A document without an address lies as base64 text in the store. */
  encryption?: number | string
  /** Page to start with. */
  position?: number | string
  watermarkOpen?: boolean
}

/** The document of a view: loaded anew when its address changes, closed with the view. */
export function usePdf(props: PdfProps) {
  const pdfDoc = shallowRef<PDFDocumentProxy>()
  const status = ref<'' | 'loading' | 'loadError'>('loading')
  /** The file came, but is no readable PDF. */
  const broken = ref(false)
  let opened: ReturnType<typeof openPdf> | undefined
  const inStore = () => store.state.documents.pdfBase64Str
  let content = ''

  function close() {
    opened?.close()
    opened = pdfDoc.value = undefined
  }

  async function load() {
    close()
    const url = props.pdfurl ?? ''
    const base64 = (content = url ? '' : inStore())
    // The address or the content may still be on its way.
    status.value = 'loading'
    if (!url && !base64) return
    const mine = (opened = openPdf({ url, base64 }))
    try {
      const loaded = await mine.document
      if (mine !== opened) return
      pdfDoc.value = markRaw(loaded)
      status.value = ''
    } catch (error) {
      if (mine !== opened) return
      console.warn('PDF:', error)
      broken.value = ['InvalidPDFException', 'PasswordException'].includes((error as Error).name)
      status.value = 'loadError'
    }
  }
  watch(() => props.pdfurl || inStore(), load, { immediate: true })

  onBeforeUnmount(() => {
    close()
    // What the next view shows may lie there already.
    if (content && content === inStore()) store.commit('SET_PDFBASE64_STR', '')
  })

  /** The wanted page, held within the document. */
  const pageWithin = (page: unknown) =>
    Math.min(Math.max(Math.trunc(Number(page)) || 1, 1), pdfDoc.value?.numPages ?? 1)

  return { pdfDoc, status, broken, load, pageWithin }
}
