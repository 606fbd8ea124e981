/*
 * Holds the data of a map whose nodes open ring by ring, together with the lists that the panels
 * show of the chosen node. Loading commits the first ring; opening a node then asks the service,
 * puts the answer into the panel lists and, for kinds that have children, returns these as new
 * nodes to the caller. The page actions append further rows to the same lists. Two variables
 * outside the state tie this together: `shown` decides which answers may still be committed, and
 * `fetchContents` remembers how to get more rows. So a node with contents has to be opened before
 * `contentListPage` is called.
 */
import '@/locales/knowledgeMap'
import type { ActionContext } from 'vuex'
import * as service from '@/apis/knowledgeMap'
import type { ContentRow, ContentTypeInfo, GroupRow, StudySituation, SubordinateRow } from '@/apis/knowledgeMap'
import type { Page, PageRequest } from '@/commons/paging'
import { $t } from '@/commons/texts/i18n'
import { register } from '../registry'

/** Codes of what a node stands for. */
export const nodeKinds = {
  lectuer: 0,
  content: 1,
  tags: 2,
  subordinate: 3,
  person: 4,
  course: 5,
  subject: 6,
  interested: 7,
  post: 8,
  position: 9,
  group: 10,
} as const
export type NodeKinds = typeof nodeKinds

export interface MapNode {
  /** Key in the graph: kind and id, so that course 7 and subject 7 differ. */
  name: string
  showName: string
  /**
   * Empty for the first ring, whose nodes carry only a translated `showName`.
   */
  originalName: string
  /** One of the ring's six kinds, which gives the colours. */
  category: number
  disType: number
  /** Id of what the bubble stands for. */
  id?: string
  /** `name` of the node that it was opened from. */
  parentId?: string
  /** Ring, counted from 1. */
  index?: number
  /**
   * Translated text, as is `status`, not the code from the row.
   */
  required?: string
  status?: string
  relationship?: string
}

export interface KnowledgeMapState {
  initDataList: MapNode[]
  contentTypeInfo: ContentTypeInfo
  /** What the panels show of the node that was chosen last. */
  contentTypeList: ContentRow[]
  tagsTypeList: GroupRow[]
  subordinateTypeList: SubordinateRow[]
  subordinateTypeInfo: StudySituation
  /**
   * Total that the last committed answer gave; contents and subordinates share this one field.
   */
  recordCount: number
}

/** The node, the codes of the kinds, and the page for those that come in pages. */
export interface Drill {
  data: MapNode
  type: NodeKinds
  pageParams?: PageRequest
}
type Drilled = (drill: Drill) => MapNode[]
type NextPage = (next: { pageParams: PageRequest }) => number

declare module '@/commons/storeTypes' {
  interface RootState {
    knowledgeMap: KnowledgeMapState
  }
  interface Mutations {
    SET_KNOWLEDGE_MAP: Partial<KnowledgeMapState>
  }
  interface Actions {
    loadKnowledgeMap: () => void
    lecturerRelated: Drilled
    getMyCourseList: Drilled
    tagsEmit: Drilled
    subordinateList: Drilled
    subStudySituation: (drill: Pick<Drill, 'data'>) => void
    courseRelated: Drilled
    interestedContent: Drilled
    postRelated: Drilled
    positionRelated: Drilled
    groupRelated: Drilled
    contentListPage: NextPage
    subordinateListPage: NextPage
  }
}

type Context = ActionContext<KnowledgeMapState, unknown>

/**
 * The order matters: a kind's place here becomes its `category`, so "content" gets 0 and
 * "interested" 5.
 */
const firstRing = ['content', 'subordinate', 'post', 'position', 'tags', 'interested'] as const
/** The node that is open from the start. */
export const contentNode = '学习内容'

/**
 * A child takes over its parent's `category` and so keeps its colours through all further rings.
 * Kind 5 with id "12" gives the key "5:12". `more` is spread last and would win over the fields
 * before it.
 */
