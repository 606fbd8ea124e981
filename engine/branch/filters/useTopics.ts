import { ref } from 'vue'
import { topicSelectFrontApi, topicTypeFrontApi } from '../../common/systemApi'
import type { Choice } from '../activity/activities'

/** The chosen topic type and topic; several topics stand in one id, joined by commas. */
export interface Label {
  type?: Choice
  topic?: Choice
}

/** Topic types of a branch, and the topics of one of them. */
export function useTopics(homeConfigId: string) {
  const types = ref<Choice[]>([])
  const topics = ref<Choice[]>([])
  const status = ref<'' | 'loading' | 'ready' | 'loadError'>('')
  let latest = 0

  async function load(topicTypeId = '') {
    const run = ++latest
    status.value = 'loading'
    try {
      const [foundTypes, foundTopics] = await Promise.all([
        types.value.length ? types.value : topicTypeFrontApi({ homeConfigId }),
        topicSelectFrontApi({ homeConfigId, topicTypeId }),
      ])
      if (run !== latest) return
      types.value = foundTypes ?? []
      topics.value = foundTopics ?? []
      status.value = 'ready'
    } catch {
      if (run === latest) status.value = 'loadError'
    }
  }
  return { types, topics, status, load }
}
