import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { isOutage } from '@/commons/network/http'
import { toastError } from '@/commons/screen/toast'
import { rootVm } from '@/commons/root'
import type { Place, Size } from '@/composables/charts/arrange'
import { store } from '@/store'
import { contentNode, nodeKinds, type Drill, type MapNode } from '@/store/modules/knowledgeMap'
import { getImgData } from './avatar'
import { drawGraph, placeNodes } from './drawing'
import { addChildren, choose, isOpen, startGraph, type MapGraph } from './graph'

const pageParams = { page: 1, pageSize: 7 }

/** What a node holds, by its kind. */
function drillOf({ disType }: MapNode): ((drill: Drill) => Promise<MapNode[] | void>) | undefined {
  switch (disType) {
    case nodeKinds.lectuer:
      return payload => store.dispatch('lecturerRelated', payload)
    case nodeKinds.content:
      return payload => store.dispatch('getMyCourseList', payload)
    case nodeKinds.tags:
      return ({ data, type }) => store.dispatch('tagsEmit', { data, type })
    case nodeKinds.subordinate:
      return payload => store.dispatch('subordinateList', payload)
    case nodeKinds.person:
      return ({ data }) => store.dispatch('subStudySituation', { data })
    case nodeKinds.course:
    case nodeKinds.subject:
      return payload => store.dispatch('courseRelated', payload)
    case nodeKinds.interested:
      return ({ data, type }) => store.dispatch('interestedContent', { data, type })
    case nodeKinds.post:
      return ({ data, type }) => store.dispatch('postRelated', { data, type })
    case nodeKinds.position:
      return ({ data, type }) => store.dispatch('positionRelated', { data, type })
    case nodeKinds.group:
      return ({ data, type }) => store.dispatch('groupRelated', { data, type })
  }
}

/** The node that was tapped last, for the panel below the map. */
export interface ActiveContent {
  node: MapNode
  /** Tells taps apart, also on the same node. */
  number: number
  /** Settles when the node's first page has come; called again it asks again. */
  load: () => Promise<void>
}

export function useMap() {
  const status = ref('loadingDetail')
  const graph = shallowRef<MapGraph>()
  const photo = ref('')
  const active = shallowRef<ActiveContent>()
  const me = rootVm.global.currentUser
  let taps = 0
  let isHere = true
  onScopeDispose(() => {
    isHere = false
  })

  async function load() {
    status.value = 'loadingDetail'
    try {
      await store.dispatch('loadKnowledgeMap')
      graph.value = startGraph(String(me?.id), store.state.knowledgeMap.initDataList)
      status.value = ''
    } catch (failure) {
      status.value = 'loadError'
      if (isHere && !isOutage(failure)) toastError(failure)
    }
  }

  /** Chooses a node: one that is closed opens with what it holds, an open one closes. */
  function changeData(name: string) {
    const node = graph.value?.nodes.find(node => node.name === name)
    const children = node && drillOf(node)
    if (!graph.value || !children) return
    const wasOpen = isOpen(graph.value, node)
    const number = ++taps
    graph.value = choose(graph.value, node)

    let asked: Promise<void> | undefined
    async function append() {
      const found = await children!({ data: node!, type: nodeKinds, pageParams })
      // Another tap, or another try, has gone on from here.
      if (number === taps && found?.length && !wasOpen && !isOpen(graph.value!, node!))
        graph.value = addChildren(graph.value!, node!, found)
    }
    const first = append()
    first.catch(() => {
      /* the panel says so */
    })
    active.value = {
      node,
      number,
      load() {
        asked = asked ? append() : first
        return asked
      },
    }
  }

  void load()
  void getImgData(me?.headPortraitPath).then(picture => {
    photo.value = picture
  })

  const size = shallowRef<Size>()
  const places = computed<Map<string, Place> | undefined>(
    before => graph.value && size.value && placeNodes(graph.value, size.value, before),
  )
  const option = computed(
    () =>
      places.value &&
      drawGraph(graph.value!, store.state.knowledgeMap.contentTypeInfo, photo.value, places.value, size.value!),
  )
  return {
    status,
    load,
    option,
    active,
    changeData,
    /** The map is laid out for what there is to draw on. */
    setSize(area: Size | undefined) {
      size.value = area
    },
    /** Opens what the member studies, unless they have chosen something themselves. */
    openContents() {
      if (!taps) changeData(contentNode)
    },
  }
}
