import { nextTick, onActivated, onBeforeUnmount, onMounted, ref, type Ref } from 'vue'

const gap = 12

/**
 * The list moves along with a growing answer until its question has reached the top: one reads from the beginning. Who goes
 * to the end is kept there, and who reads further up isn't disturbed.
 */
export function useChatScroll(list: Ref<HTMLElement | undefined>, content: Ref<HTMLElement | undefined>) {
  /** A start is read from its top. */
  const atEnd = ref(false)
  let isFollowing = false
  let staysAtQuestion = true
  let top = 0

  const isNearEnd = ({ scrollTop, scrollHeight, clientHeight }: HTMLElement) =>
    scrollHeight - scrollTop - clientHeight < 40

  /** Where the list stands when the last question is at its top. */
  function questionTop(element: HTMLElement): number {
    const questions = content.value?.querySelectorAll(':scope > .question')
    const last = questions?.[questions.length - 1]
    return last
      ? last.getBoundingClientRect().top - element.getBoundingClientRect().top + element.scrollTop - gap
      : Infinity
  }

  function follow() {
    const { value: element } = list
    if (!element?.clientHeight || !isFollowing) return
    element.scrollTop = staysAtQuestion ? Math.min(element.scrollHeight, questionTop(element)) : element.scrollHeight
    top = element.scrollTop
    atEnd.value = isNearEnd(element)
  }
  const growth = new ResizeObserver(follow)
  onMounted(() => {
    for (const { value } of [content, list]) if (value) growth.observe(value)
  })
  onBeforeUnmount(() => growth.disconnect())
  // A view that was put away has lost its place.
  onActivated(async () => {
    await nextTick()
    if (list.value) list.value.scrollTop = top
  })

  async function go(toQuestion: boolean) {
    isFollowing = true
    staysAtQuestion = toQuestion
    await nextTick()
    follow()
  }

  return {
    atEnd,
    onScroll() {
      const { value: element } = list
      // A list that has just been left still tells where it stands.
      if (!element?.clientHeight) return
      atEnd.value = isNearEnd(element)
      // Else it was moved from here.
      if (Math.abs(element.scrollTop - top) > 1) {
        isFollowing = atEnd.value
        staysAtQuestion = false
      }
      top = element.scrollTop
    },
    /** Scrolls to what was asked just now, or last. */
    toQuestion: () => go(true),
    toEnd: () => go(false),
  }
}
