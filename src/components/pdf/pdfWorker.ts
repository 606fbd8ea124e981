import 'pdfjs-dist/legacy/build/pdf.worker.min.mjs'

/** A document that is closed before it could be read: the renderer stops its remaining steps with this error, which it doesn't catch. */
const isClosing = ({ reason }: PromiseRejectionEvent) =>
  (reason as Error | undefined)?.message === 'Worker was terminated'
self.addEventListener('unhandledrejection', event => {
  if (isClosing(event)) event.preventDefault()
})
