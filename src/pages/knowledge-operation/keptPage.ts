import { defineComponent, h, type Component } from 'vue'
import { useVisit } from '@/composables/useVisit'

/** A page that stays as it was left while something is open that it led to. What its address says are its props. */
export const keptPage = (name: string, page: Component) => defineComponent({
  name,
  setup() {
    const visit = useVisit()
    return () => h(page, { key: visit.value.number, ...visit.value.query, ...visit.value.params })
  },
})
