import type { LayoutItem } from '../../../../engine/common/layout'
import type { Platform, PlatformState, Router } from '../../platform'

/** A family of widgets: how the layouts show it, and what answers its requests. */
export interface WidgetPart {
  /** Entries of the home that shows every widget in every style. */
  home?: LayoutItem[]
  /** Entries of the branch list page. */
  list?: LayoutItem[]
  /** Adds what the family needs to the state that other features share. */
  seed?: (state: PlatformState) => void
  routes?: (api: Router, platform: Platform) => void
}

let next = 0
/** One widget of a layout; `compAttr` gets a title bar with "more" unless it has its own. */
export const item = (
  name: string,
  title: string,
  compAttr: Record<string, any> = {},
  more: Partial<LayoutItem> = {},
): LayoutItem => ({
  name,
  key: `w${next++}`,
  client: 2,
  options: { client: 2, w: 375, h: 300 },
  compAttr: {
    titleAttr: {
      show: true,
      style: 1,
      name: title,
      moreShow: true,
      moreName: '更多',
      i18n: { moreName: { i18nKey: 'jux.113485' } },
    },
    ...compAttr,
  },
  ...more,
})

/** A widget without a title bar. */
export const plain = (name: string, compAttr: Record<string, any> = {}, more: Partial<LayoutItem> = {}): LayoutItem =>
  item(name, '', { titleAttr: undefined, ...compAttr }, more)
