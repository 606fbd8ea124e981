/*
 * Supplies the banners and quick navigation of the showcase home, along with the services their
 * links lead to. The seed builds the banners from courses, lives, exams and other content already
 * in the state, so that content has to be seeded before. The widgets name a module id, and the
 * banner routes filter the shared list by it. The remaining routes cover the letter behind a
 * banner, sign-on addresses, a token check, the member's position and the saving of home modules.
 */
import { widgetAPI } from '../../../../packages/service/api'
import type { BannerItem } from '../../../../packages/app/banner/routing'
import { indexApi } from '../../../../src/api/home'
import { pictureAddress } from '../../pictures'
import { memberOf, refuse, type Platform } from '../../platform'
import { positionOf } from '../classes/jobs'
import { item, plain, type WidgetPart } from './part'

/**
 * A banner without `isAI` counts as 0 when the rows are filtered.
 */
type Banner = BannerItem & { moduleId: string; isAI?: number }

/** Every kind of link that an editor can give a banner. */
function makeBanners({ resources, classes, lives, competitions, goods }: Platform['state']): Banner[] {
  const [course, second] = resources.courses
  // The `!` promises that the seeded courses include a subject of type 1 and one of type 3;
  // without them, building the links below fails.
  const subject = resources.courses.find(({ subjectType }) => subjectType === 1)!
  const outside = resources.courses.find(({ subjectType }) => subjectType === 3)!
  // The order counts: the modules further down take their banners by position in this list. New
  // links belong at the end, or the slices shift. The fourth value stays undefined where a link
  // has no `businessId`.
  const links: [title: string, linkType: number, linkAddress: string, businessId?: string][] = [
    ['门店陈列五步法', 1, `/study/course/detail/${course.id}`],
    ['春季新品直播', 2, `/activity/live/detail/${lives[0].id}`],
    ['全国零售峰会观摩团', 2, `/activity/external-detail/${resources.activities[0].id}`, resources.activities[0].id],
    ['食品安全月度测验', 2, `/activity/exam-detail/${resources.exams[1].id}`, resources.exams[1].id],
    ['年度满意度调研', 2, `/activity/research-activity/${resources.research[0].id}`, resources.research[0].id],
    ['储备店长训练营', 2, `/train/class-detail/${classes[0].id}`, classes[0].id],
    ['店长成长营', 3, `/study/subject/detail/${subject.id}`, subject.id],
    ['行业公开课', 3, `/subject/out-detail/${outside.id}`, outside.id],
    ['零售观察周刊', 4, 'https://news.example.com/weekly'],
    ['有声书房', 4, 'https://audio.example.com/album/12'],
    ['名校公开课', 4, 'https://campus.example.com/course/7'],
    ['伙伴书院', 4, 'https://reader.example.com/resource-auth/third-party/h5/3?token={token}'],
    ['来自总部的一封信', 5, 'letter'],
    ['“金牌导购”短视频大赛', 7, `/match/detail/${competitions.items[0].id}`],
    ['答题闯关', 8, '/game'],
    ['年终抽奖', 9, '/lottery/1/31001'],
    ['新闻：新仓启用', 10, '/news/detail/52008/0'],
    ['积分换好礼', 11, `/integral-mall/detail/${goods.items[0].id}`],
    ['岗位学习', 12, '/branch-post-learning/7001'],
    ['答题对战', 13, '/game/goPk/501'],
  ]
  // One counter for all modules, so the same link gets a different id in each. The letter is 8712
  // in module 86010 and 8741 in module 86070.
  let id = 8700
  // `more` is spread last and can therefore override the defaults, as the unpublished banner does
  // with `state: 0`.
  const banner = (
    moduleId: string,
    [title, linkType, linkAddress, businessId]: (typeof links)[number],
    more: object = {},
  ): Banner => ({
    id: String(id++),
    moduleId,
    title,
    linkType,
    linkAddress,
    businessId,
    state: 1,
    appImagePath: pictureAddress(title),
    pcImagePath: pictureAddress(title),
    ...more,
  })
  // Module 86010 shows all twenty links, the others a cut. `slice(8, 11)`, for instance, gives
  // 86050 three banners that lead to outside addresses.
  return [
    ...links.map(link => banner('86010', link)),
    banner('86010', ['未发布的横幅', 1, `/study/course/detail/${second.id}`], { state: 0 }),
    ...links.slice(0, 5).map(link => banner('86020', link)),
    ...links.slice(0, 1).map(link => banner('86030', link)),
    ...links.slice(4, 8).map(link => banner('86040', link)),
    ...links.slice(8, 11).map(link => banner('86050', link)),
    ...links.slice(0, 7).map(link => banner('86060', link)),
    ...links.slice(12, 20).map(link => banner('86070', link, { isAI: 1 })),
    ...links.slice(0, 3).map(link => banner('86080', link)),
  ]
}

declare module '../../platform' {
  interface PlatformState {
    banners: Banner[]
  }
}

/**
 * Entries of each sort: with a code, with a page, with an outside address, and one with nothing
 * but a name. Page 7142 is the list page that the showcase registers.
 */
