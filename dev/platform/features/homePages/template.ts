/*
 * Holds the layout of the simulated home page and works out the rows that fill its sections. A
 * caller passes one entry of `sections` with the platform state to `rowsOfSection`, which picks a
 * row source by `moduleCode`; rankings go on to `ranked`, and a code without a source of its own
 * falls back to the contents picked for that section's id. Nothing here writes to the state, but
 * some sources hand out its own arrays, so callers must not sort or change what they get.
 */
import type { TemplateModule } from '../../../../src/apis/home'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'
import { followBy, followsOf, openQuestions } from '../ask'
import { listedKnowledge } from '../knowledge'
import { resourcesOf } from '../resources'
import { serviceOfKind } from '../resources/resources'

/**
 * Spread into the three community sections. `regionCode` is JSON as text here, unlike the plain
 * codes of the rankings. Inside `rowsOfSection` the same name stands for `state.community`.
 */
const community = { companyType: 1, regionCode: '{"sortingRules":0}' }

/** The company's home: a section of every kind. */
export const sections: TemplateModule[] = [
  { id: '80020', moduleCode: 'big-banner', regionCode: '', name: '' },
  { id: '80021', moduleCode: 'navigation', regionCode: '', name: '' },
  { id: '80001', moduleCode: 'guess', regionCode: '', name: '猜你喜欢' },
  { id: '80010', moduleCode: 'layout', regionCode: '', name: '全员活动' },
  { id: '80022', moduleCode: 'news', regionCode: '', name: '新闻资讯', componentsStyle: 'app-news-2' },
  {
    id: '80002',
    moduleCode: 'newest',
    regionCode: '',
    name: '最新上架',
    componentsStyle: 1,
    companyType: 1,
    type: 0,
    dataRange: 0,
  },
  {
    id: '80003',
    moduleCode: 'hot',
    regionCode: '',
    name: '大家都在学',
    componentsStyle: 2,
    companyType: 1,
    type: 0,
    dataRange: 1,
  },
  { id: '80011', moduleCode: 'layout', regionCode: '', name: '边看边学', componentsStyle: 4 },
  { id: '80023', moduleCode: 'small-banner', regionCode: '', name: '' },
  { id: '80030', moduleCode: 'rank', regionCode: 'rank-topic', name: '热门话题', dataRange: 0 },
  { id: '80031', moduleCode: 'rank', regionCode: 'rank-knowledge', name: '热门知识', dataRange: 1 },
  { id: '80032', moduleCode: 'rank', regionCode: 'rank-question', name: '热门问题', dataRange: 2 },
  { id: '80040', moduleCode: 'lecturer', regionCode: '', name: '讲师风采', extraParam: { moduleUniqeId: '88040' } },
  { id: '80050', moduleCode: 'knowledge-enjoy', name: '分享号', ...community },
  { id: '80051', moduleCode: 'knowledge-content', name: '分享内容', componentsStyle: 'layout-1', ...community },
  { id: '80052', moduleCode: 'knowledge-circle', name: '知识圈', componentsStyle: 'layout-1', ...community },
  { id: '80041', moduleCode: 'branch-show', regionCode: '', name: '分院风采', componentsStyle: 'layout-1' },
]

/**
 * Fixed entries, the same for whoever asks; they do not come from the state.
 */
const navigation = [
  { code: 'ask', name: '问答' },
  { code: 'news', name: '新闻' },
  { code: 'study-tasks', name: '学习任务' },
  { code: 'practice', name: '模拟考试' },
  { code: 'game', name: '答题闯关' },
  { code: 'todo-tasks', name: '待办' },
  { code: 'knowledge-operation', name: '共享社区' },
]

type Row = Record<string, any>

/** How often colleagues have looked at something. */
const viewsOf = ({ views }: PlatformState, kind: string, id: string) =>
  views.filter(view => view.kind === kind && view.id === id).reduce((sum, { times }) => sum + times, 0)

/**
 * The part after "rank-" chooses the source and is also the kind under which views are counted:
 * "rank-question" gives "question". Anything but knowledge and question is answered with topics.
 */
