import { defineComponent, h, resolveComponent } from 'vue'
import { expertMyContent, expertMyDiscuss, expertWaitDiscuss } from '@/apis/ask-bar'
import { useVisit } from '@/composables/useVisit'
import CentreEntries from './CentreEntries.vue'

type Kind = Omit<InstanceType<typeof CentreEntries>['$props'], 'expertId' | 'range'>

/** The pages have their title, expert and period from the address. Each is kept as a view of its own. */
const page = (name: string, kind: Kind) =>
  defineComponent({
    name,
    setup() {
      const visit = useVisit()
      return () => {
        const {
          number,
          params: { id, range },
          query,
        } = visit.value
        return h(resolveComponent('viewkit'), { title: query.name ?? '' }, () =>
          h(CentreEntries, { ...kind, key: number, expertId: id, range }),
        )
      }
    },
  })

/** What an expert has written. */
export const MyContent = page('MyContent', { load: expertMyContent, missing: 'myAsk.noContent' })
/** Where an expert has had their say. */
export const ExpertDiscuss = page('ExpertDiscuss', {
  load: expertMyDiscuss,
  missing: 'myAsk.noDiscuss',
  form: 'my-discuss',
})
/** What an expert could answer. */
export const WaitDiscuss = page('WaitDiscuss', {
  load: expertWaitDiscuss,
  missing: 'centre.noWaiting',
  form: 'wait-discuss',
})