const navigation = [
  { code: 'ask', name: '问答' },
  { code: 'news', name: '新闻', msgCount: 3 },
  { code: 'ranking', name: '排行榜', rank: { dataSource: 1, dataRange: 2, rankType: [1, 2], displayMode: 0 } },
  { code: 'todo-tasks', name: '待办' },
  { code: 'study-tasks', name: '学习任务', studyTaskConfig: { taskType: 1 } },
  { code: 'practice', name: '模拟考试' },
  { code: 'game', name: '答题闯关' },
  { code: 'shop', name: '不显示' },
  { code: 'ai-coach', name: 'AI教练', msgCount: 120 },
  { name: '商城与竞赛', pageId: '7142' },
  { code: 'lottery', name: '零售观察', url: 'https://news.example.com/weekly' },
  { name: '筹备中' },
]

/**
 * The quick navigation occurs twice on purpose of form: once with `regionCode` as JSON text, once
 * as a plain array.
 */
export const banners: WidgetPart = {
  home: [
    plain(
      'AppHomeBanner',
      { moduleUniqeId: '86020', style: 2 },
      { extraParam: { showPersonalInfo: true, dataRange: 1 } },
    ),
    plain('quickNav', { regionCode: JSON.stringify(navigation), style: 1, styleType: '1' }),
    plain('AppHomeBanner', { moduleUniqeId: '86010', style: 1 }),
    plain('AppHomeBanner', { moduleUniqeId: '86030', style: 3 }),
    plain('AppSmallBanner', { moduleUniqeId: '86050', style: '2' }),
    plain('AppSmallBanner', { moduleUniqeId: '86040', style: '1' }),
    plain('AppSmallBanner', { moduleUniqeId: '86060', style: '3', configLineNumber: 3 }),
    plain('quickNav', { regionCode: navigation, style: 2, styleType: '2' }),
    item('AppAIAssistant', 'AI助手', { titleAttr: undefined, moduleUniqeId: '86070', style: '3' }),
  ],
  list: [plain('AppSmallBanner', { moduleUniqeId: '86080', style: '1' })],
  seed(state) {
    state.banners = makeBanners(state)
  },
  routes(api, { state }) {
    // The query brings texts, so `isAI` is compared as a number, and a missing one means 0. Module
    // 86070 therefore yields nothing unless `isAI=1` is asked for. The banner's `state` is not
    // looked at: the unpublished one is sent as well.
    const rows = ({ moduleHomeConfigId, isAI }: Record<string, unknown>) =>
      state.banners.filter(banner => banner.moduleId === moduleHomeConfigId && (banner.isAI ?? 0) === Number(isAI ?? 0))

    api.get(`/api/v1/${widgetAPI.banners}`, ({ query }, response) => {
      response.json(rows(query))
    })
    api.get(`/${indexApi().advertisement}/:id`, ({ params }, response) => {
      // Banners of link type 5 have an article; the id of any other banner ends in a 404. The
      // letter's copies in different modules all lead to the same text.
      const { title } =
        state.banners.find(({ id, linkType }) => id === params.id && linkType === 5) ??
        refuse(404, 404, 'no such article')
      response.json({
        title,
        createTime: Date.now() - 7 * 86_400_000,
        content: `<p>亲爱的同事：</p><p>又到了回顾与展望的时候。这一年，我们新开门店一百二十家，超过三万人次完成了线上学习。</p><p><img src="${pictureAddress(title!)}" width="1200"></p><p>明年的计划请看 <a href="https://news.example.com/plan">年度计划</a>，想说的话请写到 <a>https://forms.example.com/letter</a>。</p>`,
      })
    })
    // Sends the module's whole list as one page, whatever page was asked for.
    api.get(`/api/v1/${widgetAPI.bannerPages}`, ({ query }, response) => {
      response.json({ items: rows(query), recordCount: rows(query).length })
    })
    api.get(`/api/v1/${widgetAPI.courseSiteSignOn}`, (request, response) => {
      memberOf(request)
      response.json({ targetUrl: `${String(request.query.url)}?ticket=once` })
    })
    api.get(`/api/v1/${widgetAPI.bookVendor}`, (_request, response) => {
      response.json({ url: 'https://books.example.com/reader' })
    })
    api.get(`/api/v1/${widgetAPI.validateToken}`, (request, response) => {
      // Drops what stands before the first `__` and keeps the rest whole, even if it contains `__`
      // itself: `a__b__c` gives `b__c`.
      const current = String(request.headers.authorization ?? '')
        .split('__')
        .slice(1)
        .join('__')
      // The result is true or the request is refused; false is never sent.
      response.json({ result: request.query.token === current || refuse(401, 401, 'an old token') })
    })
    api.get(`/api/v1/${widgetAPI.position}`, (request, response) => {
      response.json(positionOf(state, memberOf(request)))
    })
    const modules = new Map<string, object>()
    // The double slash is part of the address and has to stay for the route to match.
    api.post('/api/v1//system/home-module-cfg', ({ body }, response) => {
      const id = String(90_000 + modules.size)
      modules.set(id, body)
      // The id comes after the body, so it wins over one that the body brings. The first module
      // gets 90000.
      response.json({ ...body, id })
    })
    api.put('/api/v1//system/home-module-cfg/:id', ({ params: { id }, body }, response) => {
      modules.set(id, body)
      response.json({ ...body, id })
    })
  },
}
