/*
 * Serves company news as categories, paged lists and single articles. The seed turns the table of
 * titles into stored items, while the article text is put together from title and id at each
 * request for details. Such a request also counts a visit on the stored item, so later lists show
 * the higher number.
 */
import { newsAPI } from '../../../../src/api/news'
import type { NewsCategory, NewsItem } from '../../../../src/apis/news'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { pictureAddress } from '../../pictures'

interface StoredNews extends NewsItem {
  categoryId: string
}

declare module '../../platform' {
  interface PlatformState {
    news: { categories: NewsCategory[]; items: StoredNews[] }
  }
}

/**
 * The keys become the category names and their order gives the category ids. A key with an empty
 * list still makes a category, one without news.
 */
const titles: Record<string, string[]> = {
  公司动态: [
    '奥瑞集团第三季度经营分析会在上海召开，九大区共同发布明年门店升级计划',
    '华东大区新增十二家社区门店',
    '集团荣获年度最佳雇主',
    '新版员工手册正式发布',
    '上海南京东路旗舰店焕新开业',
    '董事长致全体员工的一封信',
    '2026 年度预算编制启动',
    '总部食堂本周开放试吃',
    '西南物流中心投入使用',
    '集团与六所高校签署人才培养协议',
    '门店数字化改造完成第一阶段验收',
    '年度优秀团队名单公示',
    '冬季安全生产检查通知',
    '客户满意度连续四个季度提升',
    '公益图书角走进三十所乡村小学',
    '供应商大会圆满落幕',
    '新零售实验室招募内部体验官',
    '集团足球联赛决赛本周六开球',
    '总部搬迁时间表',
    '关于春节期间值班安排的通知',
    '智能货架项目获行业创新奖',
    '国际业务部成立',
    '员工持股计划问答',
    '办公系统升级维护公告',
    '集团成立二十周年庆典预告',
  ],
  培训公告: ['新晋店长训练营第八期报名', '内训师认证考试安排', '“陈列之美”线上公开课回放上线', '必修课程学习截止提醒'],
  员工风采: [],
}

/** What editors write: pictures with sizes of their own, links, and now and then a script. */
const articleOf = ({ title, id }: StoredNews) => ({
  ...(Number(id) % 3 ? { source: '集团办公室', author: '孙丽' } : {}),
  summary: Number(id) % 2 ? `${title}。本文介绍背景、安排和各部门需要配合的事项。` : undefined,
  content: `<p>各位同事：</p><p><strong>${title}</strong>。感谢大家一年来的投入，以下是需要了解的几件事。</p>
<p><img src="${pictureAddress(title)}" width="900" height="500" style="width:900px" onerror="window.hurt = true"></p>
<h3>一、时间与范围</h3><p>从下周一开始，先在华东大区试行，其他大区根据结果安排。</p>
<p><img src="${pictureAddress('门店现场')}"></p><ul><li>门店：店长负责传达</li><li>职能部门：由部门助理汇总问题</li></ul>
<p>详细说明见 <a href="https://news.example.com/group/${id}">集团新闻中心</a>，报名请打开 <a>https://forms.example.com/join</a>。</p><script>window.hurt = true</script>`,
})

export const news: Feature<'news'> = {
  key: 'news',
  seed() {
    const categories = Object.keys(titles).map((name, index) => ({ id: `news-category-${index + 1}`, name }))
    // Ids leave room for 100 titles per category: the second title of the second category gets
    // 52101. The first item of a category is 144 hours old and each further one 31 hours older.
    // Visits fall by 97 per item, which stays above zero up to index 29.
    const items = categories.flatMap(({ id, name }, category) =>
      titles[name].map((title, index): StoredNews => ({
        id: String(52000 + category * 100 + index),
        title,
        categoryId: id,
        createTime: Date.now() - (144 + index * 31) * 3_600_000,
        // A few have neither a cover nor visits, as in real companies.
        ...(index % 6 === 3 ? {} : { coverPath: pictureAddress(title), visitors: 2860 - index * 97 }),
      })),
    )
    return { categories, items }
  },
  routes(api, { state }) {
    // Without a category the list holds the news of all categories. Items keep their seeded order,
    // which is newest first within a category but not across categories.
    const published = (request: Request) =>
      pageOf(
        request,
        state.news.items.filter(
          ({ categoryId }) => !request.query.categoryId || categoryId === request.query.categoryId,
        ),
      )
    api.get(`/${newsAPI.detail}/:id`, ({ params }, response) => {
      // The lines below use the item without a check, so they depend on refuse not returning.
      const item = state.news.items.find(({ id }) => id === params.id) ?? refuse(404, 404, 'no such news')
      // Changes the stored item, not a copy. One without visits starts at 0 and shows 1 after its
      // first reading.
      item.visitors = (item.visitors ?? 0) + 1
      // Ids divisible by three come without source and author, even ones without a summary: 52002
      // lacks both, 52001 has both.
      response.json({ ...item, ...articleOf(item) })
    })
    api.get(`/${newsAPI.categories}`, (_request, response) => {
      response.json(state.news.categories)
    })
    api.get(`/${newsAPI.organization}`, (request, response) => {
      response.json(published(request))
    })
    api.get(`/${newsAPI.business}`, (request, response) => {
      memberOf(request)
      response.json(published(request))
    })
  },
}
