import { defineComponent } from 'vue'

/** Draws its content for itself: what changes in it, at each step of a finger maybe, doesn't draw the rows beside it anew. */
export const Apart = defineComponent({
  name: 'Apart',
  setup: (_props, { slots }) => () => slots.default?.(),
})
