import { createVNode, nextTick, reactive, render } from 'vue'
import SocialComp from './SocialComp.vue'
import type { SheetOptions } from './SocialComp.vue'

type Sheet = Pick<InstanceType<typeof SocialComp>, 'open' | 'toggleShare'>

let options: SheetOptions | undefined
let sheet: Sheet | undefined

/** Any screen or widget may share something: one sheet lies at the root and shows what was handed over last. */
export async function openShareSheet({
  params = {},
  isForbidden = false,
  myDiscuss = false,
  waitDiscuss = false,
}: Partial<SheetOptions> = {}): Promise<Sheet> {
  const given = { params, isForbidden, myDiscuss, waitDiscuss }
  if (options && sheet) Object.assign(options, given)
  else {
    const root = document.querySelector<
      HTMLElement & { __vue_app__?: { _context: NonNullable<ReturnType<typeof createVNode>['appContext']> } }
    >('#app')!
    options = reactive(given)
    const node = createVNode(SocialComp, { options })
    // The client's own texts, store and controls.
    node.appContext = root.__vue_app__?._context ?? null
    const place = document.createElement('div')
    render(node, place)
    root.append(place)
    sheet = node.component!.exposed as Sheet
  }
  await nextTick()
  // Two taps in a row leave it open.
  sheet.open()
  return sheet
}
