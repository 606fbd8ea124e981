import { studyListAPI } from '../../../../src/api/studyLists'
import { widgetAPI } from '../../../../packages/service/api'
import type { CircleCard, EnjoyAccount, SharedContentCard } from '../../../../packages/service/knowledge-operation'
import type { LecturerRow } from '../../../../packages/service/training'
import { pictureAddress } from '../../pictures'
import { pageOf, refuse, type PlatformState, type Request } from '../../platform'
import { asNumber } from '../resources'
import { item, type WidgetPart } from './part'

interface StoredPost {
  id: string, homeId: string, content: string, commentImage: string[], topStatus: number, essenceStatus: number
  memberName: string, avatarId: string, createTime: number, praiseCount: number, commentCount: number
}
interface Community { accounts: (EnjoyAccount & { at: number })[], circles: (CircleCard & { at: number })[], articles: (SharedContentCard & { at: number })[], chosen: string[] }

declare module '../../platform' {
  interface PlatformState {
    posts: StoredPost[]
    community: Community
    /** The company's rule on posting, as JSON text. */
    forbidden: string
    /** Chosen lecturers, by module. */
    lecturerBoards: Record<string, LecturerRow[]>
  }
}

const now = Date.parse('2026-12-24T18:00:00+08:00')
const hour = 3_600_000

const posts = (homeId: string): StoredPost[] => [
  ['<p class="a">Hello big world</p><img src="x" onerror="window.hurt = true"><script>window.hurt = true</script>', 12, 3],
  ['<p>置顶：春节期间的<strong>排班规则</strong>，请各店店长今天确认。</p>', 88, 21], ['<div>分享一个五分钟晨会模板</div><div>照着念就行</div>', 45, 40], ['<p>冷柜报警以后先找谁？</p>', 3, 9],
].map(([content, praiseCount, commentCount], index) => ({
  id: String(9300 + index), homeId, content: String(content), commentImage: index ? [] : ['photo-1'], topStatus: index === 1 ? 1 : 0, essenceStatus: index === 2 ? 1 : 0,
  memberName: ['李娜', '王强', '赵明', '孙丽'][index], avatarId: '', createTime: now - index * 5 * hour, praiseCount: Number(praiseCount), commentCount: Number(commentCount),
}))

const makeCommunity = (): Community => ({
  accounts: ['陈列老王', '门店数据小组', '奥瑞培训中心', '咖啡师阿杰', '安全生产办公室', '新人成长日记', '冷链小课堂', '阿宁的英语角', '华东大区快讯', '收银台的故事', '咖啡豆研究所', '数据分析师小周', '陈列灵感库', '店长夜谈'].map((name, index) => ({
    id: String(9400 + index), name, desc: `${name}的经验与心得，每周更新，欢迎留言交流。`, contentNum: 12 + index * 31, attentionNum: index < 6 ? 12_345 - index * 2100 : 900 - index * 40, enjoyType: index % 3,
    headPortraitPath: index % 4 === 3 ? '' : pictureAddress(name), at: now - index * hour,
  })),
  circles: ['陈列研究社', '数据爱好者', '值班经理互助圈', '新品试吃团', '跑步打卡', '读书会', '新店筹备组', '冷柜维护', '英语晨读', '客服话术', '财务答疑', '物流调度', '摄影爱好者'].map((name, index) => ({
    id: String(9500 + index), name, coverPath: index === 2 ? '' : pictureAddress(name), popluarNum: index < 5 ? 23_400 - index * 5200 : 900 - index * 50, contentNum: index < 5 ? 420 - index * 60 : 40 - index, at: now - (index < 5 ? (index * 3) % 5 : index) * hour,
  })),
  articles: ['把复杂的流程讲给新人听', '三张图看懂冷链配送', '我的第一个万元销售日', '会员日活动复盘', '社区店如何留住老顾客', '值班经理的一天', '把投诉变成好评', '十分钟晨会这样开', '新店开业前的清单', '从三张小票看客单价', '冷柜除霜记', '给新同事的第一封信', '年货节排班心得'].map((title, index) => ({
    id: String(9600 + index), title, coverPath: index === 1 ? '' : pictureAddress(title), headPortrait: '', enjoyType: index % 3, shareName: ['陈列老王', '奥瑞培训中心', '咖啡师阿杰'][index % 3],
    readNum: index < 5 ? 12_345 - index * 2900 : 600 - index * 30, discuss: Math.max(0, 36 - index * 7), at: now - (index < 5 ? (index * 2) % 5 : index) * hour,
  })),
  chosen: ['9402', '9400', '9502', '9504', '9603', '9601'],
})

