/*
 * Serves the AI companion of a course: its id, the timed steps of a section, suggested questions
 * and the questions shown during playback. The answers come from fixed lists in this module, apart
 * from the section and the coach nodes, which are read from the state. The one thing that changes
 * between requests is the counter that rotates the suggestions.
 */
import { studyAPI } from '../../../../src/api/study'
import { memberOf, type PlatformState, type Router } from '../../platform'
import { subtitleFiles } from '../media/renditions'
import { findSection } from './content'
import { sendAllIds } from './sendIds'

const { guide } = studyAPI

const barrage = ['转化率和客单价哪个更重要？', '日报几点更新？', '退货算不算在销售额里？']

/**
 * Times are seconds, and each step begins where the one before ends, so the steps cover 0 to 181
 * without a gap.
 */
export const guideSteps = [
  {
    id: '7801',
    name: '先看销售额',
    newBeginTime: 0,
    newEndTime: 60,
    content:
      '<p>销售额是当天全部成交的合计，<b>不含</b>未付款的订单。</p><p>先和上周同一天比，再和昨天比：周末和工作日的客流差得很多，直接比昨天容易误判。</p><p>如果当天有活动，把活动商品单独列出来看，才知道日常商品卖得怎么样。退货会在退货当天扣除，不会改动原来那一天的日报。</p>',
  },
  { id: '7802', name: '再看客单价', newBeginTime: 60, newEndTime: 120, content: '<p>客单价 = 销售额 ÷ 成交笔数。</p>' },
  {
    id: '7803',
    name: '最后看连带率',
    newBeginTime: 120,
    newEndTime: 181,
    content: '<p>连带率看的是每笔成交买了几件。</p>',
  },
]

/** The AI companion of courses that have one. */
export function guideRoutes(api: Router, state: PlatformState) {
  api.get(`/${guide.companion}:id`, (request, response) => {
    response.json({ knowledgeId: request.params.id.endsWith('403') ? '7590' : '' })
  })
  api.get(`/${guide.inStep}`, (_request, response) => {
    response.json({ result: true })
  })
  api.get(`/${guide.steps}`, (request, response) => {
    memberOf(request)
    const { section } = findSection(state, request.query.resourceId)
    // Steps need both the section's flag and a known length. Their content is taken out, so the
    // client gets names and times here. An empty list also empties projectId and points, which
    // keeps the three consistent.
    const guideList =
      section.guideStudyFlag && section.totalTime ? guideSteps.map(({ content: _, ...step }) => step) : []
    response.json({
      projectId: guideList.length ? '7850' : '',
      guideList,
      points: guideList.length
        ? state.coach.nodes.filter(({ id }) => ['7861', '7862'].includes(id)).map(({ id, name }) => ({ id, name }))
        : [],
    })
  })
  // Asked again, they come in another order.
  let turn = 0
  api.get(`/${guide.recommended}`, (_request, response) => {
    // The counter is shared by all callers and raised before use. On the first call turn is 1, so
    // the three texts come as 7601, 7602, 7600; each id stays with its text.
    turn++
    response.json(
      barrage.map((_, index) => ({
        id: String(7600 + ((index + turn) % barrage.length)),
        content: barrage[(index + turn) % barrage.length],
      })),
    )
  })
  api.get(`/${guide.barrage}`, (request, response) => {
    const [begin, end] = [Number(request.query.beginTime), Number(request.query.endTime)]
    // Questions sit at seconds 12, 52 and 92. The window includes its begin but not its end, so
    // adjoining windows never repeat one: 0 to 52 gives the first, 52 to 100 the other two. A
    // missing bound becomes NaN and matches nothing.
    response.json(
      sendAllIds(
        barrage
          .map((content, index) => ({
            id: String(7610 + index),
            ...(index % 2 ? { content } : { text: content, num: 3 }),
            askTime: 12 + index * 40,
          }))
          .filter(({ askTime }) => askTime >= begin && askTime < end),
      ),
    )
  })
  api.post(`/${guide.barrage}`, (request, response) => {
    memberOf(request)
    // The question is acknowledged but not kept, so it doesn't turn up in the list above.
    response.json({ result: 1 })
  })
  api.get(`/${guide.translations}`, (_request, response) => {
    response.json([
      { translateLanguageCode: 'en', translateFileId: `${subtitleFiles.en},${subtitleFiles.en},${subtitleFiles.en}` },
    ])
  })
}
