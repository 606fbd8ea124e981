/*
 * Builds the options object of a rich-text editor from three functions of the component that holds
 * it. Uploads and pasted pictures go back to that component, texts come from its translator, and
 * refused pictures are reported through the page's own message service. Texts are translated once,
 * at the call, except the error messages, which are translated when they are needed.
 */
import { emojis } from '../common/engineEmoji'

interface EditorHost {
  videoUpload: (clicked: unknown) => unknown
  handleImgPaste: (pasted: unknown) => unknown
  $t: (key: string, params?: Record<string, string | number>) => string
}
/** The page's own messages, where the editor's host page has them. */
declare global {
  interface Window {
    app?: { message?: { error: (options: { message: string }) => void } }
  }
}

const nothing = () => {}
const kilobyte = 1024

/** Options of the rich-text editor, for the component that holds it. */
export function richEditorOptions(host: EditorHost) {
  const { $t } = host
  // Without a message service on the page the text is dropped silently.
  const tell = (message: string) => window.app?.message?.error({ message })
  // Shared by video and sound, which differ only in the dialog title. The limit is in bytes, and
  // the tip repeats its 300M as text, so change both together.
  const media = (title: string) => ({
    accept: 'video/mp4',
    extension: 'mp4',
    limit: 1,
    limitSize: 300 * kilobyte * kilobyte,
    useClear: true,
    dialogTitle: $t(title),
    tipTitle: $t('jux.198890'),
    tip: `（ ${$t('jux.198891')}300M）`,
  })
  return {
    max: 20_000,
    modules: {
      toolbar: {
        container: [
          'bold',
          'italic',
          'underline',
          'code-block',
          { list: 'ordered' },
          { list: 'bullet' },
          { align: [] },
          { size: ['9px', '10px', false, '14px', '16px', '18px', '24px', '32px'] },
          { color: [] },
          { lineheight: ['1', false, '1.5', '2', '2.5', '3'] },
          'link',
          'fullscreen',
        ],
        handlers: {
          // Looked up on the host at each click, so a function replaced later is still found.
          video: (clicked: unknown) => host.videoUpload(clicked),
          image: nothing,
          audio: nothing,
          emoji: true,
          fullscreen: true,
        },
      },
      bookmarkToolbar: false,
      bookmark: false,
      video: media('添加视频'),
      audio: media('添加音频'),
      image: {
        zIndex: 2000,
        accept: 'jpg,jpeg,png',
        limit: 100,
        limitSize: 3 * kilobyte,
        resetBtn: true,
        paste: (pasted: unknown) => host.handleImgPaste(pasted),
        // Here the size counts in kilobytes, unlike the bytes of video and sound: 3072 / 1024
        // shows as 3M. Other kinds of error give no message.
        error: (kind: string, limit: number) => {
          if (kind === 'limit') tell($t('jux.215620181152632832', { 1: limit }))
          if (kind === 'limitSize') tell(`${$t('jux.124130')}${limit / kilobyte}M`)
        },
      },
      emoji: { list: emojis },
      fullscreen: true,
    },
  }
}
