import { dashboardAPI, statisticAPI, type StatisticName } from '@/api/dashboard'
import { http } from '@/commons/network/http'
import { getLocalBackendUrl } from '@/commons/settings'
import { soundRows } from '@packages/utils/rows'
import { withNumbers } from '@packages/utils/settled'

/** `releaseTime`: when it was published. */
export interface Board {
  id: string
  name: string
  orgName?: string
  releaseTime?: number
}

/** Fixed labels, and the code of the entry that is to be shown for each; empty for none. Their order counts. */
export type SelectionMap = Record<string, number | string | undefined>

export interface WidgetSettings {
  name?: string
  /** Rows of a ranking. */
  count?: number
  /** Variant of the statistic. */
  type?: number
  terminal?: SelectionMap
  statIndex?: SelectionMap
}

/** A widget of a board, with what its statistic has brought. */
export interface WidgetItem {
  /** Kind of the widget. */
  name: string
  /** Title where the settings have none. */
  alias?: string
  extraParam?: WidgetSettings
  setting?: { loginType?: SelectionMap }
  /** Code or name of the figures' unit or period. */
  moniType?: number | string
  data?: any
}

/** `type`: kind of the feedback. */
export interface BoardFeedback {
  dashboardId: string
  memberId: string
  companyId: string
  type: number
  content: string
  /** Sent again under the same key, it is stored once. */ sendKey?: string
}

const common = () => ({ callBackUrl: getLocalBackendUrl() })

/** The boards of figures that a member may open. */
export const dashList = (memberId: string) =>
  http
    .get<Board[]>(`${dashboardAPI.ofMember}/${encodeURIComponent(memberId)}`, {
      params: { uri: 'system/dashboard', ...common() },
    })
    .then(({ body }) => soundRows(body))

/** Variant of a statistic, and rows to keep. */
const settings = new Set(['type', 'count'])
export const fetchWidgets = async (boardId: string) =>
  withNumbers(
    soundRows(
      (await http.get<WidgetItem[]>(`${dashboardAPI.widgets}/${encodeURIComponent(boardId)}`, { params: common() }))
        .body,
    ),
    settings,
  )

/** The whole answer; its figures stand in `payload`. `path`: the board's id, and what else the statistic asks for. */
export const fetchStatistic = async (name: StatisticName, ...path: (string | number)[]) =>
  (
    await http.get<{ payload?: any }>([statisticAPI[name], ...path.map(encodeURIComponent)].join('/'), {
      params: common(),
    })
  ).body

export const sendFeedback = async (feedback: BoardFeedback) => {
  await http.post(dashboardAPI.feedback, feedback)
}
