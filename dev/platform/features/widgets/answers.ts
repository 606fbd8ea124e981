/*
 * Makes services alternate between the forms their answers can take, so that callers meet each of
 * them. For every listed path a handler replaces `response.json` before the real route runs, and
 * the route then answers through the replacement without knowing. This works only if
 * `answerByTurns` is called before the routes are registered.
 */
import { branchListAPI } from '../../../../engine/branch/api'
import { centreAPI } from '../../../../engine/center/api'
import { widgetAPI } from '../../../../packages/service/api'
import type { Router } from '../../platform'
import { sendTexts } from '../courseStudy/sendIds'

/** Services of the widgets that put their answer into `data`, or don't. */
const wrapping: (keyof typeof widgetAPI)[] = [
  'courses',
  'gensee',
  'exams',
  'research',
  'classes',
  'activities',
  'lives',
  'competitions',
  'practiceKinds',
  'courseSections',
  'studyTasks',
  'todos',
  'satisfaction',
  'classReports',
  'ojtTasks',
  'usesNewOjt',
  'invigilatedExams',
  'judgedWorks',
  'banners',
  'position',
  'courseSiteSignOn',
  'bookVendor',
  'news',
  'businessNews',
  'newsCategories',
  'newsPages',
  'businessNewsPages',
  'branchShow',
  'homeContent',
  'homeContentPage',
  'homeContentPageV2',
  'sharedLibrary',
  'lecturers',
  'enjoyAccounts',
  'circles',
  'sharedContents',
  'poolCompetitions',
  'poolWorks',
  'competitionsByIds',
  'worksByIds',
  'goodsKinds',
  'goodsKindsGuest',
  'poolGoods',
  'poolGoodsGuest',
  'goodsByIds',
]
/** Services whose codes, counts and times may leave as text. */
const textual = [
  widgetAPI.studyTasks,
  widgetAPI.todos,
  widgetAPI.satisfaction,
  widgetAPI.classes,
  ...Object.values(branchListAPI.activities),
  branchListAPI.study,
  branchListAPI.knowledge,
  centreAPI.followMe,
  centreAPI.teamMember,
  centreAPI.myManageClass,
  centreAPI.lessonRecord,
  centreAPI.lecturerCourseDetail,
  centreAPI.entries,
]

/** Widgets and whole lists join the address differently. */
const at = (path: string) => [`/api/v1/${path}`, `/api/v1/${path.replace(/^\//, '')}`]

/** Each service answers in every form that it has, by turns. Stands before the routes. */
export function answerByTurns(api: Router) {
  const inForms = (paths: string[], form: (body: unknown) => unknown, every: number) => {
    // Several names may share one path. Without the set such a path would be handled twice and its
    // answer wrapped twice.
    for (const path of new Set(paths)) {
      let turn = 0
      // Both spellings of an address share one counter.
      api.all(at(path), (_request, response, next) => {
        // Keeps the present `json`, which may already be the replacement from an earlier call of
        // `inForms`.
        const send = response.json.bind(response)
        // With `every` at 1, each second answer changes. With 2, the first two go out as they are,
        // the next two changed, and so on.
        const changes = Math.floor(turn++ / every) % 2 > 0
        // Refusals keep their form. The status is read on sending, when the route has already set
        // it.
        response.json = body => send(changes && response.statusCode < 400 ? form(body) : body)
        next()
      })
    }
  }
  inForms(
    wrapping.map(name => widgetAPI[name]),
    data => ({ data }),
    1,
  )
  inForms(['system/home-config/config'], data => ({ data }), 1)
  inForms(textual, sendTexts, 2)
}
