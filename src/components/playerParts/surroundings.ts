import 'vue-router'

declare module 'vue-router' {
  /** Players know no pages: what they ask of the one around them stands at its route. */
  interface RouteMeta {
    /** Something is studied here: the web player's box bears the class for it. */
    isStudyPage?: boolean
    /** What the shell's player is told that it belongs to. */
    playsFor?: 'course' | 'work'
    /** Who leaves a player for this page comes back: it goes on where it was. */
    leadsBack?: boolean
  }
}
