import 'vue-router'

declare module 'vue-router' {
  interface RouteMeta {
    title?: string
    /** The view stays alive when the user leaves it. */
    keepAlive?: boolean
    /** The page's record is named in the query: another query is another record. */
    recordInQuery?: boolean
    /** False opens the page to guests. */
    auth?: boolean
    /** The page shows a foreign address that its own address names: no link, login or launch may lead there by itself. */
    showsAddress?: boolean
    /** Tab that a tab-view parent highlights while this child shows. */
    titleKey?: number
    /** "pdf": the page may be zoomed. */
    content?: string
    routeIndex?: number
    hideSafeArea?: boolean
  }
}
