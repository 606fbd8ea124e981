/*
 * Offers goods, competitions and works as list widgets of the branch page and answers the requests
 * behind them. The seed stores hand-picked ids under module ids such as '88610', which the widgets
 * carry too, so content rows can be read by module and their `dataId` values resolved through the
 * look-ups by ids. The pool routes instead take their rows straight from the shared state and page
 * them. The seed reads goods and works, so both must be in the state before it runs.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { memberOf, pageOf, type Request } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import type { StoredGoods } from '../goods'
import { item, plain, type WidgetPart } from './part'

const shown = {
  showJoinNum: true,
  showWorksNum: true,
  showStatus: true,
  showOganizer: true,
  showWorkFrom: true,
  showContestant: true,
  showWorkZanNum: true,
  showViewNum: true,
  showWinAwards: true,
}

/** What lists and look-ups tell of goods; the rest stands on their own page. */
const toldOf = ({ id, name, masterImgPath, integral, saleCount }: StoredGoods) => ({
  id,
  name,
  masterImgPath,
  integral,
  saleCount,
})

export const lists: WidgetPart = {
  list: [
    plain('AppProductList', {
      dataSource: '1',
      showProductType: true,
      showInStock: true,
      showExchangeNum: true,
      style: '1',
      showComponentName: true,
      name: '积分商城',
      sortRules: {
        value: ['2', '1'],
        options: [
          { value: '1', labelI18nKey: 'jux.113419' },
          { value: '2', labelI18nKey: 'jux.113420' },
        ],
      },
    }),
    item('AppProductList', '本月精选', {
      titleAttr: undefined,
      dataSource: '2',
      moduleUniqeId: '88610',
      style: '2',
      showComponentName: true,
      name: '本月精选',
    }),
    plain(
      'AppMicroclassList',
      {},
      {
        extraParam: {
          moduleUniqeId: '88620',
          tabList: [
            { key: 'tab1', name: '全部竞赛', dataType: '1', dataSource: '1', checked: false, ...shown },
            { key: 'tab2', name: '参赛作品', dataType: '2', dataSource: '1', checked: true, ...shown },
            { key: 'tab3', name: '编辑推荐', dataType: '2', dataSource: '2', id: '88630', ...shown },
            { key: 'tab4', name: '模板', dataType: '1', dataSource: '2', id: '88640', fromTemplate: true, ...shown },
          ],
        },
      },
    ),
  ],
  // Needs at least 16 goods and 7 works, as it takes items[15] and works[6]; with fewer, reading
  // `.id` throws.
  seed({ homePages: { contents }, goods, competitions: { works } }) {
    // One counter for both picks keeps the content ids apart: goods take 5900 to 5904, works 5905
    // to 5908.
    let id = 5900
    // Replaces whatever the module held; the position in `ids` becomes the sort.
    const pick = (moduleConfigId: string, ids: string[]) => {
      contents[moduleConfigId] = ids.map((dataId, sort) => ({
        id: String(id++),
        dataId,
        dataType: 0,
        moduleConfigId,
        sort,
        appSort: sort,
        imagePath: '',
        appImagePath: '',
      }))
    }
    // One of each has been withdrawn since.
    pick('88610', [goods.items[12].id, goods.items[1].id, '1', goods.items[15].id, goods.items[5].id])
    pick('88630', [works[6].id, '1', works[1].id, works[4].id])
  },
  routes(api, { state }) {
    const at = (path: string) => `/api/v1/${path}`
    // `filter` returns a new array, so the sort leaves the order in the state alone. Category and
    // inventory have to be checked before toldOf, which drops both, and paging comes last so that
    // a page is cut from the sorted whole.
    const found = (request: Request) => {
      const { categoryId, orderBy, order, showType } = request.query
      const rows = state.goods.items.filter(
        one => (!categoryId || one.categoryId === categoryId) && (showType !== '1' || one.inventory !== 0),
      )
      // Any `orderBy` but '1' sorts by integral. Order '2' turns the sign of the difference: 10
      // against 30 gives 20 instead of -20, so 30 comes first.
      const value = (one: StoredGoods) => (orderBy === '1' ? one.saleCount : one.integral)
      if (orderBy) rows.sort((a, b) => (value(a) - value(b)) * (order === '2' ? -1 : 1))
      return sendIds(pageOf(request, rows.map(toldOf)))
    }
    // Categories at odd places carry their name as `categoryName`, so a reader has to accept both
    // fields.
    const categories = () =>
      state.goods.categories.map(({ id, name }, place) => (place % 2 ? { id, categoryName: name } : { id, name }))
    api.get(at(widgetAPI.goodsKinds), (request, response) => {
      memberOf(request)
      response.json(categories())
    })
    api.get(at(widgetAPI.goodsKindsGuest), (_request, response) => {
      response.json(categories())
    })
    api.get(at(widgetAPI.poolGoods), (request, response) => {
      memberOf(request)
      response.json(found(request))
    })
    api.get(at(widgetAPI.poolGoodsGuest), (request, response) => {
      response.json(found(request))
    })
    // Rows come back in the order of the state, not of the ids asked for; unknown ids are dropped,
    // and a repeated one still brings one row.
    const byIds = (rows: { id: string }[], { query }: Request) =>
      sendIds(rows.filter(({ id }) => String(query.ids).split(',').includes(id)))
    api.get(at(widgetAPI.goodsByIds), (request, response) => {
      response.json(byIds(state.goods.items.map(toldOf), request))
    })
    api.post(at(widgetAPI.goodsByIds), (request, response) => {
      response.json(
        sendIds(state.goods.items.filter(({ id }) => String(request.body.ids).split(',').includes(id)).map(toldOf)),
      )
    })
    for (const path of [widgetAPI.customPages, widgetAPI.homeContentPage, widgetAPI.homeContentPageV2]) {
      api.get(at(path), (request, response) => {
        // Modules are joined in the order asked for and paged as one list; a module without
        // content adds nothing.
        response.json(
          pageOf(
            request,
            String(request.query.moduleHomeConfigId)
              .split(',')
              .flatMap(id => state.homePages.contents[id] ?? []),
          ),
        )
      })
    }

    const competitions = () => state.competitions.items
    // Both addresses below are registered twice; the '/guest' ones skip memberOf.
    for (const guest of ['', '/guest']) {
      const check = (request: Request) => {
        if (!guest) memberOf(request)
      }
      api.get(at(widgetAPI.poolCompetitions + guest), (request, response) => {
        check(request)
        response.json(sendIds(pageOf(request, competitions())))
      })
      api.get(at(widgetAPI.competitionsByIds + guest), (request, response) => {
        check(request)
        response.json(byIds(competitions(), request))
      })
    }
    api.get(at(widgetAPI.worksByIds), (request, response) => {
      response.json(byIds(state.competitions.works, request))
    })
  },
}
