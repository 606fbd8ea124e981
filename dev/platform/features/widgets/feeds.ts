/*
 * Supplies the discussion, sharing, branch and lecturer widgets of the showcase home. The seed
 * adds posts and a board of lecturers to the shared state, while the shared libraries are a
 * constant list and the branches are read from the homes as they stand at the request. Several
 * routes serve two addresses with one handler, and lists come either page by page or cut to a
 * size, depending on the query.
 */
import { studyListAPI } from '../../../../src/api/studyLists'
import { widgetAPI } from '../../../../packages/service/api'
import type { LecturerRow } from '../../../../packages/service/training'
import { pictureAddress } from '../../pictures'
import { pageOf, refuse } from '../../platform'
import { asNumber } from '../resources'
import { postsOn } from '../comments/posts'
import { portraitAddress } from '../personalInfo/portraits'
import { item, type WidgetPart } from './part'

declare module '../../platform' {
  interface PlatformState {
    /** Chosen lecturers, by module. */
    lecturerBoards: Record<string, LecturerRow[]>
  }
}

/**
 * Each entry leaves out something else: the member id, the organization, the level or all details,
 * so that the widgets have to cope with gaps. The id's own name alternates as well: row 9700 has
 * `lecturerId` 9750, row 9701 has `lectureId` 9751.
 */
const lecturers = (): LecturerRow[] =>
  [
    [
      '赵明',
      {
        memberId: '7301958264017381204',
        levelName: '金牌讲师',
        content: '十五年门店运营经验，主讲陈列与动线。',
        organizationName: '培训中心',
        organizationLevel: 4,
        rootOrgShortName: '奥瑞',
      },
    ],
    [
      'Dr. Anna Berg',
      { lecturerType: 1, company: '北欧服务设计所', levelName: '特聘', content: '研究顾客体验与服务流程。' },
    ],
    [
      '孙丽',
      { memberId: '7301958264017381205', levelName: '内训师', organizationName: '华东大区', organizationLevel: 2 },
    ],
    ['周杰', undefined],
    ['钱文博', { levelName: '高级讲师', content: '', organizationLevel: 4, rootOrgName: '奥瑞集团' }],
    ['吴晓', { organizationName: '市场部' }],
    ['郑好', { organizationName: '供应链' }],
  ].map(([lecturerName, lecturer], index) => ({
    id: String(9700 + index),
    [index % 2 ? 'lectureId' : 'lecturerId']: String(9750 + index),
    lecturerName: String(lecturerName),
    appImagePath: index === 1 ? pictureAddress('Anna') : '',
    lecturer: lecturer as LecturerRow['lecturer'],
  }))

/**
 * The fourth library, 9803, has no picture.
 */
const shared = ['新零售公开课', '安全生产资料馆', '领导力书架', '海外门店案例', '服务礼仪集锦'].map((title, index) => ({
  id: String(9800 + index),
  title,
  attachmentPath: index === 3 ? '' : pictureAddress(title),
}))

const community = { companyType: '1', sortingRules: 0 }
/**
 * Widgets of one kind share a module id and differ in style and switches, so the same rows can be
 * compared across layouts.
 */
