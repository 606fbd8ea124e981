import { widgetAPI } from '../../../../packages/service/api'
import type { CircleCard, EnjoyAccount, SharedContentCard } from '../../../../packages/service/knowledge-operation'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import { refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { communityWritingRoutes, type WrittenArticle } from './writing'

interface Community { accounts: (EnjoyAccount & { at: number })[], circles: (CircleCard & { at: number })[], articles: (SharedContentCard & WrittenArticle & { at: number })[], /** By editors, in their order. */ chosen: string[] }

declare module '../../platform' {
  interface PlatformState { community: Community }
}

const now = Date.parse('2026-12-24T18:00:00+08:00')
const hour = 3_600_000

const accounts = ['陈列老王', '门店数据小组', '奥瑞培训中心', '咖啡师阿杰', '安全生产办公室', '新人成长日记', '冷链小课堂', '阿宁的英语角', '华东大区快讯', '收银台的故事', '咖啡豆研究所', '数据分析师小周', '陈列灵感库', '店长夜谈']
const circles = ['陈列研究社', '数据爱好者', '值班经理互助圈', '新品试吃团', '跑步打卡', '读书会', '新店筹备组', '冷柜维护', '英语晨读', '客服话术', '财务答疑', '物流调度', '摄影爱好者']
const articles = ['把复杂的流程讲给新人听', '三张图看懂冷链配送', '我的第一个万元销售日', '会员日活动复盘', '社区店如何留住老顾客', '值班经理的一天', '把投诉变成好评', '十分钟晨会这样开', '新店开业前的清单', '从三张小票看客单价', '冷柜除霜记', '给新同事的第一封信', '年货节排班心得']

const accountId = (index: number) => longId('community', index)
const circleId = (index: number) => longId('community', 100 + index)
const articleId = (index: number) => longId('community', 200 + index)

/** Rows by the query type that every list of the community sends. */
function asked<T extends { id: string, at: number }>({ community: { chosen } }: PlatformState, rows: T[], heat: (row: T) => number, { query }: Request) {
  const { page = 1, pageSize = 10 } = query
  const isChosen = (row: T) => chosen.includes(row.id)
  const newest = (list: T[]) => [...list].sort((a, b) => b.at - a.at)
  const byType: Record<string, () => T[]> = {
    1: () => [...rows].sort((a, b) => heat(b) - heat(a)), 2: () => newest(rows), 3: () => newest(rows.filter(isChosen)),
    4: () => rows.filter(isChosen).sort((a, b) => chosen.indexOf(a.id) - chosen.indexOf(b.id)),
  }
  return sendIds((byType[String(query.type)] ?? (() => rows))().slice((Number(page) - 1) * Number(pageSize), Number(page) * Number(pageSize)))
}

export const findArticle = ({ community }: PlatformState, id: unknown) => community.articles.find(article => article.id === String(id)) ?? refuse(404, 404, 'no such article')

/** The sharer community: accounts, their circles and what they publish. */
export const community: Feature<'community'> = {
  key: 'community',
  seed: () => ({
    accounts: accounts.map((name, index) => ({
      id: accountId(index), name, desc: `${name}的经验与心得，每周更新，欢迎留言交流。`, contentNum: 12 + index * 31, attentionNum: index < 6 ? 12_345 - index * 2100 : 900 - index * 40, enjoyType: index % 3,
      headPortraitPath: index % 4 === 3 ? '' : pictureAddress(name), at: now - index * hour,
    })),
    circles: circles.map((name, index) => ({
      id: circleId(index), name, coverPath: index === 2 ? '' : pictureAddress(name), popluarNum: index < 5 ? 23_400 - index * 5200 : 900 - index * 50, contentNum: index < 5 ? 420 - index * 60 : 40 - index, at: now - (index < 5 ? (index * 3) % 5 : index) * hour,
    })),
    articles: articles.map((title, index) => ({
      id: articleId(index), title, coverPath: index === 1 ? '' : pictureAddress(title), headPortrait: '', enjoyType: index % 3, shareName: ['陈列老王', '奥瑞培训中心', '咖啡师阿杰'][index % 3],
      readNum: index < 5 ? 12_345 - index * 2900 : 600 - index * 30, discuss: Math.max(0, 36 - index * 7), at: now - (index < 5 ? (index * 2) % 5 : index) * hour,
    })),
    chosen: [accountId(2), accountId(0), circleId(2), circleId(4), articleId(3), articleId(1)],
  }),
  routes(api, platform) {
    const { state } = platform
    communityWritingRoutes(api, platform)
    const at = (path: string) => `/api/v1/${path}`
    api.get(at(widgetAPI.enjoyAccounts), (request, response) => { response.json(asked(state, state.community.accounts, ({ attentionNum }) => attentionNum ?? 0, request)) })
    api.get(at(widgetAPI.circles), (request, response) => { response.json({ data: asked(state, state.community.circles, ({ popluarNum }) => popluarNum ?? 0, request) }) })
    api.get(at(widgetAPI.sharedContents), (request, response) => { response.json(asked(state, state.community.articles.filter(({ auditStatus }) => auditStatus !== 0), ({ readNum }) => readNum ?? 0, request)) })
    api.post(at(widgetAPI.read), ({ body }, response) => {
      const article = findArticle(state, body.businessId)
      article.readNum = (article.readNum ?? 0) + 1
      response.json({ data: true })
    })
  },
}
