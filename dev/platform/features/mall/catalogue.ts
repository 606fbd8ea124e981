/*
 * Serves the browsing side of the mall: banners, categories, home page selections, search and
 * details. The routes go through answer, which asks for a signed-in member, hands over a fresh
 * copy of the goods list and passes the result through sendIds. Nothing here changes the stored
 * goods.
 */
import { mallApi } from '../../../../src/api/mall'
import type { GoodsDetail, MallBanner } from '../../../../src/apis/mall'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, type Platform, type Request, type Router } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findGoods, type StoredGoods } from '../goods'

const { imall } = mallApi
const onHome = 4

/**
 * Builds a comparator that puts the largest value first; negate the value for the opposite order.
 */
const by = (value: (goods: StoredGoods) => number) => (one: StoredGoods, other: StoredGoods) =>
  value(other) - value(one)

function found(request: Request, goods: StoredGoods[]) {
  const {
    name = '',
    categoryId,
    integralStart,
    integralEnd,
    order = 'desc',
  } = request.query as Record<string, string | undefined>
  // Both bounds are inclusive. An empty or missing one falls back to 0 or Infinity, so a start of
  // 100 with an empty end means 100 and up.
  const rows = goods.filter(
    one =>
      one.name.includes(name) &&
      (!categoryId || one.categoryId === categoryId) &&
      one.integral >= Number(integralStart || 0) &&
      one.integral <= Number(integralEnd || Infinity),
  )
  rows.sort(by(({ releaseTime }) => (order === 'asc' ? -releaseTime : releaseTime)))
  return rows
}

/** What the mall shows of the goods. */
export function catalogueRoutes(api: Router, { state }: Platform) {
  const answer = (path: string, run: (goods: StoredGoods[], request: Request) => unknown) =>
    api.get(`/${path}`, (request, response) => {
      memberOf(request)
      // The copy lets a route sort in place, as exchangeList does, without reordering the stored
      // list. The goods in it are shared, so don't change them.
      response.json(sendIds(run([...state.goods.items], request)))
    })

  // Takes the eighth item, so the seed needs at least that many.
  answer(imall.banner, (goods): MallBanner[] => [
    { id: '83001', path: pictureAddress('积分商城新年兑换季'), goodsId: goods[7].id },
    { id: '83002', path: pictureAddress('学习积分清零提醒'), linkAddress: 'https://news.example.com/points' },
  ])
  answer(imall.category, () => state.goods.categories)
  answer(imall.recommendList, goods => ({ items: goods.slice(0, onHome), recordCount: onHome }))
  answer(imall.exchangeList, goods => goods.sort(by(({ saleCount }) => saleCount)).slice(0, onHome))
  // Sorts copies, since the category lists below rely on the original order. Heat is sales per
  // piece in stock: 30 sold with 10 left scores 3, and with none left the divisor is 1 and the
  // score 30.
  answer(imall.aggregateList, goods => ({
    new: [...goods].sort(by(({ releaseTime }) => releaseTime)).slice(0, onHome),
    hot: [...goods].sort(by(({ saleCount, inventory }) => saleCount / (inventory || 1))).slice(0, onHome),
    ...Object.fromEntries(
      state.goods.categories.map(({ id }) => [
        id,
        goods.filter(({ categoryId }) => categoryId === id).slice(0, onHome),
      ]),
    ),
  }))
  answer(imall.goodList, (goods, request) => pageOf(request, found(request, goods)))
  answer(`${imall.goodDetail}/:id`, (_goods, { params }): GoodsDetail => {
    const one = findGoods(state, params.id)
    // The list's own picture comes first, followed by one made from the name.
    return { ...one, images: [{ path: one.masterImgPath }, { path: pictureAddress(one.name) }] }
  })
}
