import Quill from 'quill'
import 'quill/dist/quill.core.css'

/** The editor writes every blank as a non-breaking one, and long texts would never wrap. */
const withPlainBlanks = (html: string) => html.replace(/(&nbsp;)+/g, run => (run.length === 6 ? ' ' : run))

export interface EditorContent { text: string, html: string }

export function createEditor(element: HTMLElement, { readOnly, onChange }: { readOnly: boolean, onChange: (content: EditorContent) => void }) {
  const editor = new Quill(element, { readOnly })

  function content(): EditorContent {
    const text = editor.getText()
    const isEmpty = editor.getLength() <= 1
    return { text, html: isEmpty ? '' : withPlainBlanks(editor.getSemanticHTML()) }
  }

  editor.on('text-change', () => onChange(content()))

  return {
    content,
    setHtml(html: string) { editor.setContents(editor.clipboard.convert({ html }), 'silent') },
    setReadOnly: (value: boolean) => editor.enable(!value),
    insertEmbed(kind: string, value: unknown) {
      const at = editor.getSelection(true).index
      editor.insertEmbed(at, kind, value, 'user')
      editor.setSelection(at + 1, 0, 'silent')
    },
  }
}
