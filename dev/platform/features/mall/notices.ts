/*
 * Makes and serves two separate kinds of notices. The mall's own are listed in pages, and opening
 * one marks it as read for that member, in a Set of ids under state.mall.read. Those of
 * organisations come in one piece with their content, and their read mark sits on the notice
 * itself, set by a separate request. Both get their HTML from text when they are sent, so the
 * stored notices hold none.
 */
import { mallApi } from '../../../../src/api/mall'
import { sysAPI } from '../../../../src/api/system'
import type { MallNotice, Notice } from '../../../../src/apis/mall'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type Platform, type Router } from '../../platform'

const { imall, notice } = mallApi
const hour = 3_600_000
const day = 24 * hour

/** Editors paste what they like: links around pictures and bold words, and now and then a script. */
const text = (title: string) => `<p>各位同事：</p><p><strong>${title}</strong>。请在兑换前确认收货信息。</p>
<p><img src="${pictureAddress(title)}" width="900" onerror="window.hurt = true"></p>
<p>详情请见 <a href="https://news.example.com/mall/rules"><b>兑换规则</b></a>。</p><script>window.hurt = true</script>`

/**
 * The entries differ on purpose in what they carry: unread, read with and without
 * announcementDetail, a very long title, and one without a publishTime, so a client must cope with
 * its absence.
 */
export const makeNotices = (now = Date.now()): Notice[] => [
  {
    id: '81001',
    title: '关于 2027 年春节期间积分商城发货安排的通知',
    publishTime: now - 3 * hour,
    organization: { name: '奥瑞零售集团' },
    isRead: 0,
  },
  {
    id: '81002',
    title: '年度学习积分将于 12 月 31 日 24 时清零，请尽快兑换；已提交但未发货的订单不受影响，疑问请联系培训中心',
    publishTime: now - 2 * day,
    organization: { name: '培训中心' },
    isRead: 1,
    announcementDetail: { readStatus: 1 },
  },
  {
    id: '81003',
    title: '“金牌店长”评选结果公示',
    publishTime: now - 9 * day,
    organization: { name: '华东大区' },
    isRead: 1,
  },
  {
    id: '81004',
    title: '客服热线变更说明',
    organization: { name: '奥瑞零售集团' },
    isRead: 1,
    announcementDetail: { readStatus: 1 },
  },
]

/**
 * These name the first five notices. The others are numbered downwards from their index, from 25
 * at index 5 to 6 at index 24, and lie three days apart with the newest first.
 */
const titles = [
  '新年兑换季：部分礼品限时八折',
  '图书文具类新品上架',
  '苏州自提点搬至物流园北门',
  '关于仿冒兑换链接的提醒',
  '每人限兑商品说明',
]

/** 25: more than two pages. */
export const makeMallNotices = (now = Date.now()): MallNotice[] =>
  Array.from({ length: 25 }, (_, index) => ({
    id: String(82001 + index),
    title: index < titles.length ? titles[index] : `第 ${30 - index} 期积分商城上新`,
    publishTime: now - index * 3 * day - hour,
    publisher: '积分商城',
    ...(index % 2 ? {} : { summary: '本公告适用于所有在职员工。' }),
  }))

export function noticeRoutes(api: Router, { state }: Platform) {
  // Creates the member's Set on first use, so callers can ask and add without checking.
  const read = (memberId: string) => (state.mall.read[memberId] ??= new Set())
  // Marks copies, so one member's reading doesn't show for another. Unread gives undefined, which
  // JSON leaves out.
  const shown = (memberId: string) =>
    state.mall.mallNotices.map((one): MallNotice => ({ ...one, isRead: read(memberId).has(one.id) ? 1 : undefined }))

  api.get(`/${imall.notice}`, (request, response) => {
    // The newest three, as the list is stored from new to old.
    response.json(shown(memberOf(request)).slice(0, 3))
  })
  api.get(`/${notice.noticeList}`, (request, response) => {
    response.json(pageOf(request, shown(memberOf(request))))
  })
  api.get(`/${notice.noticeDetails}/:id`, (request, response) => {
    const found =
      state.mall.mallNotices.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such notice')
    // Comes after the lookup, so an unknown id leaves no trace among the read ones.
    read(memberOf(request)).add(found.id)
    response.json({ ...found, content: text(found.title) })
  })

  api.get(`/${notice.businessNotices}`, (request, response) => {
    memberOf(request)
    response.json(state.mall.notices.map(one => ({ ...one, content: text(one.title) })))
  })
  api.put(`/${sysAPI().insertReadStatus}/:id`, (request, response) => {
    memberOf(request)
    const found = state.mall.notices.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such notice')
    // Sets both marks together, since a client may look at either.
    Object.assign(found, { isRead: 1, announcementDetail: { readStatus: 1 } })
    response.json({ result: 1 })
  })
}