const childOf = (
  { category }: MapNode,
  disType: number,
  id: string,
  name: string,
  more: Partial<MapNode> = {},
): MapNode => ({ name: `${disType}:${id}`, id, showName: name, originalName: name, category, disType, ...more })

/**
 * Both texts are left out when the row doesn't say whether it is required. A missing finish status
 * counts as 0 and anything above 2 is capped, so 3 reads the text `finish.2`.
 */
const contentChild = (
  parent: MapNode,
  type: NodeKinds,
  { courseId, businessType, courseName, required, finishStatus = 0, relationship }: ContentRow,
) =>
  childOf(parent, businessType === 2 ? type.subject : type.course, courseId, courseName, {
    ...(required !== undefined && {
      required: $t(`knowledgeMapStrings.required.${required}`),
      status: $t(`knowledgeMapStrings.finish.${Math.min(2, finishStatus)}`),
    }),
    relationship,
  })

/** Rows without an id or a name are neither drawn nor listed. */
const sound = <Row>(rows: Row[] | undefined, ...needed: (keyof Row)[]) =>
  (rows ?? []).filter(row => row && needed.every(field => row[field]))
/**
 * The count stays the server's own, even where rows are dropped: 7 rows with one nameless leave 6
 * items beside an unchanged total.
 */
const soundPage = <Row, Answer extends Page<Row>>(page: Answer, ...needed: (keyof Row)[]) => ({
  ...page,
  items: sound<Row>(page.items, ...needed),
  recordCount: page.recordCount ?? 0,
})

/** The node whose lists the panels show: what comes late for another one changes nothing, and of two tries the first answer counts. */
let shown: { node?: MapNode; hasCome?: boolean } = {}
/** Asks for further contents of that node. */
let fetchContents: (page: PageRequest) => Promise<Page<ContentRow>>

/**
 * The answer is returned even if it came too late for the panels, so the caller still gets the
 * children of the node it asked about. If the request fails, `hasCome` stays unset and another try
 * for the same node can still fill the lists.
 */
async function show<T>(
  { commit }: Context,
  node: MapNode,
  asked: Promise<T>,
  list: (answer: T) => Partial<KnowledgeMapState>,
) {
  // Nodes are compared by identity, so a copy counts as another node. Opening an answered node
  // again starts afresh, while a second try before the first answer shares the same `shown`.
  if (shown.node !== node || shown.hasCome) {
    shown = { node }
    commit('SET_KNOWLEDGE_MAP', {
      contentTypeList: [],
      tagsTypeList: [],
      subordinateTypeList: [],
      subordinateTypeInfo: {},
      recordCount: 0,
    })
  }
  // Taken before the wait: a node opened meanwhile replaces `shown`, and the comparison below then
  // fails.
  const own = shown
  const answer = await asked
  if (own === shown && !own.hasCome) {
    own.hasCome = true
    commit('SET_KNOWLEDGE_MAP', list(answer))
  }
  return answer
}

const contents =
  (fetch: (data: MapNode, page: PageRequest) => Promise<service.RelatedPage>) =>
  async (context: Context, { data, type, pageParams = { page: 1, pageSize: 7 } }: Drill) => {
    const ask = async (page: PageRequest) =>
      soundPage<ContentRow, service.RelatedPage>(await fetch(data, page), 'courseId', 'courseName')
    // Set before the answer is awaited, so that further pages belong to the node opened last.
    fetchContents = ask
    const { items, lecturers } = await show(context, data, ask(pageParams), ({ items, recordCount }) => ({
      contentTypeList: items,
      recordCount,
    }))
    // Lecturers come first and use up places: 2 lecturers and 7 rows at a page size of 7 draw only
    // 5 contents, while the panel list keeps all 7.
    return [
      ...sound(lecturers, 'id', 'name').map(({ id, name }) => childOf(data, type.lectuer, id, name)),
      ...items.map(row => contentChild(data, type, row)),
    ].slice(0, pageParams.pageSize)
  }
