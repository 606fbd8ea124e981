/*
 * Serves the pages of the homes in two forms: canvas pages, whose layout travels as JSON text, and
 * template sections, whose rows are worked out on request. A canvas client gets the home with its
 * canvas fields, then a page by id, then the rows of the modules that the layout names. All data
 * comes from the state that makeHomePages seeds, and no route here changes it.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { canvasAPI } from '../../../../src/api/canvas'
import { indexApi } from '../../../../src/api/home'
import { withNulls } from '../../nulls'
import { refuse, type Feature } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { asNumber } from '../resources'
import { makeHomePages, type HomePages } from './layouts'
import { rowsOfSection } from './template'

declare module '../../platform' {
  interface PlatformState {
    homePages: HomePages
  }
}

export const homePages: Feature<'homePages'> = {
  key: 'homePages',
  seed: makeHomePages,
  routes(api, { state }) {
    const address = indexApi()
    /** The text inside has its empty fields as `null`, like every answer. */
    const page = (pages: HomePages['pages'], id: string) => {
      // Takes the text out of the record so that it can be parsed and rewritten; the stored page
      // itself stays as it was.
      const { layout, ...found } = pages[id] ?? refuse(404, 404, 'no such page')
      return { ...found, layout: JSON.stringify(withNulls(JSON.parse(layout))) }
    }

    // A refused home never answers with false: the right side of the || runs instead and refuses
    // with 403 and code 20403.
    api.get(`/${canvasAPI.validateBranchHome}/:id`, ({ params: { id } }, response) => {
      response.json({ result: !state.homePages.refused.includes(id) || refuse(403, 20403, 'not for this member') })
    })
    // Canvas fields are spread last, over those of the home. A home without a canvas entry spreads
    // undefined, which adds nothing.
    api.get(`/${canvasAPI.homebusinessConUrl}/:id`, ({ params: { id } }, response) => {
      const home = state.home.homes.find(home => home.id === id) ?? refuse(404, 404, 'no such home')
      response.json({ ...home, id: asNumber(id), ...state.homePages.canvases[id] })
    })
    // Route paths are matched without the query string, so the part from the question mark on has
    // to go.
    api.get(`/${canvasAPI.enHomeConfigFun.split('?')[0]}`, (_request, response) => {
      response.json([])
    })
    api.get(`/${canvasAPI.page}/:id`, ({ params: { id } }, response) => {
      response.json(page(state.homePages.pages, id))
    })
    api.get(`/${canvasAPI.defaultHome}/:id`, ({ params: { id } }, response) => {
      response.json(page(state.homePages.defaultPages, id))
    })
    api.get(`/${canvasAPI.templates}`, (_request, response) => {
      response.json([{ layout: JSON.stringify({ listApp: [{ cubeLayout: { renderList: [] } }] }) }])
    })

    api.get(`/api/v1/${widgetAPI.homeContent}`, ({ query }, response) => {
      // Several module ids may come at once, separated by commas. Their rows are joined in the
      // order asked for, and modules without contents are skipped.
      const rows = String(query.moduleHomeConfigId)
        .split(',')
        .flatMap(id => state.homePages.contents[id] ?? [])
      // The size limits the joined list, not each module: two modules of five rows with size 6
      // give five and one. Without a size the limit is NaN, which slice takes as 0, so no rows
      // come back.
      response.json(rows.slice(0, Number(query.size)).map(row => ({ ...row, dataId: asNumber(row.dataId) })))
    })

    api.get(`/${address.template}`, ({ query }, response) => {
      response.json(state.homePages.templates[String(query.homeConfigId)] ?? [])
    })
    api.get(`/${address.templateRows}`, (request, response) => {
      const id = String(request.query.moduleHomeConfigId)
      // The request names only the section, not its home, so the templates of all homes are
      // searched.
      const module =
        Object.values(state.homePages.templates)
          .flat()
          .find(module => module.id === id) ?? refuse(404, 404, 'no such section')
      response.json(sendIds(rowsOfSection(state, module, request.memberId).slice(0, Number(request.query.size))))
    })
    // Results follow the order of the store, not that of the ids, and unknown ids are left out
    // silently. BigInt keeps every digit of long ids, where a Number beyond 2^53 may be rounded.
    api.get(`/${address.externalActivities}`, ({ query }, response) => {
      const ids = String(query.ids).split(',')
      response.json(
        state.resources.activities
          .filter(({ id }) => ids.includes(id))
          .map(found => ({ ...found, id: BigInt(found.id) })),
      )
    })
    // An id alone is not enough: a course whose subjectType is not 3 is left out even when asked
    // for.
    api.get(`/${address.externalSubjects}`, ({ query }, response) => {
      const ids = String(query.ids).split(',')
      response.json(
        state.resources.courses
          .filter(({ id, subjectType }) => subjectType === 3 && ids.includes(id))
          .map(found => ({ ...found, id: BigInt(found.id) })),
      )
    })
  },
}
