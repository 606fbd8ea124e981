import { widgetAPI } from '../../../../packages/service/api'
import type { Competition, Work } from '../../../../packages/service/micro-class'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, type Request } from '../../platform'
import { item, plain, type WidgetPart } from './part'

const kinds = ['生活用品', '数码配件', '图书文具', '节日礼盒'].map((name, index) => ({ id: String(7800 + index), [index % 2 ? 'categoryName' : 'name']: name }))

/** More than a page, some without stock. */
const goods = Array.from({ length: 25 }, (_goods, index) => ({
  id: String(7900 + index), name: `${['保温杯', '蓝牙耳机', '零售的本质（精装版）', '新年礼盒', '帆布袋', '折叠雨伞'][index % 6]} ${index + 1} 号`, masterImgPath: index % 8 === 7 ? '' : pictureAddress(`goods${index}`),
  integral: 90 + ((index * 137) % 900), saleCount: (index * 29) % 120, inventory: index % 5 ? 20 : 0, categoryId: kinds[index % 4].id,
}))

const now = Date.parse('2026-12-24T18:00:00+08:00')
const day = 86_400_000
const works: Work[] = Array.from({ length: 14 }, (_work, index) => ({
  id: String(8300 + index), name: ['三十秒叠好一件衬衫', '顾客的一句话', '我们店的早晨', '春节橱窗', '收银台的微笑'][index % 5] + (index > 4 ? ` ${index + 1}` : ''), coverPath: index % 6 ? pictureAddress(`work${index}`) : '',
  competitionName: '“金牌导购”短视频大赛', member: { fullName: ['李娜', '王强', '赵明'][index % 3] }, praiseTotal: (index * 17) % 90, browseTotal: 300 + index * 41, ...(index === 1 && { competitionPrize: { name: '最佳创意奖' } }),
}))

const shown = { showJoinNum: true, showWorksNum: true, showStatus: true, showOganizer: true, showWorkFrom: true, showContestant: true, showWorkZanNum: true, showViewNum: true, showWinAwards: true }

export const lists: WidgetPart = {
  list: [
    plain('AppProductList', {
      dataSource: '1', showProductType: true, showInStock: true, showExchangeNum: true, style: '1', showComponentName: true, name: '积分商城',
      sortRules: { value: ['2', '1'], options: [{ value: '1', labelI18nKey: 'jux.113419' }, { value: '2', labelI18nKey: 'jux.113420' }] },
    }),
    item('AppProductList', '本月精选', { titleAttr: undefined, dataSource: '2', moduleUniqeId: '88610', style: '2', showComponentName: true, name: '本月精选' }),
    plain('AppMicroclassList', {}, { extraParam: { moduleUniqeId: '88620', tabList: [
      { key: 'tab1', name: '全部竞赛', dataType: '1', dataSource: '1', checked: false, ...shown },
      { key: 'tab2', name: '参赛作品', dataType: '2', dataSource: '1', checked: true, ...shown },
      { key: 'tab3', name: '编辑推荐', dataType: '2', dataSource: '2', id: '88630', ...shown },
      { key: 'tab4', name: '模板', dataType: '1', dataSource: '2', id: '88640', fromTemplate: true, ...shown },
    ] } }),
  ],
  seed({ homePages: { contents } }) {
    let id = 5900
    const pick = (moduleConfigId: string, ids: string[]) => {
      contents[moduleConfigId] = ids.map((dataId, sort) => ({ id: String(id++), dataId, dataType: 0, moduleConfigId, sort, appSort: sort, imagePath: '', appImagePath: '' }))
    }
    // One of each has been withdrawn since.
    pick('88610', ['7905', '7901', '1', '7912', '7903'])
    pick('88630', ['8307', '1', '8301', '8304'])
  },
  routes(api, { state }) {
    const at = (path: string) => `/api/v1/${path}`
    const found = (request: Request) => {
      const { categoryId, orderBy, order, showType } = request.query
      const rows = goods.filter(one => (!categoryId || one.categoryId === categoryId) && (showType !== '1' || one.inventory > 0))
      const value = (one: typeof goods[number]) => orderBy === '1' ? one.saleCount : one.integral
      if (orderBy) rows.sort((a, b) => (value(a) - value(b)) * (order === '2' ? -1 : 1))
      return pageOf(request, rows)
    }
    api.get(at(widgetAPI.goodsKinds), (request, response) => { memberOf(request); response.json(kinds) })
    api.get(at(widgetAPI.goodsKindsGuest), (_request, response) => { response.json(kinds) })
    api.get(at(widgetAPI.poolGoods), (request, response) => { memberOf(request); response.json(found(request)) })
    api.get(at(widgetAPI.poolGoodsGuest), (request, response) => { response.json(found(request)) })
    const byIds = <T extends { id: string }>(rows: T[]) => ({ query }: Request) => rows.filter(({ id }) => String(query.ids).split(',').includes(id))
    api.get(at(widgetAPI.goodsByIds), (request, response) => { response.json(byIds(goods)(request)) })
    for (const path of [widgetAPI.customPages, widgetAPI.homeContentPage, widgetAPI.homeContentPageV2]) {
      api.get(at(path), (request, response) => { response.json(pageOf(request, String(request.query.moduleHomeConfigId).split(',').flatMap(id => state.homePages.contents[id] ?? []))) })
    }

    const competitions = (): Competition[] => [1, 2, 3, 6, 5, 0].map((currentStatus, index) => {
      const { id, name, coverPath } = state.resources.competitions[index % state.resources.competitions.length]
      return { id: index < 2 ? id : String(8200 + index), name: index < 2 ? name : `${name}（第 ${index} 届）`, coverPath, currentStatus, competitionBegin: index === 2 ? undefined : now - 20 * day, competitionEnd: now + index * 5 * day, holdName: '培训中心', scjoinMemberCount: 120 * index, uploadCount: 33 * index }
    })
    for (const guest of ['', '/guest']) {
      const check = (request: Request) => { if (!guest) memberOf(request) }
      api.get(at(widgetAPI.poolCompetitions + guest), (request, response) => { check(request); response.json(pageOf(request, competitions())) })
      api.get(at(widgetAPI.poolWorks + guest), (request, response) => {
        check(request)
        const heat = Number(request.query.sort) === 2
        response.json(pageOf(request, heat ? [...works].sort((a, b) => (b.praiseTotal ?? 0) - (a.praiseTotal ?? 0)) : works))
      })
      api.get(at(widgetAPI.competitionsByIds + guest), (request, response) => { check(request); response.json(byIds(competitions())(request)) })
    }
    api.get(at(widgetAPI.worksByIds), (request, response) => { response.json(byIds(works)(request)) })
  },
}
