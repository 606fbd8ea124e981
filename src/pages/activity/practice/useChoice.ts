import { ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import type { PracticeQuestion } from '@/apis/practice'

/** What every option view is handed. `isFromList`: answering is allowed. */
export interface OptionViewProps {
  question: PracticeQuestion
  index: number
  isFromList: boolean
}

/** The choice of an option view: it lives with the view, starts with the answer under review, and ends with the question. */
export function useChoice(props: OptionViewProps) {
  const { answer } = props.question
  const chosen = ref<string[]>(useRoute().params.type !== '1' && answer ? answer.split(',') : [])
  watch(
    () => props.question,
    () => {
      chosen.value = []
    },
  )
  return chosen
}
