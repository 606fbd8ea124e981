/*
 * Puts news widgets in five styles on the home and answers their requests from the news in the
 * shared state. Apart from the categories, the answers go through `rows`, which filters by
 * category and then leaves out fields by position. Short lists are cut and reversed, while pages
 * keep the order of the rows.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { pageOf, type Request } from '../../platform'
import { item, plain, type WidgetPart } from './part'

const shown = { switchCategory: true, switchCreateTime: true, moduleUniqeId: '88510' }

/** News as homes show them: out of order, some without a cover, a category or a place. */
export const newsModules: WidgetPart = {
  home: [
    item('AppNews', '企业新闻', { style: 2, ...shown }),
    plain('AppNews', { style: 1, ...shown, nameIsShow: true, name: '新闻列表', moreIsShow: true, moreName: '更多' }),
    item('AppNews', '专题报道', { style: '3', ...shown }),
    item('AppNews', '新闻分类', { style: 4, switchCategoryShow: true, ...shown }),
    item('AppNews', '焦点', { style: 5, ...shown }),
  ],
  routes(api, { state }) {
    // The index counts after the category filter, so the same article may lack other fields once a
    // category is chosen. Without a cover of its own, row 1 gets the default path and row 2 none;
    // row 2 also has no `sort`.
    const rows = ({ query }: Request) => {
      const { items, categories } = state.news
      return items
        .filter(({ categoryId }) => !query.categoryId || categoryId === query.categoryId)
        .map(({ id, title, coverPath, createTime, categoryId }, index) => ({
          id,
          title,
          createTime,
          status: 1,
          sort: index === 2 ? undefined : index,
          summary: index % 2 ? `${title}，详情请阅读全文。` : undefined,
          // An editor's page writes the path of its own default cover.
          coverPath: coverPath ?? (index % 2 ? 'images/default-cover/default_news.jpg' : undefined),
          categoryName: index === 1 ? undefined : categories.find(({ id }) => id === categoryId)?.name,
        }))
    }
    for (const path of [
      widgetAPI.news,
      widgetAPI.businessNews,
      widgetAPI.newsConfigured,
      widgetAPI.businessNewsConfigured,
    ]) {
      api.get(`/api/v1/${path}`, (request, response) => {
        // Cutting comes before reversing: size 3 gives rows 2, 1, 0, not the last three. A missing
        // or zero size means 7.
        response.json(
          rows(request)
            .slice(0, Number(request.query.size) || 7)
            .reverse(),
        )
      })
    }
    api.get(`/api/v1/${widgetAPI.newsCategories}`, (_request, response) => {
      response.json(state.news.categories)
    })
    for (const path of [widgetAPI.newsPages, widgetAPI.businessNewsPages]) {
      api.get(`/api/v1/${path}`, (request, response) => {
        response.json(pageOf(request, rows(request)))
      })
    }
  },
}
