/*
 * Turns tables of widget names and folders into maps of components that load on demand. Vite's
 * glob finds the `index.vue` files, `widgetsOf` joins them with the names, and the results are one
 * map for the home and one for the list pages.
 */
import type { Component } from 'vue'
import { later } from '@engine/common/later'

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
/**
 * Without `eager`, the glob gives functions that import a file when called, keyed by relative
 * path. Its patterns must stay literals, because Vite resolves them at build time.
 */
const files = import.meta.glob<Component>(['./home/*/index.vue', './home-list/*/index.vue'], {
  import: 'default',
}) as Record<string, Load | undefined>

const widgetsOf = (folders: Record<string, string>, root: string) =>
  Object.fromEntries(
    Object.entries(folders).flatMap(([name, folder]) => {
      // The key has to match the glob's spelling exactly, such as `./home/news/index.vue` for
      // AppNews. A folder without that file leaves its name out of the map.
      const load = files[`./${root}/${folder}/index.vue`]
      return load ? [[name, later(name, load)]] : []
    }),
  )

export const homeWidgets = widgetsOf(homeFolders, 'home')
/** Widgets of the branch list pages, which reuse the home's banners. */
export const listWidgets = {
  ...Object.fromEntries(
    ['AppSmallBanner', 'AppHomeBanner'].flatMap(name => (name in homeWidgets ? [[name, homeWidgets[name]]] : [])),
  ),
  ...widgetsOf(listFolders, 'home-list'),
}