const related = contents(({ disType, id }, page) => service.fetchRelated({ ...page, disType, id }))

const fetchTeam = async (page: PageRequest) =>
  soundPage<SubordinateRow, Page<SubordinateRow>>(await service.fetchSubordinates(page), 'memberId', 'memberName')

/**
 * Appends a page to what the panel lists. The present rows are read after the wait, so a page that
 * arrived in between isn't lost. If another node was opened meanwhile, the rows are dropped, but
 * the count is still returned.
 */
async function addPage<Row>(
  { state, commit }: Context,
  field: 'contentTypeList' | 'subordinateTypeList',
  asked: Promise<Page<Row>>,
) {
  const own = shown
  const { items, recordCount } = await asked
  if (own === shown) commit('SET_KNOWLEDGE_MAP', { [field]: [...state[field], ...items], recordCount })
  return recordCount
}

register('knowledgeMap', {
  state: (): KnowledgeMapState => ({
    initDataList: [],
    contentTypeInfo: {},
    contentTypeList: [],
    tagsTypeList: [],
    subordinateTypeList: [],
    subordinateTypeInfo: {},
    recordCount: 0,
  }),
  mutations: {
    SET_KNOWLEDGE_MAP(state: KnowledgeMapState, change: Partial<KnowledgeMapState>) {
      // Only the fields named in the change are replaced; lists are swapped whole, not merged.
      Object.assign(state, change)
    },
  },
  actions: {
    async loadKnowledgeMap({ commit }: Context) {
      // Awaited first: if the summary fails, no ring is committed either.
      const contentTypeInfo = await service.fetchSummary()
      const initDataList = firstRing.map((kind, category): MapNode => {
        const showName = $t(`knowledgeMapStrings.ring.${kind}`)
        return {
          name: kind === 'content' ? contentNode : kind,
          showName,
          originalName: '',
          category,
          disType: nodeKinds[kind],
        }
      })
      commit('SET_KNOWLEDGE_MAP', { contentTypeInfo, initDataList })
    },
    getMyCourseList: contents((_data, page) => service.fetchOwnContents(page)),
    lecturerRelated: related,
    courseRelated: related,
    interestedContent: related,
    postRelated: related,
    positionRelated: related,
    groupRelated: related,
    async tagsEmit(context: Context, { data, type }: Drill) {
      // Groups come all at once, without pages. They are filtered before `show` gets them, so the
      // panel and the bubbles have the same rows.
      const groups = await show(
        context,
        data,
        service.fetchGroups().then(rows => sound(rows, 'id', 'originalName')),
        tagsTypeList => ({ tagsTypeList }),
      )
      return groups.map(({ id, originalName }) => childOf(data, type.group, id, originalName))
    },
    async subordinateList(context: Context, { data, type, pageParams = { page: 1, pageSize: 7 } }: Drill) {
      const { items } = await show(context, data, fetchTeam(pageParams), ({ items, recordCount }) => ({
        subordinateTypeList: items,
        recordCount,
      }))
      return items.map(({ memberId, memberName }) => childOf(data, type.person, memberId, memberName))
    },
    async subStudySituation(context: Context, { data }: Pick<Drill, 'data'>) {
      // Needs a node with an id, which first-ring nodes lack. It fills the panel only and yields
      // no children.
      await show(context, data, service.fetchSituation(data.id!), subordinateTypeInfo => ({ subordinateTypeInfo }))
    },
    contentListPage: (context: Context, { pageParams }: { pageParams: PageRequest }) =>
      addPage(context, 'contentTypeList', fetchContents(pageParams)),
    subordinateListPage: (context: Context, { pageParams }: { pageParams: PageRequest }) =>
      addPage(context, 'subordinateTypeList', fetchTeam(pageParams)),
  },
})
