import type { PDFDocumentProxy } from 'pdfjs-dist'
import PdfWorker from './pdfWorker?worker'

/** Where the renderer finds character maps and fonts that documents don't bring along. */
const data = new URL(import.meta.env.DEV ? 'node_modules/pdfjs-dist/' : 'static/pdf/', document.baseURI).href

/** On a slow phone the renderer takes longer than most documents: callers start it as soon as they know that one will show. */
export const loadRenderer = () => import('pdfjs-dist/legacy/build/pdf.mjs')

export interface PdfSource {
  url: string
  base64?: string
}

const bytesOf = (base64: string) => Uint8Array.from(atob(base64), character => character.charCodeAt(0))

/** Opens a document: `close` ends its loading and frees what it holds. */
export function openPdf({ url, base64 }: PdfSource) {
  let closed = false
  let free = () => {}

  async function open(): Promise<PDFDocumentProxy> {
    // Loads beside the renderer.
    const port = new PdfWorker()
    free = () => port.terminate()
    const { getDocument, PDFWorker } = await loadRenderer()
    if (closed) throw new Error('closed')
    const worker = new PDFWorker({ port } as never)
    const task = getDocument({
      ...(url ? { url } : { data: bytesOf(base64 ?? '') }),
      worker,
      cMapUrl: `${data}cmaps/`,
      standardFontDataUrl: `${data}standard_fonts/`,
      isEvalSupported: false,
    })
    free = () =>
      void task
        .destroy()
        .catch(() => {})
        .then(() => {
          worker.destroy()
          port.terminate()
        })
    return task.promise
  }

  return {
    document: open(),
    close() {
      closed = true
      free()
    },
  }
}
