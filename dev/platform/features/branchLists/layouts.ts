/*
 * Writes the pages of one home into the shared state, where they are kept by page id.
 * `addListPages` registers the home and its canvas first, then stores each page as a layout of
 * widgets, with the widget settings choosing which list variant is shown. The recommended page
 * also needs rows in `homePages.contents` that belong to the same module id as its grid. Homes,
 * navigation and the listed resources have to be seeded before.
 */
import type { LayoutItem } from '../../../../engine/common/layout'
import type { branchCodes } from '../../../../engine/common/codes'
import { storedPicture } from '../../pictures'
import type { PlatformState } from '../../platform'
import { homeIds } from '../homePages/layouts'
import { resourcesOf } from '../resources'

/** A home whose entries lead to its list pages. */
export const listHome = {
  id: '6518203980',
  homePage: '7200',
  activities: '7201',
  byKind: '7202',
  study: '7203',
  knowledge: '7204',
  recommended: '7205',
  companyStudy: '7206',
  oneKind: '7207',
}

/**
 * Numbers the widget keys over all pages, so that no two widgets of one seeding share a key.
 */
let next = 0
/**
 * The settings are handed over under two names that point to the same object, so a change through
 * one shows in the other.
 */
const widget = (code: keyof typeof branchCodes | 'quickNav', extraParam: Record<string, any>, h = 600): LayoutItem => ({
  name: code,
  key: `b${next++}`,
  client: 2,
  options: { client: 2, w: 375, h },
  compAttr: extraParam,
  extraParam,
})

/**
 * The values are the sort fields that the activity routes look up in their `measures`; a new
 * option needs an entry there too.
 */
const sortRules = {
  value: ['1', '2', '3'],
  options: [
    { value: '1', label: '开始时间', labelI18nKey: '' },
    { value: '2', label: '结束时间', labelI18nKey: '' },
    { value: '3', label: '参与人数', labelI18nKey: '' },
  ],
}
const shown = {
  switchType: true,
  switchPartiNum: true,
  switchParticipationStatus: true,
  switchCatalog: true,
  sortRules,
}

const entries = [
  ['全部活动', listHome.activities, 'icon18'],
  ['活动日程', listHome.byKind, 'icon15'],
  ['课程与专题', listHome.study, 'icon12'],
  ['知识库', listHome.knowledge, 'icon17'],
  ['编辑推荐', listHome.recommended, 'icon19'],
  ['考试', listHome.oneKind, 'icon13'],
].map(([name, pageId, icon]) => ({ name, pageId, img: `/files/engine/images/ai/scene-icons/${icon}.png` }))

function recommended(state: PlatformState) {
  // Pairs the resource type with the key of its label. The order of the entries is also the order
  // of the grid.
  const kinds = {
    courses: [1, 'jux.105055'],
    exams: [3, 'jux.105054'],
    lives: [6, 'jux.105059'],
    classes: [4, 'jux.105076'],
  } as const
  return (Object.keys(kinds) as (keyof typeof kinds)[]).flatMap(service =>
    resourcesOf(state, service)
      .slice(0, 2)
      .map(found => {
        // Lives carry their title as `subject` and classes as `className`, hence the fallbacks.
        const name = String(found.name ?? found.subject ?? found.className)
        return {
          id: found.id,
          name,
          image: storedPicture(name),
          resourceType: kinds[service][0],
          resourceTypeText: kinds[service][1],
        }
      }),
  )
}

