/*
 * Collects the lists and articles opened from the home, built by `page` from a path, a name, a
 * loader, meta and extra record fields. Routes share small constants for their meta and leave out
 * a flag they don't set. The expert list comes from a function and is spread in at the end.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

const keepAlive = true
/**
 * Lets a route write `{ auth }` for `auth: false`. Routes such as `aiMore` and `recommendList`
 * leave the key out.
 */
const auth = false

/** An article is told its id: the page's own, also while another one opens. */
const article = { props: true }

/**
 * One loader serves both the article and its preview. With `article` as their extra fields,
 * `/newDetails/12` hands the page an `id` prop of "12".
 */
const newDetails = () => import('@/pages/news/NewDetails.vue')

/**
 * Returns a fresh array on every call, so callers don't share records. Its result also goes into
 * `homeDetailRoutes`; adding both to one router would register the name `recommendExpert` twice.
 */
export const recommendRouter = () => [
  page('/recommend/expert', 'recommendExpert', () => import('@/pages/recommend/ExpertList.vue'), {
    title: '专家',
    keepAlive: false,
  }),
]

/** Lists and articles that the home's widgets lead to. */
export const homeDetailRoutes: RouteRecordRaw[] = [
  page('/newAndHotList', 'newAndHotList', () => import('@/pages/home/more/NewAndHotList.vue'), { keepAlive, auth }),
  page('/branchShowMore', 'branchShowMore', () => import('@/pages/home/more/BranchShowMore.vue'), { keepAlive, auth }),
  page('/aiMore/:type/:id?', 'home-aiMore', () => import('@/pages/home/more/AiMore.vue'), { keepAlive }),
  page('/recommendList', 'recommendList', () => import('@/pages/home/more/RecommendList.vue'), {
    title: '为您推荐',
    keepAlive,
  }),
  page('/hot-knowledge', 'hot-knowledge', () => import('@/pages/knowledge/KnowledgeList.vue'), { keepAlive, auth }),
  page('/newDetails/:id', 'newDetails', newDetails, { auth }, article),
  page('/preview/newsDetail/:id', 'previewNewsDetail', newDetails, { title: '新闻详情', auth }, article),
  page(
    '/articleTemplate/:id',
    'articleTemplate',
    () => import('@/pages/home/details/ArticleTemplate.vue'),
    { auth },
    article,
  ),
  page('/feedBack', 'feedBack', () => import('@/pages/home/details/FeedBack.vue')),
  page('/teacherList/:moduleConfigId', 'teacherList', () => import('@/pages/lecturer/TeacherList.vue'), {
    keepAlive,
    auth,
  }),
  page('/teacherPage', 'teacherPage', () => import('@/pages/lecturer/TeacherPage.vue'), { keepAlive, auth }),
  page('/teacherIntroduction', 'teacherIntroduction', () => import('@/pages/lecturer/TeacherIntroduction.vue'), {
    keepAlive,
    auth,
  }),
  { path: '/transfer', redirect: '/home' },
  ...recommendRouter(),
]