export const feeds: WidgetPart = {
  home: [
    item('AppDiscussion', '大家在聊', { size: 4, publisher: true, releaseTime: true, likeNum: true, commentNum: true }),
    item('AppKnowledgeEnjoy', '分享号', {
      moduleUniqeId: '88010',
      style: 'layout-1',
      ...community,
      switchContentNum: true,
      switchAttentionNum: true,
    }),
    item('AppSharedCourse', '共享资源库', { moduleUniqeId: '88020', displayRowNum: 2, showName: true }),
    item('AppBranchShow', '分院风采', { moduleUniqeId: '88030', style: 'layout-1' }),
    item('AppBranchShow', '更多分院', { moduleUniqeId: '88030', style: 'layout-2' }),
    item('AppLecturer', '讲师风采', {
      moduleUniqeId: '88040',
      style: '1',
      switchLectureLevel: true,
      switchOrg: true,
      switchProfile: true,
    }),
    item('AppLecturer', '明星讲师', { moduleUniqeId: '88040', style: '2', switchLectureLevel: true, switchOrg: true }),
    item('AppLecturer', '名师介绍', {
      moduleUniqeId: '88040',
      style: '3',
      switchLectureLevel: true,
      switchProfile: true,
    }),
    item('AppKnowledgeCircle', '知识圈', {
      moduleUniqeId: '88050',
      style: 'layout-1',
      ...community,
      switchPopluarNum: true,
      switchContentNum: true,
    }),
    item('AppKnowledgeCircle', '精选知识圈', {
      moduleUniqeId: '88050',
      style: 'layout-2',
      companyType: '3',
      sortingRules: 2,
      switchPopluarNum: true,
    }),
    item('AppKnowledgeContent', '分享内容', {
      moduleUniqeId: '88060',
      style: 'layout-1',
      ...community,
      configRanking: 10,
      browseNum: true,
      rewardNum: true,
    }),
    item('AppKnowledgeContent', '编辑精选', {
      moduleUniqeId: '88060',
      style: 'layout-2',
      companyType: '3',
      sortingRules: 2,
      configRanking: 3,
      browseNum: true,
    }),
  ],
  seed(state) {
    // The posts belong to the showcase home, whose id this is, and are given a time one hour
    // before the seeding. They are added to the comments, which must exist by now.
    state.comments.push(...postsOn('6518203970', Date.now() - 3_600_000))
    // The numeric key becomes the text `88040`, which is what the route looks up.
    state.lecturerBoards = { 88040: lecturers() }
  },
  routes(api, { state }) {
    const at = (path: string) => `/api/v1/${path}`
    api.get(at(widgetAPI.forbidden), (_request, response) => {
      response.json(state.rules.FORBIDDEN_WORDS ?? {})
    })
    for (const path of [widgetAPI.lecturers, widgetAPI.lecturersConfigured]) {
      api.get(at(path), (request, response) => {
        // A module without a board has no rows. The rows are copied, so the state keeps its empty
        // pictures. A lecturer's own picture comes first, then the portrait of the member; with
        // neither, the field drops out of the JSON.
        const rows = (state.lecturerBoards[String(request.query.moduleHomeConfigId)] ?? []).map(row => ({
          ...row,
          appImagePath:
            row.appImagePath ||
            (row.lecturer?.memberId && portraitAddress(state, row.lecturer.memberId, row.lecturerName)),
        }))
        // With `page` the answer is what `pageOf` makes, otherwise a bare array of the first
        // `size` rows. If both are missing, `size` becomes NaN and the array is empty.
        response.json(request.query.page ? pageOf(request, rows) : rows.slice(0, Number(request.query.size)))
      })
    }
    // Complete addresses here, because the last one does without the `/api/v1/` that `at` puts in
    // front.
    for (const path of [
      at(widgetAPI.sharedLibrary),
      at(widgetAPI.sharedLibraryConfigured),
      `/${studyListAPI.libraries}`,
    ])
      api.get(path, (_request, response) => {
        response.json(shared)
      })
    for (const path of [widgetAPI.branchShow, widgetAPI.branchShowConfigured]) {
      api.get(at(path), (request, response) => {
        const { query } = request
        // The home that asks is left out of its own list of branches.
        const homes = state.home.homes.filter(({ id }) => id !== query.orgHomeConfigId)
        // Unlike the lecturers, both ways of asking end in a bare array. The index counts within
        // the piece sent, so the second branch of each page lacks a logo.
        response.json(
          (query.page ? pageOf(request, homes).items : homes.slice(0, Number(query.size))).map(
            ({ id, name }, index) => ({ id: asNumber(id), name, logoPath: index === 1 ? '' : pictureAddress(name) }),
          ),
        )
      })
    }
    // The id is appended directly to the service's path.
    api.get(`${at(widgetAPI.validateBranch)}:id`, ({ params }, response) => {
      // Sends true or refuses with code 20403; the refused ids are kept in the state of the home
      // pages.
      response.json({
        result: !state.homePages.refused.includes(params.id) || refuse(403, 20403, 'not for this member'),
      })
    })
  },
}