const lecturers = (): LecturerRow[] => [
  ['赵明', { memberId: '7301958264017381204', levelName: '金牌讲师', content: '十五年门店运营经验，主讲陈列与动线。', organizationName: '培训中心', organizationLevel: 4, rootOrgShortName: '奥瑞' }],
  ['Dr. Anna Berg', { lecturerType: 1, company: '北欧服务设计所', levelName: '特聘', content: '研究顾客体验与服务流程。' }],
  ['孙丽', { memberId: '7301958264017381203', levelName: '内训师', organizationName: '华东大区', organizationLevel: 2 }],
  ['周杰', undefined],
  ['钱文博', { levelName: '高级讲师', content: '', organizationName: 'null', organizationLevel: 4, rootOrgName: '奥瑞集团' }],
  ['吴晓', { organizationName: '市场部' }], ['郑好', { organizationName: '供应链' }],
].map(([lecturerName, lecturer], index) => ({ id: String(9700 + index), [index % 2 ? 'lectureId' : 'lecturerId']: String(9750 + index), lecturerName: String(lecturerName), appImagePath: index === 1 ? pictureAddress('Anna') : '', lecturer: lecturer as LecturerRow['lecturer'] }))

const shared = ['新零售公开课', '安全生产资料馆', '领导力书架', '海外门店案例', '服务礼仪集锦'].map((title, index) => ({ id: String(9800 + index), title, attachmentPath: index === 3 ? '' : pictureAddress(title) }))

/** Rows by the query type that every list of the community sends. */
function asked<T extends { id: string, at: number }>(state: PlatformState, rows: T[], heat: (row: T) => number, { query }: Request): T[] {
  const { chosen } = state.community
  const { page = 1, pageSize = 10 } = query
  const isChosen = (row: T) => chosen.includes(row.id)
  const newest = (list: T[]) => [...list].sort((a, b) => b.at - a.at)
  const byType: Record<string, () => T[]> = {
    1: () => [...rows].sort((a, b) => heat(b) - heat(a)), 2: () => newest(rows), 3: () => newest(rows.filter(isChosen)),
    4: () => rows.filter(isChosen).sort((a, b) => chosen.indexOf(a.id) - chosen.indexOf(b.id)),
  }
  return (byType[String(query.type)] ?? (() => rows))().slice((Number(page) - 1) * Number(pageSize), Number(page) * Number(pageSize))
}

