/*
 * Fills the custom layout and the mock exam widgets of the showcase home and answers what they ask
 * for. The seed writes rows into the shared contents of the homes, keyed by module id, and the
 * widgets refer to them by that id. The clip route reads the same rows to decide whether a course
 * may be watched from a home, so what is seeded here also governs access.
 */
import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { widgetAPI } from '../../../../packages/service/api'
import { courseAPI } from '../../../../src/api/study'
import { pictureAddress } from '../../pictures'
import { refuse } from '../../platform'
import { findCourse, findSection, sectionsOf } from '../courseStudy/content'
import { item, type WidgetPart } from './part'

/**
 * Lets many widgets share one module and differ in style alone: most of the mock exam widgets
 * below show the rows of 87010.
 */
const mocks = (moduleUniqeId: string, style: number, more: object = {}) => ({ moduleUniqeId, style, ...more })
/**
 * The tab ids are module ids too; the seed gives each its own rows.
 */
const tabs = [
  { id: '87051', name: '食品安全' },
  { id: '87052', name: '陈列' },
]

/** Categories of mock exams; the last one has been deleted since it was picked. */
const picks = [
  ['pc-food', '食品安全'],
  ['pc-fire', '消防安全'],
  ['pc-display', '商品陈列'],
  ['pc-safety', '安全规范'],
  ['pc-operation', '营运'],
  ['pc-store', '门店岗位'],
  ['pc-gone', '已停用的分类'],
  ['pc-food', '食品安全（新版）'],
]

/**
 * Resolved from this module's place, so it doesn't depend on the directory the program was started
 * in.
 */
const clip = (name: string) => fileURLToPath(new URL(`../media/files/${name}`, import.meta.url))

export const customLayouts: WidgetPart = {
  home: [
    item('AppCustom', '边看边学', {
      moduleUniqeId: '87000',
      tagOffModuleId: '87000',
      style: 4,
      showType: true,
      showMyStudy: true,
    }),
    item('AppPracticeExam', '模拟考试', mocks('87010', 1)),
    item('AppPracticeExam', '按岗位练习', mocks('87050', 5, { tagList: tabs })),
    item('AppPracticeExam', '热门练习', mocks('87010', 7)),
    item('AppPracticeExam', '每周一练', mocks('87010', 6)),
    item('AppPracticeExam', '今日推荐', mocks('87010', 3)),
    item('AppPracticeExam', '全部分类', mocks('87010', 8)),
    item('AppPracticeExam', '考前必练', mocks('87010', 2)),
  ],
  // Needs the courses and the contents of the homes in the state already.
  seed({ homePages: { contents }, resources: { courses } }) {
    let id = 5600
    // Rows number themselves from 5600 across all modules. `sort` starts at 0, and each third row,
    // with 0, 3 or 6, goes without an app picture.
    const row = (moduleConfigId: string, dataId: string, dataType: number, dataName: string, sort: number) => ({
      id: String(id++),
      dataId,
      dataType,
      dataName,
      moduleConfigId,
      sort,
      appSort: sort,
      imagePath: '',
      appImagePath: sort % 3 ? pictureAddress(dataName) : '',
    })
    // The inner `id` is the course's and becomes `dataId`, which the clip route compares; the
    // row's own id still comes from the counter outside.
    contents['87000'] = courses.slice(0, 3).map(({ id, name }, sort) => row('87000', id, 9, name, sort))
    contents['87010'] = picks.map(([category, name], sort) => row('87010', category, 13, name, sort))
    contents['87051'] = picks.slice(0, 2).map(([category, name], sort) => row('87051', category, 13, name, sort))
    contents['87052'] = picks.slice(2, 3).map(([category, name], sort) => row('87052', category, 13, name, sort))
  },
  routes(api, platform) {
    const { state } = platform
    api.get(`/api/v1/${widgetAPI.courseSections}`, ({ query }, response) => {
      // Kept as texts, so the section types are turned into texts for the comparison. Each course
      // gives at most three matching sections.
      const types = String(query.types).split(',')
      response.json(
        String(query.ids)
          .split(',')
          .map(id => ({
            id: BigInt(id),
            courseChapterSections: sectionsOf(findCourse(state, id))
              .filter(({ sectionType }) => types.includes(String(sectionType)))
              .slice(0, 3)
              .map(({ resourceId, sectionType, isCloud }) => ({ resourceId, sectionType, isCloud })),
          })),
      )
    })
    api.get(`/api/v1/${widgetAPI.safeFile}:id`, ({ params: { id } }, response) => {
      response.json({ path: `/files/media/${id}/audio.mp3` })
    })
    // Members and guests may see what an editor put on a home, and only that.
    api.get(`/${courseAPI().homeClipUrl}`, async ({ query }, response) => {
      const { course } = findSection(state, query.attachmentId)
      // A module without contents gives undefined, which is refused like a course that isn't in
      // the list.
      const isThere = state.homePages.contents[String(query.homeModuleConfigId)]?.some(
        ({ dataId }) => dataId === course.id,
      )
      if (!isThere) refuse(403, 403, 'not on this home')
      const token = String(query.access_token ?? '')
      // No token means a guest, who may watch. A token that is sent must belong to a running
      // session.
      if (token && !state.members.sessions.has(token)) refuse(403, 403, 'an old login')
      response
        .type('application/vnd.apple.mpegurl')
        .send((await readFile(clip('sd.m3u8'), 'utf8')).replaceAll('sd.mp4', '/files/home-clips/sd.mp4'))
    })
    // The playlist above is rewritten to point here. Its bare `sd.mp4` would otherwise be looked
    // up beside the address of the playlist service.
    api.get('/files/home-clips/sd.mp4', (_request, response) => {
      response.sendFile(clip('sd.mp4'))
    })

    // A deleted category is missing from the answer, and the order is reversed, so callers have to
    // match by id. For `pc-food,pc-gone,pc-fire` this sends `pc-fire` with 240 and then `pc-food`
    // with 120.
    api.post(`/api/v1/${widgetAPI.practiceKinds}`, ({ body }, response) => {
      response.json(
        String(body.ids)
          .split(',')
          .filter(id => id !== 'pc-gone')
          .map((id, index) => ({ id, visitors: 120 * (index + 1) }))
          .reverse(),
      )
    })
  },
}
