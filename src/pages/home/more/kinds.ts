/*
 * Maps the word in a list's address to its row component, its text for an empty list and the
 * request for one page. All kinds share the `getList` signature, and `community` and `ranking`
 * turn its arguments into the two shapes of request. Both read the organisation at each call, so
 * the map, built once at load, follows a later change.
 */
import type { Component } from 'vue'
import { getAccounts, getCircles, getQuestionRanking, getSharedContents, getTopicRanking } from '@/apis/moreLists'
import { rootVm } from '@/commons/root'
import type { Page, PageRequest } from '@/commons/paging'
import { store } from '@/store'
import kCircle from './items/kCircle.vue'
import kContent from './items/kContent.vue'
import kEnjoy from './items/kEnjoy.vue'
import RankedRow from './items/RankedRow.vue'

type Query = Record<string, string | undefined>

interface MoreKind {
  row: Component
  /**
   * Fixed for the kind: `isTopic` is what lets topics and questions share `RankedRow`.
   */
  rowProps?: object
  getList: (moduleId: string, query: Query, page: PageRequest) => Promise<Page<object>>
  /** What the empty list says. */
  missing: string
}

/** Widgets write "none" where the server's own order is meant. */
const community = (moduleConfigId: string, { type }: Query, page: PageRequest) => ({
  ...page,
  moduleConfigId,
  organizationId: rootVm.global.organization?.id,
  type: type === 'none' ? undefined : type,
})
/**
 * With `||` an empty configuration id becomes undefined too, so no blank id is passed on.
 */
const ranking = (page: PageRequest) => ({
  ...page,
  homeConfigId: store.state.home.homeSelectConfigId || undefined,
  companyId: rootVm.global.organization?.id,
})

/** Lists behind "more" that need nothing but rows, by the word in their address. */
export const kinds = new Map(
  Object.entries<MoreKind>({
    enjoy: { row: kEnjoy, missing: 'homeStrings.noAccounts', getList: (...asked) => getAccounts(community(...asked)) },
    content: {
      row: kContent,
      missing: 'homeStrings.noContents',
      // Spreads the arguments in the order of `getList`, which must stay that of `community`.
      getList: (...asked) => getSharedContents(community(...asked)),
    },
    circle: { row: kCircle, missing: 'homeStrings.noCircles', getList: (...asked) => getCircles(community(...asked)) },
    topic: {
      row: RankedRow,
      rowProps: { isTopic: true },
      missing: 'homeStrings.noTopics',
      getList: (_id, { type }, page) => getTopicRanking(type, ranking(page)),
    },
    question: {
      row: RankedRow,
      missing: 'homeStrings.noQuestions',
      getList: (_id, { type }, page) => getQuestionRanking(type, ranking(page)),
    },
  }),
)