const community = { companyType: '1', sortingRules: 0 }
export const feeds: WidgetPart = {
  home: [
    item('AppDiscussion', '大家在聊', { size: 4, publisher: true, releaseTime: true, likeNum: true, commentNum: true }),
    item('AppKnowledgeEnjoy', '分享号', { moduleUniqeId: '88010', style: 'layout-1', ...community, switchContentNum: true, switchAttentionNum: true }),
    item('AppSharedCourse', '共享资源库', { moduleUniqeId: '88020', displayRowNum: 2, showName: true }),
    item('AppBranchShow', '分院风采', { moduleUniqeId: '88030', style: 'layout-1' }),
    item('AppBranchShow', '更多分院', { moduleUniqeId: '88030', style: 'layout-2' }),
    item('AppLecturer', '讲师风采', { moduleUniqeId: '88040', style: '1', switchLectureLevel: true, switchOrg: true, switchProfile: true }),
    item('AppLecturer', '明星讲师', { moduleUniqeId: '88040', style: '2', switchLectureLevel: true, switchOrg: true }),
    item('AppLecturer', '名师介绍', { moduleUniqeId: '88040', style: '3', switchLectureLevel: true, switchProfile: true }),
    item('AppKnowledgeCircle', '知识圈', { moduleUniqeId: '88050', style: 'layout-1', ...community, switchPopluarNum: true, switchContentNum: true }),
    item('AppKnowledgeCircle', '精选知识圈', { moduleUniqeId: '88050', style: 'layout-2', companyType: '3', sortingRules: 2, switchPopluarNum: true }),
    item('AppKnowledgeContent', '分享内容', { moduleUniqeId: '88060', style: 'layout-1', ...community, configRanking: 10, browseNum: true, rewardNum: true }),
    item('AppKnowledgeContent', '编辑精选', { moduleUniqeId: '88060', style: 'layout-2', companyType: '3', sortingRules: 2, configRanking: 3, browseNum: true }),
  ],
  seed(state) {
    state.posts = posts('6518203970')
    state.community = makeCommunity()
    state.forbidden = '{"open":0}'
    state.lecturerBoards = { 88040: lecturers() }
  },
  routes(api, { state }) {
    const at = (path: string) => `/api/v1/${path}`
    api.get(at(widgetAPI.comments), ({ query }, response) => {
      const rows = state.posts.filter(({ homeId }) => homeId === query.businessId)
      const sorted = Number(query.orderBy) === 2 ? [...rows].sort((a, b) => b.commentCount - a.commentCount) : rows
      response.json({ items: sorted.slice(0, Number(query.pageSize)), recordCount: rows.length })
    })
    api.get(at(widgetAPI.forbidden), (_request, response) => { response.json({ value: state.forbidden }) })
    api.get(at(widgetAPI.enjoyAccounts), (request, response) => { response.json(asked(state, state.community.accounts, ({ attentionNum }) => attentionNum ?? 0, request)) })
    api.get(at(widgetAPI.circles), (request, response) => { response.json({ data: asked(state, state.community.circles, ({ popluarNum }) => popluarNum ?? 0, request) }) })
    api.get(at(widgetAPI.sharedContents), (request, response) => { response.json(asked(state, state.community.articles, ({ readNum }) => readNum ?? 0, request)) })
    api.post(at(widgetAPI.read), ({ body }, response) => {
      const article = state.community.articles.find(({ id }) => id === String(body.businessId)) ?? refuse(404, 404, 'no such article')
      article.readNum = (article.readNum ?? 0) + 1
      response.json({ data: true })
    })
    for (const path of [widgetAPI.lecturers, widgetAPI.lecturersConfigured]) {
      api.get(at(path), (request, response) => {
        const rows = state.lecturerBoards[String(request.query.moduleHomeConfigId)] ?? []
        response.json({ data: request.query.page ? pageOf(request, rows) : rows.slice(0, Number(request.query.size)) })
      })
    }
    for (const path of [at(widgetAPI.sharedLibrary), at(widgetAPI.sharedLibraryConfigured), `/${studyListAPI.libraries}`]) api.get(path, (_request, response) => { response.json({ data: shared }) })
    for (const path of [widgetAPI.branchShow, widgetAPI.branchShowConfigured]) {
      api.get(at(path), (request, response) => {
        const { query } = request
        const homes = state.home.homes.filter(({ id }) => id !== query.orgHomeConfigId)
        response.json((query.page ? pageOf(request, homes).items : homes.slice(0, Number(query.size))).map(({ id, name }, index) => ({ id: asNumber(id), name, logoPath: index === 1 ? '' : pictureAddress(name) })))
      })
    }
    api.get(`${at(widgetAPI.validateBranch)}:id`, ({ params }, response) => {
      response.json({ result: !state.homePages.refused.includes(params.id) || refuse(403, 20403, 'not for this member') })
    })
  },
}
