/*
 * Holds the state for choosing topics and applying for them. One record tells which topics the
 * expert already manages or has applied for, the groups come from the store, and a paged list asks
 * for topics by the active group and the typed name. The choice itself lives in the store, so
 * callers share it, while the list, the search text and the sending flag belong to one call.
 */
import { computed, ref } from 'vue'
import { fetchTopics, type Topic } from '@/apis/ask-bar'
import { applyForTopics, fetchGoodTopics, type GoodTopics } from '@/apis/askOwn'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { usePagedList } from '@/composables/usePagedList'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/store'
import '@/store/modules/askOwn'

/** An expert chooses topics by their groups or by name, and applies for them. The choice is the same on both pages. */
export function useTopicChoice() {
  const { ask, askOwn } = store.state
  const {
    record: own,
    status,
    load,
  } = useRecord<GoodTopics | undefined>(
    () => '',
    async () => {
      try {
        // The await keeps a rejection inside this try; a promise returned bare would bypass the
        // catch, and a 403 would count as a failure.
        return await fetchGoodTopics()
      } catch (failure) {
        // Who isn't an expert has none.
        if ((failure as { status?: number }).status === 403) return
        throw failure
      }
    },
  )
  // Ids are compared as text, so 7 and "7" are the same topic. Until the record has loaded,
  // nothing counts as taken.
  const isTaken = ({ id }: Pick<Topic, 'id'>) =>
    [...(own.value?.manageTopic ?? []), ...(own.value?.applyedTopic ?? [])].some(
      ({ topic }) => String(topic?.id) === String(id),
    )

  // Without its groups the list shows all topics.
  store.dispatch('getTopicSquareType', { status: 1, page: 1, pageSize: 20 }).catch(() => {})
  const menuTabs = computed(() => [
    $t('profileStrings.myExpertTages.all') as string,
    ...ask.topicSquareTypes.map(({ name }) => name),
  ])
  const active = ref(0)
  const searchText = ref('')
  // Tab 0 stands for all topics, so tab 3 asks for the group at index 2. Pages count from 1: page
  // 3 starts at (3 - 1) * 20 = 40.
  const tagList = usePagedList<Topic>(
    ({ page, pageSize }) =>
      fetchTopics({
        id: active.value ? ask.topicSquareTypes[active.value - 1].id : undefined,
        name: searchText.value.trim() || undefined,
        start: (page - 1) * pageSize,
        pageSize,
      }),
    20,
    false,
  )
  void tagList.refresh()
  function bindActive(index: number) {
    active.value = index
    void tagList.restart()
  }

  const chosen = computed(() => askOwn.selectTags)
  const isChosen = ({ id }: Pick<Topic, 'id'>) => chosen.value.some(topic => topic.id === id)
  function addTag(topic: Pick<Topic, 'id' | 'name'>) {
    if (isChosen(topic)) askOwn.selectTags = chosen.value.filter(({ id }) => id !== topic.id)
    else if (!isTaken(topic)) chosen.value.push({ id: topic.id, name: topic.name })
  }

  const sending = ref(false)
  /** Whether the application has arrived. */
  async function submit() {
    if (sending.value) return false
    if (!chosen.value.length) return void toast($t('profileStrings.myExpertTages.nothing'))
    sending.value = true
    try {
      // A rejection becomes a value here, so the reload below runs either way; one without a
      // reason still counts as a failure.
      const failure = await applyForTopics(chosen.value.map(({ id }) => id)).then(
        () => undefined,
        (reason: unknown) => reason ?? 'failed',
      )
      // Only the answer may have got lost: what the server knows of is no longer to be sent.
      await load()
      // With 4 and 7 chosen, a failed answer and only 4 in the reloaded record, 7 stays chosen and
      // the result is false.
      askOwn.selectTags = failure ? chosen.value.filter(topic => !isTaken(topic)) : []
      const hasArrived = !chosen.value.length
      if (hasArrived) toast($t('profileStrings.myExpertTages.sent'))
      else toastError(failure, 2000, $t('profileStrings.myExpertTages.failed'))
      return hasArrived
    } finally {
      sending.value = false
    }
  }
  return {
    own,
    status,
    load,
    isTaken,
    menuTabs,
    active,
    searchText,
    tagList,
    bindActive,
    chosen,
    isChosen,
    addTag,
    sending,
    submit,
  }
}

export type TopicChoice = ReturnType<typeof useTopicChoice>
