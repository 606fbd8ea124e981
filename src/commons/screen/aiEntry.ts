import { reactive } from 'vue'

/** The floating entry of the AI assistant. */
export const aiEntry = reactive({ shown: false })
export const showAiEnter = (shown: boolean) => {
  aiEntry.shown = shown
}
