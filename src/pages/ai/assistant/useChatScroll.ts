import { nextTick, onActivated, onBeforeUnmount, onMounted, ref, type Ref } from 'vue'

/** The list moves along with a growing answer only while one is at its end; who reads further up isn't disturbed. */
export function useChatScroll(list: Ref<HTMLElement | undefined>, content: Ref<HTMLElement | undefined>) {
  /** A start is read from its top. */
  const atEnd = ref(false)
  let top = 0

  const follow = () => { if (atEnd.value && list.value) list.value.scrollTop = list.value.scrollHeight }
  const growth = new ResizeObserver(follow)
  onMounted(() => { for (const { value } of [content, list]) if (value) growth.observe(value) })
  onBeforeUnmount(() => growth.disconnect())
  // A view that was put away has lost its place.
  onActivated(async () => {
    await nextTick()
    if (list.value) list.value.scrollTop = top
  })

  return {
    atEnd,
    onScroll() {
      // A list that has just been left still tells where it stands.
      if (!list.value) return
      const { scrollTop, scrollHeight, clientHeight } = list.value
      if (!clientHeight) return
      // The answer may have grown since the list was moved; only who scrolls up has left the end.
      atEnd.value = scrollHeight - scrollTop - clientHeight < 40 || (atEnd.value && scrollTop >= top)
      top = scrollTop
    },
    async scrollToBottom() {
      atEnd.value = true
      await nextTick()
      follow()
    },
  }
}
