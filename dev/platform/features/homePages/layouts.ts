/*
 * Builds the canvas pages, the module contents and the access list of the seeded homes. Layouts
 * only name their modules, while the rows go into one shared contents record, filled by place as a
 * side effect while the layouts are being put together. Picks are resolved to ids of stored
 * resources, so the resources must be seeded before. At the end the layouts become JSON text and
 * are filed under the ids that the canvases refer to.
 */
import type { ConfiguredRow } from '../../../../packages/service/system'
import type { TemplateModule } from '../../../../src/apis/home'
import type { CubeLayout, LayoutItem } from '../../../../engine/common/layout'
import type { PlatformState } from '../../platform'
import { resourcesOf } from '../resources'
import { serviceOfKind } from '../resources/resources'
import { sections } from './template'

/**
 * The layout is a CubeLayout as JSON text, so whoever changes it has to parse it and write it
 * back.
 */
interface CanvasPage {
  id: string
  client: number
  layout: string
}
interface HomePages {
  /** Canvas fields of the homes, by home. */
  canvases: Record<string, { pcCanvasJson?: string; homePageJson?: unknown }>
  pages: Record<string, CanvasPage>
  /** Pages that a canvas shows when none is active. */
  defaultPages: Record<string, CanvasPage>
  /** What editors placed into each module. */
  contents: Record<string, ConfiguredRow[]>
  templates: Record<string, TemplateModule[]>
  /** Homes that only chosen members may see. */
  refused: string[]
}

/**
 * These must equal the ids of the seeded homes, because canvases, templates and refusals are
 * looked up by them.
 */
export const homeIds = {
  company: '6518203947',
  east: '6518203951',
  marketing: '6518203952',
  managers: '6518203961',
  supply: '6518203962',
  digital: '6518203963',
}

/** A module's picks: kind and place in the store of its service. */
type Pick = [kind: number, place: number, cover?: string]

