import { defineAsyncComponent, getCurrentInstance, type Component } from 'vue'
import type { SectionKind } from '@/store/modules/homeTemplate'
import { loadWidgetLibrary } from '@/composables/widgetLibrary/index'

type Load = () => Promise<{ default: Component }>

const section = (load: Load) => defineAsyncComponent(load)
/** Shares parts of the widget library, which wants to know its host first. */
const hosted = (load: Load) => defineAsyncComponent(() => loadWidgetLibrary(getCurrentInstance()!.appContext.app).then(load))

/** What draws a section of a template home. Each comes when a home has it. */
export const sections: Record<SectionKind, Component> = {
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
