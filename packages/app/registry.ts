import { defineComponent, h, ref, resolveComponent, shallowRef, type Component } from 'vue'
import type { LayoutItem } from '../../engine/common/layout'

/** Folder of each home widget, by the name that layouts on the server use. */
const homeFolders: Record<string, string> = {
  AppAIAccompany: 'ai-accompany',
  AppAIAssistant: 'ai-assistant',
  AppBranchShow: 'branch-show',
  AppDiscussion: 'discussion',
  AppHomeBanner: 'home-banner',
  AppCustom: 'home-layout',
  AppHottest: 'hottest',
  AppKnowledgeCircle: 'knowledge-circle',
  AppKnowledgeContent: 'knowledge-content',
  AppKnowledgeEnjoy: 'knowledge-enjoy',
  AppLecturer: 'lecturer',
  AppNewest: 'newest',
  AppNews: 'news',
  AppPopularKnowledge: 'popular-knowledge',
  AppPopularPosts: 'popular-posts',
  AppPopulartTopic: 'popular-topic',
  AppPracticeExam: 'practice-exam',
  quickNav: 'quick-nav',
  AppSharedCourse: 'shared-course',
  AppSmallBanner: 'small-banner',
  AppStudyTasks: 'study-tasks',
  AppTodoTasks: 'todo-tasks',
}
const listFolders: Record<string, string> = { AppMicroclassList: 'microclass-list', AppProductList: 'product-list' }

type Load = () => Promise<Component>
const files = import.meta.glob<Component>(['./home/*/index.vue', './home-list/*/index.vue'], { import: 'default' }) as Record<string, Load | undefined>

/** A widget whose script comes when a page shows it; until then its place stays as high as it will be. */
function later(name: string, load: Load): Component {
  const loaded = shallowRef<Component>()
  return defineComponent({
    name,
    inheritAttrs: false,
    setup(_props, { attrs }) {
      const failed = ref(false)
      async function fetch() {
        failed.value = false
        try { loaded.value = await load() } catch { failed.value = true }
      }
      if (!loaded.value) void fetch()
      const height = () => Math.max(Number((attrs.options as LayoutItem['options'])?.h) || 0, 100)
      return () => {
        if (loaded.value) return h(loaded.value, attrs)
        return failed.value ? h(resolveComponent('StatusComponentApp'), { status: 'loadError', loadAgianFn: fetch }) : h('div', { style: { height: `${height()}px` } })
      }
    },
  })
}

const widgetsOf = (folders: Record<string, string>, root: string) => Object.fromEntries(Object.entries(folders).flatMap(([name, folder]) => {
  const load = files[`./${root}/${folder}/index.vue`]
  return load ? [[name, later(name, load)]] : []
}))

export const homeWidgets = widgetsOf(homeFolders, 'home')
/** Widgets of the branch list pages, which reuse the home's banners. */
export const listWidgets = { ...Object.fromEntries(['AppSmallBanner', 'AppHomeBanner'].flatMap(name => name in homeWidgets ? [[name, homeWidgets[name]]] : [])), ...widgetsOf(listFolders, 'home-list') }
