/*
 * Checks the complete router, the launch routes together with those that loadFeatures adds,
 * against a table written out by hand and against a few navigations. The feature routes are loaded
 * once before the first test, since neither their paths nor their names can be resolved earlier.
 * All tests share one router, one store and one sessionStorage that nothing here resets, so the
 * steps within a test depend on their order. Two tests only resolve addresses, while the one on
 * unknown names really navigates.
 */
import { beforeAll, expect, test } from 'vitest'
import { store } from '@/store'
import { loadFeatures, router } from '.'
import { askForLogin } from './guard'

// Vitest waits for the promise that loadFeatures returns. If the import fails, the tests don't run
// against half a table.
beforeAll(loadFeatures)

/**
 * Flags that recur in the table. They stand alone as a route's meta or are spread into it next to
 * a title.
 */
const K = { keepAlive: true }
const A0 = { auth: false }
/**
 * Builds the meta of a titled route; `more` is spread last and would win over the title. So
 * title('排行榜', K) gives { title: '排行榜', keepAlive: true }.
 */
const title = (title: string, more = {}) => ({ title, ...more })

/** Full path, name and flags of the feature routes. */
const routes: [path: string, name: string | undefined, meta?: object][] = [
  ['/profile/jobs', 'profileJobs', K],
  ['/profile/jobs/job', 'profileJob', { titleKey: 0, ...K }],
  ['/profile/jobs/progress', 'profileProgress', { titleKey: 1, ...K }],
  ['/profile/manual/:id', 'profileManual', title('岗位说明书')],
  ['/integral-mall/index', 'integral-mall-index', title('积分商城', K)],
  ['/integral-mall/noticeList', 'integral-mall-noticeList', title('', K)],
  ['/integral-mall/noticeDetails/:id', 'integral-mall-noticeDetails', title('公告详情')],
  ['/integral-mall/list/:id/:name', 'integral-mall-list', title('自定义分类', K)],
  ['/integral-mall/detail/:id', 'integral-mall-detail', title('商品详情')],
  ['/integral-mall/order/:id', 'integral-mall-order', title('确认订单')],
  ['/integral-mall/orderResult', 'integral-mall-orderResult', title('兑换成功')],
  ['/news/:id/:typeFlag/:moduleUniqeId', 'news', title('新闻资讯', { ...K, ...A0 })],
  ['/business-news/:id', 'business-news', title('新闻资讯', K)],
  ['/rank/:homeConfigId?', undefined, title('排行榜', K)],
  ['/game', 'game', title('答题游戏')],
  ['/gameList/:type', 'gameList', title('游戏列表')],
  ['/gameSectionList/:gameId', 'gameSectionList', title('关卡列表')],
  ['/gameQuestion/:gameId/:order/:type', 'gameQuestion', title('答题')],
  ['/gameFinish/:gameId/:type/:status', 'gameFinish', title('答题完成')],
  ['/gameReview/:gameId', 'gameReview', title('本关回顾')],
  ['/gameRank/:type/:gameId?', 'gameRank', title('排行榜')],
  ['/lottery/:type/:id', 'lottery'],
  ['/lottery-record', 'lotteryRecode', title('抽奖记录')],
  ['/exchange/:id', 'lotteryExchange', title('立即兑换')],
  ['/exchange-detail/:id', 'exchangeDetail', title('兑换详情')],
  ['/lottery-notice/:id', 'lotteryNotice', title('活动须知')],
  ['/recognition', 'rencognition', title('平台验证')],
  ['/recognitionSetting', 'rencognitionSetting', title('人脸识别设置')],
  ['/recognitionLogin', 'recognitionLogin', title('人脸识别登录')],
  ['/dashIndex/:id', 'dashIndex', title('')],
  ['/dashList', 'dashList', title('', K)],
  ['/knowledge-map', 'knowledge-map', title('知识图谱', K)],
  ['/recommend/expert', 'recommendExpert', title('专家', { keepAlive: false })],
  ['/preview/news/:id', 'previewNews', title('新闻列表', { ...K, ...A0 })],
  ['/preview/newsDetail/:id', 'previewNewsDetail', title('新闻详情', A0)],
  ['/preview/subject/list', 'previewSubject', title('专题', { ...K, ...A0 })],
  ['/preview/subject/detail/:id', 'previewSubjectDetail', { ...K, ...A0 }],
  ['/preview/course/list', 'previewCourse', title('课程', { ...K, ...A0 })],
  ['/preview/course/detail/:id', 'previewCourseDetail', { ...K, ...A0, playsFor: 'course' }],
  ['/preview/study/CoursePDF/:id/:fileName', 'previewCoursePDF', { content: 'pdf', keepAlive: false, ...A0 }],
  ['/knowledge-pay/study-order', 'study-order'],
  ['/knowledge-pay/study-order-detail/:id', 'study-order-detail'],
  ['/knowledge-pay/apply-for-refund/:id', 'apply-for-refund'],
  ['/knowledge-pay/my-coin', 'my-coin'],
  ['/knowledge-pay/coin-list', 'coin-list'],
  ['/knowledge-pay/coin-detail', 'coin-detail'],
  ['/discussion/publish', 'discussionPublish'],
  ['/discussion/list', 'discussionList', K],
  ['/discussion/detail/:id', 'discussionDetail'],
  ['/reading', 'reading', title('读书会', { routeIndex: 1, ...A0 })],
]

