import { computed, ref } from 'vue'
import { storage } from '@/commons/storage'

const key = 'shareContentFontSize'
const sizes = [12, 14, 16, 18, 20, 22]
const usual = 14
const step = 20

/** How large shared texts are read on this phone. The slider has six stops. */
export function useFontSize() {
  const fontSize = ref(Number(storage.get(key)) || usual)
  const position = computed({
    get: () => Math.max(0, sizes.indexOf(fontSize.value)) * step,
    set(stop) {
      fontSize.value = sizes[Math.round(stop / step)] ?? usual
      storage.set(key, String(fontSize.value))
    },
  })
  /** Relative to the client's own text, which follows the screen. */
  return { fontSize, position, scale: computed(() => `${fontSize.value / usual}em`) }
}