export function addListPages(state: PlatformState) {
  // Starting again at zero gives the same keys whenever the state is seeded anew.
  next = 0
  const { home, homePages } = state
  // The layout is stored as a JSON string in which each item is wrapped in an object under its
  // widget name. Two widgets of one kind can share a page, as each has its own wrapper.
  const page = (id: string, ...items: LayoutItem[]) => {
    homePages.pages[id] = {
      id,
      client: 2,
      layout: JSON.stringify({ renderList: items.map(item => ({ [item.name]: item })) }),
    }
  }

  home.homes.push({ id: listHome.id, type: 1, name: '学习资源中心', organizationId: 'org-root', organizationType: 1 })
  home.navigation.homeTopNavs.businessConfig?.push({ id: listHome.id, type: 1, name: '学习资源中心' })
  homePages.canvases[listHome.id] = {
    pcCanvasJson: listHome.homePage,
    homePageJson: [{ id: 'e1', type: 2, canvasPageConfigId: listHome.homePage, extraParam: '{"activate":true}' }],
  }
  page(listHome.homePage, widget('quickNav', { regionCode: entries, style: 1, styleType: '1' }, 180))

  page(
    listHome.activities,
    widget('AppActivityListPage', {
      ...shown,
      layoutStyle: '1',
      labelData: [{ id: 'default', dataRangeOptions: ['1', '2', '3', '4', '5', '6'] }],
    }),
  )
  // The numbers in `sourceState` agree with the stages of the activity routes: 1 is yet to start,
  // 2 is running, 3 is over. The tab for classes has none, so it names no stage.
  page(
    listHome.byKind,
    widget('AppActivityListPage', {
      ...shown,
      layoutStyle: '2',
      configPageSize: 20,
      catalogLevel: 2,
      labelData: [
        { id: 'now', name: '进行中', dataRangeOptions: ['1', '2', '4', '5', '6'], sourceState: ['2'] },
        { id: 'soon', name: '即将开始', dataRangeOptions: ['1', '2', '3', '4', '5', '6'], sourceState: ['1'] },
        { id: 'classes', name: '培训班', dataRangeOptions: ['2', '3'] },
        { id: 'over', name: '往期活动', dataRangeOptions: ['1', '2', '3', '4', '5', '6'], sourceState: ['3'] },
      ],
    }),
  )
  // Keeps the sort options but selects none of them, unlike the other activity pages.
  page(
    listHome.oneKind,
    widget('AppActivityListPage', {
      layoutStyle: '1',
      configPageSize: 20,
      sortRules: { ...sortRules, value: [] },
      labelData: [{ id: 'default', dataRangeOptions: ['1'] }],
      switchParticipationStatus: true,
    }),
  )

  const study = {
    dataRange: { value: ['1', '2'] },
    sortRules: { value: ['0', '1', '2'] },
    switchCatalog: true,
    switchCostState: true,
    configPageSize: 10,
  }
  page(listHome.study, widget('AppStudyListPage', { ...study, layoutStyle: '1' }))
  // `dataRange` comes after the spread, so it replaces the one from `study` and leaves a single
  // kind.
  page(listHome.companyStudy, widget('AppStudyListPage', { ...study, layoutStyle: '2', dataRange: { value: ['1'] } }))
  page(
    listHome.knowledge,
    widget('AppKnowledgeListPage', {
      sortRules: { value: ['0', '1', '2'] },
      switchCatalog: true,
      switchScore: true,
      switchBriefIntro: true,
      switchDownloadScore: true,
      switchUpload: true,
      configPageSize: 10,
    }),
  )

  const recommendList = recommended(state)
  // Contents number the kinds differently from the grid: a course is 1 in the grid and 9 here, a
  // live 6 and 7. A kind added to `recommended` needs an entry here.
  const services = { 1: 9, 3: 3, 4: 1, 6: 7 }
  // The key, `moduleConfigId` and the grid's `moduleUniqeId` have to stay the same id. With two
  // items from each of four services at most, `sort` runs from 0 to 7.
  homePages.contents['84010'] = recommendList.map(({ id, resourceType }, sort) => ({
    id: `84010${sort}`,
    dataId: id,
    dataType: services[resourceType],
    moduleConfigId: '84010',
    sort,
    appSort: sort,
    imagePath: '',
    appImagePath: '',
  }))
  const grid = {
    recommendList,
    showComponentName: true,
    componentName: '编辑推荐',
    showMore: true,
    moduleUniqeId: '84010',
  }
  // Shows the same items in three layout styles, then a grid without items for the empty case.
  page(
    listHome.recommended,
    ...['1', '2', '3'].map(layoutStyle => widget('AppRecommendGrid', { ...grid, layoutStyle }, 220)),
    widget('AppRecommendGrid', { ...grid, layoutStyle: '1', recommendList: [] }, 220),
    widget('AppSampleList', { name: '示例' }, 300),
  )
}

/** A home that has the catalogue of the whole system. */
export const companyHome = homeIds.marketing