test('the feature routes have the paths, names and flags that servers, layouts and other screens know', () => {
  // getRoutes lists the records flat, with nested ones beside their parents, so the whole path is
  // enough as a key. Were a path registered twice, the later record would replace the earlier one
  // here.
  const table = new Map(router.getRoutes().map(({ path, name, meta }) => [path, { name, meta }]))
  // The hand-written list drives the lookup: a path the router lacks yields undefined and fails,
  // while a route that isn't listed goes unnoticed. A row without flags expects an empty meta,
  // which is what vue-router fills in when a record has none.
  expect(routes.map(([path]) => [path, table.get(path)])).toEqual(
    routes.map(([path, name, meta = {}]) => [path, { name, meta }]),
  )
})

// Vue-router by itself throws on a name it has no record of, so this holds only while the router's
// own additions step in. The limit of 30 seconds leaves room for pages that are imported on the
// way.
test('a name without a route leads to the page that says so', async () => {
  // index.ts wraps push and replace one by one, so both are tried. They can be called apart from
  // the router because they don't use `this`.
  for (const go of [router.push, router.replace]) {
    // The key and the text 'true' are what `started` in launch.ts compares with.
    sessionStorage.setItem('prestart', 'true')
    // Each round sets out from a page open to guests. Without this step the second round would
    // begin on the very address it expects, and replace would pass without doing anything.
    await router.push('/reading')
    await go({ name: 'pageOfTomorrow', params: { id: '1' }, query: { from: 'home' } })
    // Only the part with the missing name is compared, so whatever follows it in the address, such
    // as a query, may vary.
    expect(router.currentRoute.value.fullPath).toContain('/no-page/pageOfTomorrow')
  }
  // Links are resolved without navigating, so resolve has to give the same answer on its own.
  expect(router.resolve({ name: 'pageOfTomorrow' }).name).toBe('no-page')
}, 30_000)

test('an optional id may be left out', () => {
  // '/rank/:homeConfigId?' must match without its last segment. In '/gameRank/2' below, the 2
  // fills the required type and the optional gameId stays out.
  expect(router.resolve('/rank').matched).toHaveLength(1)
  expect(router.resolve('/rank/8').params).toEqual({ homeConfigId: '8' })
  expect(router.resolve('/gameRank/2').name).toBe('gameRank')
})

test('guests are led to the login, except where a page or the home is open to them', () => {
  // askForLogin returns the way to the login, or something falsy when the page may be opened;
  // `opens` turns that round.
  const opens = (path: string) => !askForLogin(router.resolve(path) as never)
  // Collecting the paths that are closed, instead of checking one by one, makes a failure name
  // every path concerned.
  expect(
    ['/reading', '/preview/course/list', '/news/1/2/3', '/recognition', '/recognitionLogin'].filter(
      path => !opens(path),
    ),
  ).toEqual([])
  // The whole address travels along as `redirect`, its query included, so that the login can lead
  // back to it.
  expect(askForLogin(router.resolve('/integral-mall/index?a=1') as never)).toEqual({
    path: '/login',
    replace: true,
    query: { redirect: '/integral-mall/index?a=1' },
  })
  // This has to come before the switch is set in the store, as nothing takes it back afterwards.
  expect(opens('/study/course/detail/7')).toBe(false)
  // Just one kind is opened: course is true, while subject is undefined and counts as closed.
  store.state.home.enableDetailBrowse = { course: true }
  expect([opens('/study/course/detail/7'), opens('/study/subject/detail/7')]).toEqual([true, false])
})
