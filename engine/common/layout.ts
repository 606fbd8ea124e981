/** One widget of a page that the server composed. */
export interface LayoutItem {
  /** Code of the widget: the name under which it is registered. */
  name: string
  /** Unique in its layout; older items have none. */
  key?: string
  /** 1: PC, 2: app. */
  client?: number | string
  /** Settings in the current format. */
  compAttr?: Record<string, any>
  options?: {
    client?: number | string
    key?: string
    w?: number
    h?: number | string
    density?: string
    secondCode?: string
  }
  /** Settings as engine widgets read them. */
  extraParam?: Record<string, any>
  secondCode?: string
  oldName?: string
  configName?: string
  /** A picture's path or any CSS background. */
  background?: string
  opacity?: number
}

/** One own key, the code under which the item was stored. */
export type LayoutEntry = Record<string, LayoutItem>

export interface CubeLayout {
  renderList?: LayoutEntry[]
}

/** An entry's code and item; beside it an entry may carry its `key`. One that lost its item has none. */
export const itemOf = (entry: LayoutEntry) =>
  Object.entries(entry as Record<string, LayoutItem | string>).find(
    (field): field is [string, LayoutItem] => typeof field[1] === 'object',
  )
