import { createApp } from 'vue'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import IframeView from './IframeView.vue'

export interface IframeOptions {
  url: string
  title?: string
  confirm?: boolean
  cancel?: boolean
  /** The view stays when the route changes. */
  keepRouter?: boolean
  /** Runs with the action's argument: true for the confirm control, false for the close one. */
  callback?: (argument?: unknown) => unknown
}

interface View extends Required<IframeOptions> {
  value: boolean
}

let view: View | undefined

function createView(): View {
  const app = createApp(IframeView)
  app.config.globalProperties.$t = $t
  const created = app.mount(document.body.appendChild(document.createElement('div'))) as unknown as View
  rootVm.$router.afterEach(() => {
    if (!created.keepRouter) created.value = false
  })
  return created
}

/** Shows a page of another site over the client. An address that would run as a script opens nothing. */
export default function cIframe({
  url,
  title = '',
  confirm = true,
  cancel = true,
  keepRouter = false,
  callback = () => {},
}: IframeOptions) {
  if (!/^(https?|file):$/.test(new URL(url, location.href).protocol)) return
  view ??= createView()
  return Object.assign(view, { url, title, confirm, cancel, keepRouter, callback, value: true })
}
