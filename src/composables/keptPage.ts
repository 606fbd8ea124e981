import { defineComponent, h, type Component } from 'vue'
import { namedFields } from '@/commons/screen/namedFields'
import { useVisit } from '@/composables/useVisit'

/** A page that stays as it was left while something is open that it led to. What it names of its address are its props. */
export const keptPage = (name: string, page: Component) =>
  defineComponent({
    name,
    setup() {
      const visit = useVisit()
      return () =>
        h(page, { key: visit.value.number, ...namedFields(page, { ...visit.value.query, ...visit.value.params }) })
    },
  })
