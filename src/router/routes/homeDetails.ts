import type { RouteMeta, RouteRecordRaw } from 'vue-router'

const keepAlive = true
const auth = false

const page = (path: string, name: string, component: () => Promise<unknown>, meta: RouteMeta = {}) => ({ path, name, meta, component }) as RouteRecordRaw
/** An article is told its id: the page's own, also while another one opens. */
const article = (...route: Parameters<typeof page>) => ({ ...page(...route), props: true }) as RouteRecordRaw

const newDetails = () => import('@/pages/news/NewDetails.vue')

export const recommendRouter = () => [page('/recommend/expert', 'recommendExpert', () => import('@/pages/recommend/ExpertList.vue'), { title: '专家', keepAlive: false })]

/** Lists and articles that the home's widgets lead to. */
export const homeDetailRoutes: RouteRecordRaw[] = [
  page('/newAndHotList', 'newAndHotList', () => import('@/pages/home/more/NewAndHotList.vue'), { keepAlive, auth }),
  page('/branchShowMore', 'branchShowMore', () => import('@/pages/home/more/BranchShowMore.vue'), { keepAlive, auth }),
  page('/aiMore/:type/:id?', 'home-aiMore', () => import('@/pages/home/more/AiMore.vue'), { keepAlive }),
  page('/recommendList', 'recommendList', () => import('@/pages/home/more/RecommendList.vue'), { title: '为您推荐', keepAlive }),
  page('/hot-knowledge', 'hot-knowledge', () => import('@/pages/knowledge/KnowledgeList.vue'), { keepAlive, auth }),
  article('/newDetails/:id', 'newDetails', newDetails, { auth }),
  article('/preview/newsDetail/:id', 'previewNewsDetail', newDetails, { title: '新闻详情', auth }),
  article('/articleTemplate/:id', 'articleTemplate', () => import('@/pages/home/details/ArticleTemplate.vue'), { auth }),
  page('/feedBack', 'feedBack', () => import('@/pages/home/details/FeedBack.vue')),
  page('/teacherList/:moduleConfigId', 'teacherList', () => import('@/pages/lecturer/TeacherList.vue'), { keepAlive, auth }),
  page('/teacherPage', 'teacherPage', () => import('@/pages/lecturer/TeacherPage.vue'), { keepAlive, auth }),
  page('/teacherIntroduction', 'teacherIntroduction', () => import('@/pages/lecturer/TeacherIntroduction.vue'), { keepAlive, auth }),
  { path: '/transfer', redirect: '/home' },
  ...recommendRouter(),
]
