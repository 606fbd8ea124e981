/*
 * Joins the parts of the branch list pages into one feature. Seeding adds former exams and page
 * layouts to the shared state, then derives from the catalogue the tags and category paths by
 * which the routes filter rows. The exams, homes and catalogue therefore have to be in the state
 * before `seed` runs.
 */
import type { CourseCategory } from '../../../../src/apis/course-study/lists'
import { refuse, type Feature } from '../../platform'
import { activityRoutes, addFormerExams } from './activities'
import { defaultCovers } from './covers'
import { addListPages } from './layouts'
import { resourceRoutes } from './resources'

interface BranchLists {
  /** What rows are found by: their tags, and categories with those above them. */
  tags: { id: string; name: string; channelId: string }[]
  places: string[][]
}

declare module '../../platform' {
  interface PlatformState {
    branchLists: BranchLists
  }
}

const root = { id: '8499', parentId: '', name: '全部资源' }

/**
 * Gives one path for each category of the tree, from the top down to itself: 8500 with a child
 * 8501 gives ['8500'] and ['8500', '8501']. A search for a parent thus also finds what lies below
 * it.
 */
const below = ({ id, children }: CourseCategory, above: string[] = []): string[][] => [
  [...above, id],
  ...(children ?? []).flatMap(child => below(child, [...above, id])),
]

/** The list pages of a branch: its activities, its study resources and its knowledge. */
export const branchLists: Feature<'branchLists'> = {
  key: 'branchLists',
  seed(state) {
    addFormerExams(state, Date.now())
    addListPages(state)
    return {
      tags: state.catalogue.tags,
      places: state.catalogue.categories.filter(({ id }) => id).flatMap(category => below(category)),
    }
  },
  routes(api, platform) {
    const { state } = platform
    activityRoutes(api, platform)
    resourceRoutes(api, platform)

    // Turns the tree into a flat list with parents before children. Top categories have an empty
    // `parentId` and are hung below `root`.
    const flat = ({ id, name, parentId, children }: CourseCategory): object[] => [
      { id, name, parentId: parentId || root.id },
      ...(children ?? []).flatMap(flat),
    ]
    api.get('/api/v1/system/resouce-category/find-list', (_request, response) => {
      response.json([root, ...state.catalogue.categories.filter(({ id }) => id).flatMap(flat)])
    })
    api.get('/api/v1/system/home-config/config', ({ query }, response) => {
      response.json({ id: query.id ?? refuse(400, 400, 'which home?'), checkedCatalog: {} })
    })
    api.get('/api/v1/system/topic-type/front', (_request, response) => {
      response.json(state.catalogue.channels)
    })
    api.get('/api/v1/system/topic/select-front', ({ query: { topicTypeId } }, response) => {
      response.json(
        state.catalogue.tags
          .filter(({ channelId }) => !topicTypeId || channelId === topicTypeId)
          .map(({ id, name }) => ({ id, name })),
      )
    })
  },
  site: defaultCovers,
}