export function makeHomePages(state: PlatformState): HomePages {
  // Rows are served in the order of these arrays, not by sort: the entry spliced into 83040 below
  // comes second although its sort is 9.
  const contents: HomePages['contents'] = {}
  // Runs on across all modules, which keeps row ids unique. The tabs are placed first and use 5200
  // to 5211, so the first row of 83010 is 5212. The hand-written row 5199 lies just below the
  // range.
  let rowId = 5200

  // The place in a pick is an index into the store of the service for its kind, and it must exist
  // there, since the id is read without a check. Calling twice with one module id would replace
  // the earlier rows.
  const place = (moduleId: string, picks: Pick[]) => {
    contents[moduleId] = picks.map(([dataType, index, cover = ''], sort) => ({
      id: String(rowId++),
      dataId: resourcesOf(state, serviceOfKind[dataType])[index].id,
      dataType,
      moduleConfigId: moduleId,
      sort,
      appSort: sort,
      imagePath: '',
      appImagePath: cover,
    }))
    // Handing the id back lets a layout fill a module and name it in one expression.
    return moduleId
  }
  // Works only after place has run for the module; before that there is no list to map.
  const idsOf = (moduleId: string) => contents[moduleId].map(({ dataId }) => dataId)

  // The caller's compAttr is spread last, so it can switch off the two flags set here.
  const custom = (key: string, h: number, compAttr: Record<string, any>): LayoutItem => ({
    name: 'AppCustom',
    key,
    client: 2,
    options: { client: 2, h, w: 375 },
    compAttr: { showType: true, showStudyTimes: true, ...compAttr },
  })
  // Both fields get the same id, and the rows are stored under it.
  const module = (id: string, picks: Pick[]) => ({ moduleUniqeId: place(id, picks), tagOffModuleId: id })
  // Fields in more replace the defaults whole, such as style 3 in place of 1 for the paid courses.
  const title = (name: string, more: object = {}) => ({
    titleAttr: {
      show: true,
      style: 1,
      name,
      moreShow: true,
      moreName: '更多',
      i18n: { moreName: { i18nKey: 'jux.113485' } },
      ...more,
    },
  })

  // Each tab is a module with rows under its own id. The picks are exchanged for the ids they
  // resolve to, so they don't reach the layout. The last tab has no picks and ends with an empty
  // ids list and an empty contents entry.
  const tabs = [
    {
      id: '83021',
      name: '新人',
      picks: [
        [9, 1],
        [9, 6],
        [9, 9],
        [3, 2],
        [9, 11],
      ] as Pick[],
    },
    {
      id: '83022',
      name: '店员',
      picks: [
        [9, 0],
        [9, 2],
        [10, 14],
        [9, 10],
      ] as Pick[],
    },
    {
      id: '83023',
      name: '店长',
      picks: [
        [10, 12],
        [9, 5],
        [1, 0],
      ] as Pick[],
    },
    { id: '83024', name: '区域经理与督导', picks: [] as Pick[] },
  ].map(({ picks, ...tab }) => ({ ...tab, ids: idsOf(place(tab.id, picks)) }))

  // The section with tabs names 83020, which is never placed: its rows lie under the ids of its
  // tabs. Its style is text while the other sections here use numbers, so readers have to accept
  // both.
  const marketing: CubeLayout = {
    renderList: [
      {
        AppCustom: custom('k1carousel', 260, {
          ...title('本周精选'),
          ...module('83010', [
            [9, 0],
            [10, 12],
            [9, 7],
            [13, 0],
            [9, 10],
          ]),
          style: 6,
          showPaymentInfo: true,
        }),
      },
      // Known to newer clients only.
      { AppCountdown: { name: 'AppCountdown', key: 'k2countdown', client: 2, options: { h: 0 }, compAttr: {} } },
      {
        AppCustom: custom('k3tabs', 470, {
          ...title('岗位学习', { subtitleShow: true, subtitle: '按岗位挑选，边学边用' }),
          moduleUniqeId: '83020',
          tagOffModuleId: '83020',
          style: '5',
          tagList: tabs,
        }),
      },
      {
        AppCustom: custom('k4grid', 440, {
          ...module('83030', [
            [9, 3],
            [4, 0],
            [7, 0],
            [3, 0],
            [9, 4],
            [8, 2],
            [6, 0],
            [9, 8],
            [13, 1],
            [9, 6],
            [9, 9],
            [1, 1],
          ]),
          style: 1,
          name: '大家都在学',
          showComponentName: true,
          showMore: true,
          moreName: '全部',
          i18n: { moreName: { i18nKey: 'jux.113485' } },
          showMarking: true,
        }),
      },
      {
        AppCustom: custom('k5rows', 360, {
          ...title('近期活动', { borderBottom: true }),
          ...module('83040', [
            [1, 0],
            [2, 0],
            [7, 1],
            [3, 1],
            [4, 1],
          ]),
          style: 2,
          showMarking: true,
        }),
      },
      {
        AppCustom: custom('k6paid', 400, {
          ...title('精品好课', {
            style: 3,
            fontColor: '#fff',
            blockColor: 'themeColor',
            radius: 6,
            radiusPosition: { value: ['borderTopRightRadius', 'borderBottomRightRadius'] },
          }),
          ...module('83050', [
            [9, 5],
            [9, 4],
            [10, 13],
            [1, 1],
          ]),
          style: 3,
          showMarking: true,
        }),
      },
      {
        AppCustom: custom('k7layer', 760, {
          ...title('专题与活动', { style: 2 }),
          ...module('83060', [
            [10, 15],
            [8, 3],
            [6, 0],
          ]),
          style: 4,
          showMyStudy: true,
        }),
      },
    ],
  }

  // Older sections keep their fields in extraParam instead of compAttr and have no key, so a
  // reader has to look in both places.
  const older = (name: string, extraParam: Record<string, any>): LayoutItem => ({
    name,
    client: 2,
    secondCode: 'layout',
    options: { secondCode: 'layout', client: 2, h: 330 },
    extraParam,
  })
  // In the second section moduleUniqeId has to stand before resourceList: properties are evaluated
  // in order, and idsOf needs the rows that place has just stored. The list names three of the
  // four rows.
  const east: CubeLayout = {
    renderList: [
      {
        HomeLayout: older('Custom', {
          name: '大区必修',
          moduleUniqeId: place('82010', [
            [9, 6],
            [9, 9],
            [3, 0],
            [9, 2],
            [9, 1],
          ]),
          style: '1',
        }),
      },
      {
        AppCustom: older('AppCustom', {
          name: '门店直播',
          moduleUniqeId: place('82020', [
            [7, 1],
            [2, 0],
            [7, 0],
            [9, 10],
          ]),
          style: '3',
          resourceList: { ids: idsOf('82020').slice(0, 3) },
        }),
      },
    ],
  }

  const managers: CubeLayout = {
    renderList: [
      {
        AppCustom: custom('m1', 360, {
          ...title('带店第一周'),
          ...module('81010', [
            [10, 12],
            [9, 5],
            [1, 0],
            [9, 7],
            [3, 0],
          ]),
          style: 2,
        }),
      },
    ],
  }
  // A second page for the same home; both are marked active in the canvases below.
  const managersSecond: CubeLayout = {
    renderList: [{ AppCustom: custom('m2', 360, { ...title('备用页面'), ...module('81020', [[9, 1]]), style: 1 }) }],
  }
  const supply: CubeLayout = {
    renderList: [
      {
        AppCustom: custom('s1', 360, {
          ...title('供应链内部课程'),
          ...module('81030', [
            [9, 6],
            [9, 3],
          ]),
          style: 1,
        }),
      },
    ],
  }

  // An entry whose exam has been deleted since.
  contents['83040'].splice(1, 0, {
    id: '5199',
    dataId: '7412095538201660399',
    dataType: 3,
    moduleConfigId: '83040',
    sort: 9,
    appSort: 9,
    imagePath: '',
    appImagePath: '',
  })

  // No canvas in this function names 80010 or 80011; the calls are made for the rows they store,
  // and the returned id is dropped.
  place('80010', [
    [7, 0],
    [9, 3],
    [3, 2],
    [13, 0],
    [4, 0],
    [10, 14],
    [6, 0],
    [1, 1],
  ])

  place('80011', [
    [9, 1],
    [9, 7],
    [4, 0],
  ])

  const page = (id: string, layout: CubeLayout): CanvasPage => ({ id, client: 2, layout: JSON.stringify(layout) })
  // The flag sits inside JSON text, so it has to be parsed before it can be tested. For 7111 the
  // entry has the id e7111 and points at page 7111.
  const active = (id: string, activate = true) => ({
    id: `e${id}`,
    type: 2,
    canvasPageConfigId: id,
    extraParam: JSON.stringify({ activate }),
  })

  // The field homePageJson comes in several forms on purpose of variety in shape: JSON text with
  // entries, an array, an empty array and the text of an empty one. Default pages are filed under
  // the pcCanvasJson of their home, not under their own id: east has 7101, and the page found
  // there calls itself 7131. The company has no canvas, only a template.
  return {
    canvases: {
      [homeIds.marketing]: {
        pcCanvasJson: '7102',
        homePageJson: JSON.stringify([
          { id: 'pc', type: 1, canvasPageConfigId: '7109', extraParam: '{"activate":true}' },
          active('7110', false),
          active('7111'),
        ]),
      },
      [homeIds.east]: { pcCanvasJson: '7101', homePageJson: [] },
      [homeIds.managers]: { pcCanvasJson: '7103', homePageJson: [active('7121'), active('7122')] },
      [homeIds.supply]: { pcCanvasJson: '7104', homePageJson: '[]' },
    },
    pages: { 7111: page('7111', marketing), 7121: page('7121', managers), 7122: page('7122', managersSecond) },
    defaultPages: { 7101: page('7131', east), 7104: page('7134', supply) },
    contents,
    templates: { [homeIds.company]: sections },
    refused: [homeIds.supply],
  }
}

export type { HomePages }
