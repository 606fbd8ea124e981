import { defineAsyncComponent, type App, type Component } from 'vue'
import type { SectionKind } from '@/store/modules/homeTemplate'
import { loadWidgetLibrary } from '@/composables/widgetLibrary/index'

type Load = () => Promise<{ default: Component }>

/** Shares parts of the widget library, which wants to know its host first. */
const hosted = (load: Load) => (framework: App) => loadWidgetLibrary(framework).then(load)

const files: Record<SectionKind, (framework: App) => Promise<{ default: Component }>> = {
  'big-banner': hosted(() => import('./swiperBigBanner.vue')),
  'small-banner': hosted(() => import('./swiperSmallBanner.vue')),
  navigation: hosted(() => import('./navigation.vue')),
  news: () => import('./newTemplate.vue'),
  guess: () => import('./guessYouLike.vue'),
  hot: () => import('./hotCAndSRecommend.vue'),
  newest: () => import('./newCAndSRecommend.vue'),
  rank: () => import('./hotTemplate.vue'),
  lecturer: () => import('./teacherBillBoard.vue'),
  'branch-show': () => import('./branchShow.vue'),
  layout: hosted(() => import('./layerTemplate.vue')),
  'knowledge-enjoy': () => import('./knowledgeEnjoy.vue'),
  'knowledge-content': hosted(() => import('./knowledgeContent.vue')),
  'knowledge-circle': () => import('./knowledgeCircle.vue'),
}

/** What draws the sections of a template home. Each comes when a home has it; those of `first` at once, while their rows are still on the way. */
export function sectionsOf(framework: App) {
  const widgets = Object.fromEntries(
    Object.entries(files).map(([kind, load]) => [kind, defineAsyncComponent(() => load(framework))]),
  ) as Record<SectionKind, Component>
  const prepare = (first: SectionKind[]) => {
    for (const kind of first)
      files[kind](framework).catch(() => {
        /* asked for again when it shows */
      })
  }
  return { widgets, prepare }
}
