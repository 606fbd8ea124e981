import { ref } from 'vue'

/** Whether the server has said that this is not for the person who asks: another try would change nothing. */
export function useRefusal() {
  const isRefused = ref(false)
  const heard = <T>(answer: Promise<T>) =>
    answer.catch((failure: { status?: number }) => {
      isRefused.value = failure?.status === 403
      throw failure
    })
  return { isRefused, heard }
}
