import type { Component } from 'vue'
import type { CourseHost } from './playing'

/** A tab of the course page beside its catalog and introduction. The panel reads what it needs from `useCourseHost()`. */
export interface SidePanel {
  /** "tab-container3" comments, "tab-container4" notes. */
  key: string
  /** Key of the tab's text. */
  text: string
  panel: Component
  isShown: (host: CourseHost) => boolean
}

export const sidePanels: SidePanel[] = []
