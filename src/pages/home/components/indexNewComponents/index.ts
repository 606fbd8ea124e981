import { defineAsyncComponent, type App, type Component } from 'vue'
import type { SectionKind } from '@/store/modules/homeTemplate'
import { loadWidgetLibrary } from '@/composables/widgetLibrary/index'

type Load = () => Promise<{ default: Component }>

const section = (load: Load) => load
/** Shares parts of the widget library, which wants to know its host first. */
const hosted = (load: Load) => (framework: App) => loadWidgetLibrary(framework).then(load)

const files: Record<SectionKind, (framework: App) => Promise<{ default: Component }>> = {
  'big-banner': hosted(() => import('./swiperBigBanner.vue')),
  'small-banner': hosted(() => import('./swiperSmallBanner.vue')),
  'navigation': hosted(() => import('./navigation.vue')),
  'news': section(() => import('./newTemplate.vue')),
  'guess': section(() => import('./guessYouLike.vue')),
  'hot': section(() => import('./hotCAndSRecommend.vue')),
  'newest': section(() => import('./newCAndSRecommend.vue')),
  'rank': section(() => import('./hotTemplate.vue')),
  'lecturer': section(() => import('./teacherBillBoard.vue')),
  'branch-show': section(() => import('./branchShow.vue')),
  'layout': hosted(() => import('./layerTemplate.vue')),
  'knowledge-enjoy': section(() => import('./knowledgeEnjoy.vue')),
  'knowledge-content': hosted(() => import('./knowledgeContent.vue')),
  'knowledge-circle': section(() => import('./knowledgeCircle.vue')),
}

/** What draws the sections of a template home. Each comes when a home has it; those of `first` at once, while their rows are still on the way. */
export function sectionsOf(framework: App) {
  const widgets = Object.fromEntries(Object.entries(files).map(([kind, load]) => [kind, defineAsyncComponent(() => load(framework))])) as Record<SectionKind, Component>
  const prepare = (first: SectionKind[]) => { for (const kind of first) files[kind](framework).catch(() => { /* asked for again when it shows */ }) }
  return { widgets, prepare }
}
