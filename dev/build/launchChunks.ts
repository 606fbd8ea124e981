import { fileURLToPath } from 'node:url'

interface Module {
  isEntry: boolean
  importedIds: readonly string[]
  dynamicallyImportedIds: readonly string[]
  dynamicImporters: readonly string[]
}
interface Graph {
  getModuleInfo: (id: string) => Module | null
}

const root = fileURLToPath(new URL('../../', import.meta.url))
const at = (path: string) => root + path

/** Screens that a launch ends on. All else keeps to itself, and loads when it is opened. */
const login = ['src/pages/login/Login.vue'].map(at)
/** What nearly every template home shows first: on a slow network four small files cost more than their bytes. */
const firstSections = ['swiperBigBanner', 'navigation', 'guessYouLike'].map(
  name => `src/pages/home/components/indexNewComponents/${name}.vue`,
)
const home = [
  'src/pages/home/HomeShell.vue',
  ...firstSections,
  'src/pages/home/index/HomeIndex.vue',
  'src/pages/home/branch/BusinessHome.vue',
  'packages/app/branch.ts',
  'packages/app/home/home-layout/index.vue',
  'src/commons/instanceManager/index.ts',
].map(at)

/** Screens that links and messages lead to. Each part of a course is needed by every learner. */
const course = [
  'src/pages/study/course/StudyCourse.vue',
  'src/pages/study/course/CourseHeader.vue',
  'src/store/modules/study/courseActions.ts',
  'node_modules/vant/es/toast/index.mjs',
].map(at)
const player = [
  'src/pages/study/course/video/VideoPanel.vue',
  'src/components/CVideoPlayer/index.vue',
  'src/components/CAliVideo/index.vue',
].map(at)
const exam = ['src/pages/activity/exam/Exam.vue', 'src/pages/activity/exam/ExamBasic.vue'].map(at)

/** Live classes play without the rest of a course's player. */
const alone = ['src/components/CAliVideo/vendorPlayer.ts'].map(at)

/** Small, and a part of nearly every screen: nobody should fetch a course's file for it. */
const everywhere = [
  'src/composables/laterPart.ts',
  'src/commons/files/pictures.ts',
  'src/commons/screen/leavePage.ts',
  'src/components/SocialSharing/wechatCard.ts',
].map(at)

/** The pages of a folder come together: each file of its own is one more to wait for, and to name in the lists of files that are fetched ahead. */
function pageFolder(id: string) {
  const [, folder] =
    /\/src\/pages\/((?!home\/|login\/|start\/|study\/(?:course|subject)\/|ai\/|activity\/(?:exam|live)\/).+)\/[^/]+$/.exec(
      id,
    ) ?? []
  return folder?.replace(/\//g, '-')
}

/** Names every control; a build keeps of it only what is used. */
const allControls = at('node_modules/vant/es/index.mjs')

/** All that a module needs before it can run. */
function needs(graph: Graph, roots: Iterable<string>): Set<string> {
  const found = new Set(roots)
  for (const id of found)
    if (id !== allControls) for (const next of graph.getModuleInfo(id)?.importedIds ?? []) found.add(next)
  return found
}

/** Routes of the features: they come after the first screen. */
const features = [at('src/router/features.ts')]
/** The store of the features: no screen behind the login does without it. */
const featureStore = [at('src/store/features.ts')]

function arrange(graph: Graph, entries: string[], signOnPages: string[]) {
  const launch = needs(graph, entries)
  const signOn = needs(graph, signOnPages)
  const toLogin = needs(graph, login)
  const toHome = needs(graph, home)
  const toFeatures = needs(graph, features)
  const toFeatureStore = needs(graph, featureStore)
  const opened = new Set<string>()
  const all = new Set(entries)
  for (const id of all) {
    const module = graph.getModuleInfo(id)
    for (const next of module?.importedIds ?? []) all.add(next)
    for (const next of module?.dynamicallyImportedIds ?? []) {
      all.add(next)
      if (![...login, ...home, ...features, ...featureStore].includes(next)) opened.add(next)
    }
  }
  const toOpened = (isMeant: (id: string) => boolean) =>
    needs(
      graph,
      [...opened].filter(id => isMeant(id) && !course.includes(id) && !player.includes(id)),
    )
  const within =
    (...folders: string[]) =>
    (id: string) =>
      folders.some(folder => id.startsWith(at(folder)))
  const isScreen = within('src/pages/', 'src/components/')

  const toOthers = needs(graph, opened)
  const toCourse = needs(graph, course)
  const toPlayer = needs(graph, player)
  const toExam = needs(graph, exam)
  const pages = [...opened].filter(
    id =>
      pageFolder(id) &&
      graph.getModuleInfo(id)?.dynamicImporters.every(importer => importer.startsWith(at('src/router/'))),
  )
  /** Which folder's pages alone need a module. Left outside, it would come with one of them, and two files would wait for each other. */
  const owners = new Map<string, string | null>()
  const own = (owner: string | null, roots: string[]) => {
    for (const id of needs(graph, roots)) owners.set(id, owners.has(id) && owners.get(id) !== owner ? null : owner)
  }
  own(
    null,
    [...entries, ...login, ...home, ...features, ...featureStore, ...opened].filter(id => !pages.includes(id)),
  )
  for (const folder of new Set(pages.map(pageFolder)))
    own(
      folder!,
      pages.filter(page => pageFolder(page) === folder),
    )
  const toElsewhere = toOpened(id => !within('src/pages/study/')(id))
  const toCore = toOpened(id => !isScreen(id))
  const toHosts = toOpened(within('src/commons/bridge/'))

  /** A course comes in few files: its own, its player, and what other screens share with either. */
  function ofCourse(id: string) {
    if (toExam.has(id) || toHosts.has(id) || id.includes('/node_modules/') || alone.includes(id)) return null
    if (toElsewhere.has(id)) return toCourse.has(id) || toCore.has(id) ? 'study' : 'video'
    return toCourse.has(id) ? 'course' : 'player'
  }

  return (id: string): string | null => {
    // Entries run in the page's order; in a group the application would start with the first engine script.
    if (entries.includes(id) || graph.getModuleInfo(id)?.isEntry) return null
    if (launch.has(id)) return signOn.has(id) ? 'base' : id.includes('/node_modules/') ? 'vendor' : 'app'
    if (toLogin.has(id)) return toHome.has(id) || toFeatures.has(id) || toOthers.has(id) ? 'basics' : 'login'
    if (toFeatureStore.has(id) || everywhere.includes(id)) return 'store'
    if (toFeatures.has(id)) return 'features'
    const folder = owners.get(id)
    if (folder) return folder
    const isCourse = toCourse.has(id) || toPlayer.has(id)
    if (toHome.has(id)) return isCourse ? 'common' : toExam.has(id) ? 'examined' : toOthers.has(id) ? 'shared' : 'home'
    // A page of the personal centre shows several panels at once, each of them small.
    if (within('engine/center/')(id)) return 'centre'
    return isCourse ? ofCourse(id) : null
  }
}

/**
 * A launch asks for few files: the application, what the first screen shares with others, and the first screen.
 * The groups follow from who imports what, so that new screens need no entry here and make none of them bigger.
 */
export function launchChunks(entries: string[], signOnPages: string[]) {
  let groupOf: ReturnType<typeof arrange> | undefined
  return {
    includeDependenciesRecursively: false,
    groups: [{ name: (id: string, graph: Graph) => (groupOf ??= arrange(graph, entries, signOnPages))(id) }],
  }
}
