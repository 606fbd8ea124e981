import { inject, type InjectionKey } from 'vue'

/** What the home shell shares with the pages it hosts. */
export interface HomeShell {
  /** Set by a page that is entered right after a login: the next start batch leaves the password window out. */
  noGetPswUpdateWindow: boolean
  /** The pop-ups of the entry are done with: the home may show its own. */
  welcomed: boolean
}

export const homeShellKey: InjectionKey<HomeShell> = Symbol('home shell')
export const useHomeShell = () => inject(homeShellKey)