function ranked(state: PlatformState, region: string, memberId?: string): Row[] {
  const kind = region.slice('rank-'.length)
  // `map` builds a new array of new rows, so the sort, which works in place, leaves the state's
  // order alone. Rows with equal counts keep the order they came in.
  const byViews = <T extends { id: string }>(rows: T[]) =>
    rows
      .map(row => ({ ...row, browseCount: viewsOf(state, kind, row.id) }))
      .sort((a, b) => b.browseCount - a.browseCount)
  if (kind === 'knowledge')
    return byViews(
      listedKnowledge(state).map(({ id, name, type, downloadMemberCount }) => ({
        id,
        name,
        type,
        downloadMemberCount,
      })),
    )
  if (kind === 'question') return byViews(openQuestions(state).map(({ id, title }) => ({ id, title })))
  // A topic's stored `browseCount` goes into `watchedCount` together with its followers: 40 looks
  // and 3 followers give 43. The row's own `browseCount`, by which it is ranked, is added by
  // `byViews` from the recorded views. `followId` is empty when the member does not follow the
  // topic.
  return byViews(state.ask.topics).map(({ id, name, coverPath, browseCount }) => ({
    id,
    name,
    attachmentIdPath: coverPath,
    watchedCount: browseCount + followsOf(state, id).length,
    followId: followBy(state, memberId, id)?.id ?? '',
  }))
}

/**
 * `memberId` matters only to the ranking of topics, where it finds the member's own follow.
 */
export function rowsOfSection(
  state: PlatformState,
  { id, moduleCode, regionCode }: TemplateModule,
  memberId?: string,
): Row[] {
  const { resources, homePages, banners, news, lecturerBoards, community, home } = state
  // Ids become BigInt, which plain `JSON.stringify` refuses, so they need converting before they
  // are sent. `BigInt(undefined)` throws too: the fixed indexes of `guess` go up to 14, so there
  // must be at least 15 courses.
  const asCourse = (course: Row) => ({ ...course, id: BigInt(course.id), businessType: course.subjectType ? 2 : 0 })
  // Follows the order of the picked contents. A section without contents gives no rows, and an
  // entry whose resource cannot be found is dropped, because `flatMap` flattens the empty array
  // away.
  const picked = () =>
    (homePages.contents[id] ?? []).flatMap(({ dataId, dataType }) => {
      const found = resourcesOf(state, serviceOfKind[dataType]).find(resource => resource.id === dataId)
      return found
        ? {
            ...found,
            desc: found.description,
            dataName: found.name,
            coverPath: found.coverPath ?? found.coverIdPath,
            id: BigInt(dataId),
            dataId: BigInt(dataId),
            dataType,
          }
        : []
    })
  // The values are functions so that only the source of the section asked for is run.
  const rows: Record<string, () => Row[]> = {
    'big-banner': () => banners.filter(({ moduleId }) => moduleId === '86020'),
    'small-banner': () => banners.filter(({ moduleId }) => moduleId === '86040'),
    navigation: () => navigation,
    news: () => news.items,
    // One has never been looked at.
    guess: () =>
      [0, 12, 7, 2, 3, 13, 9, 10, 5, 14].map(index =>
        asCourse({ ...resources.courses[index], ...(index === 7 && { visits: undefined }) }),
      ),
    // Positions 4 to 11, eight courses at most.
    newest: () => resources.courses.slice(4, 12).map(asCourse),
    // Copied first because `sort` works in place: reordering `resources.courses` would change
    // which courses the indexes of `guess` and the slice of `newest` hit.
    hot: () => [...resources.courses].sort((a, b) => b.visits - a.visits).map(asCourse),
    rank: () => ranked(state, regionCode, memberId),
    // The same number as `moduleUniqeId` in the lecturer section above; change both together.
    lecturer: () => lecturerBoards[88040],
    'branch-show': () =>
      home.homes
        .filter(({ type }) => type)
        .map(({ id, name }) => ({ id: BigInt(id), name, logoPath: pictureAddress(name) })),
    'knowledge-enjoy': () => community.accounts,
    'knowledge-content': () => community.articles,
    'knowledge-circle': () => community.circles,
  }
  // The `layout` sections have no entry in the table and so end in `picked`.
  return (rows[moduleCode] ?? picked)()
}
