/*
 * Joins the widget parts into one feature and builds a home that shows them all. Seeding first
 * lets each part put its data into the state, then collects their layout items into a home page
 * and a list page and registers these with the existing homes. The features whose state is read or
 * extended here must therefore be seeded earlier.
 */
import type { LayoutItem } from '../../../../engine/common/layout'
import type { Feature } from '../../platform'
import { banners } from './banners'
import { customLayouts } from './customLayouts'
import { feeds } from './feeds'
import { lists } from './lists'
import { newsModules } from './newsModules'
import type { WidgetPart } from './part'
import { rankings } from './rankings'
import { tasks } from './tasks'

/**
 * The order decides in which order the parts are seeded and how their widgets follow one another
 * on the pages.
 */
const parts: WidgetPart[] = [banners, tasks, customLayouts, rankings, feeds, newsModules, lists]

/** A home with every widget in every style, and a list page of its branch. */
export const showcase = { home: '6518203970', homePage: '7141', listPage: '7142' }

declare module '../../platform' {
  interface PlatformState {
    widgets: { home: LayoutItem[]; list: LayoutItem[] }
  }
}

export const widgets: Feature<'widgets'> = {
  key: 'widgets',
  seed(state) {
    for (const part of parts) part.seed?.(state)
    const items = { home: parts.flatMap(part => part.home ?? []), list: parts.flatMap(part => part.list ?? []) }
    // The layout is stored as JSON text. Each item sits in an object of its own under its name, so
    // a widget can occur more than once.
    const page = (id: string, layout: LayoutItem[]) => ({
      id,
      client: 2,
      layout: JSON.stringify({ renderList: layout.map(item => ({ [item.name]: item })) }),
    })

    const home = {
      id: showcase.home,
      type: 1 as const,
      name: '全部组件',
      organizationId: 'org-root',
      organizationType: 1,
    }
    state.home.homes.push(home)
    // Without a `businessConfig` the home is still registered but gets no entry in the navigation.
    state.home.navigation.homeTopNavs.businessConfig?.push({ id: home.id, type: home.type, name: home.name })
    // Leads from the home to its page: `canvasPageConfigId` has to be the key under which the
    // layout is stored below.
    state.homePages.canvases[home.id] = {
      pcCanvasJson: '7140',
      homePageJson: [{ id: 'e1', type: 2, canvasPageConfigId: showcase.homePage, extraParam: '{"activate":true}' }],
    }
    state.homePages.pages[showcase.homePage] = page(showcase.homePage, items.home)
    state.homePages.pages[showcase.listPage] = page(showcase.listPage, items.list)
    return items
  },
  routes(api, platform) {
    for (const part of parts) part.routes?.(api, platform)
  },
}
