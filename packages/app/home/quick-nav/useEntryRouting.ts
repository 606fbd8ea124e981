/*
 * Decides what a tap on a navigation entry opens. A code found in targets gives a route to push,
 * after the header title is stored for some codes; any other entry goes to openLink, which tries a
 * list page, a business home, a partner site and then a web link. The whole tap runs inside
 * oneTap. Link opening works on a host bound to that tap by hostOfTap, while pages of a code use
 * the plain host.
 */
import { getCurrentInstance } from 'vue'
import type { RouteLocationRaw } from 'vue-router'
import { useStore } from 'vuex'
import { getQueryStringByUrl } from '../../../utils'
import { openWebLink, type BannerHost } from '../../banner/routing'
import { hostOfTap, useOneTap } from '../../../utils/useOneTap'
import { useBannerHost } from '../../banner/useBannerHost'
import { useBranch } from '../../composables/useBranch'
import type { TaskNav } from './entries'

/** What a tap on an entry opens: the page of its code, else its list page or link. */
export function useEntryRouting() {
  // getCurrentInstance gives the component only during setup, so useEntryRouting has to be called
  // there and not from a tap.
  const { $root, $t } = getCurrentInstance()!.proxy!
  const store = useStore()
  const host = useBannerHost()
  const oneTap = useOneTap()
  const branch = useBranch()
  const { home } = store.state

  // A code missing here isn't an error: its entry is treated as a link. The undefined in the type
  // forces that check.
  const targets: Record<string, ((entry: TaskNav, label: string) => RouteLocationRaw) | undefined> = {
    ask: () => '/ask',
    'skill-appraise': () => '/paasrend/1675683069762457602',
    // On the home page the news of the branch open by path; elsewhere the named route is used,
    // with 'news' as id when homeNewId is empty.
    news: (_entry, title) =>
      branch.onHome
        ? { path: `/news/${branch.id}/0/0`, query: { bool: 'true', title } }
        : {
            name: 'news',
            params: { id: home.homeNewId || 'news', typeFlag: '0', moduleUniqeId: '0' },
            query: { title },
          },
    // The defaults let an entry without rank open too, with displayMode 0. Rank types [1, 2]
    // travel as '1,2'.
    ranking: ({ rank: { dataSource, dataRange, rankType, displayMode = 0 } = {} }) => ({
      path: '/rank',
      query: { dataSource, dataRange, rankType: rankType?.join(','), displayMode, businessHomeId: branch.id },
    }),
    game: () => '/game',
    practice: () => '/exam/practice/index',
    'knowledge-operation': () => ({
      name: 'knowledge-operation',
      query: { homeConfigId: home.homeConfig, name: $t('jux.105081'), comeFrom: 'home', icon: 'false' },
    }),
    'todo-tasks': () => '/task/todo',
    'study-tasks': ({ studyTaskConfig: { taskType = '', pushDateTime = '' } = {} }) => ({
      path: '/task/study',
      query: { taskType, pushDateTime },
    }),
    'question-bank': (_entry, routeTitle) => ({ path: '/question-bank/index', query: { routeTitle } }),
    'ai-coach': () => '/aigc/coach',
    'ai-practice': () => '/aigc/ai-practice',
    'ai-agent-sparring': () => '/aigc/sparring-agent/agent-index',
  }
  // For these codes the label is committed as header title before the push.
  const withTitle = ['ask', 'skill-appraise', 'ranking', 'game', 'practice', 'knowledge-operation']

  // The host parameter hides the outer one, so everything here goes through the host of the tap. A
  // pageId counts only when the entry has no code; an unknown code goes on to the url.
  async function openLink({ code, pageId, url = '', access }: TaskNav, label: string, host: BannerHost) {
    if (!code && pageId) {
      return host.push({
        name: 'branch-list',
        params: { branchId: branch.id ?? host.saasData().branch?.id ?? '', pageId, viewRule: home.viewRule },
        query: { routeTitle: label, access },
      })
    }
    // An empty url ends here too, as it doesn't contain 'http'.
    if (!url.includes('http')) return store.dispatch('developing')
    // Has to come before the web link, since such an address is a full http link but opens inside
    // the app by its id, or '' if it has none.
    if (url.includes('#/home-v'))
      return host.push({ name: 'business-home', query: { id: getQueryStringByUrl('id', url) ?? '' } })
    // Learning sites get their own opening only in the Android shell; elsewhere they open as
    // ordinary web links.
    if (host.inAndroidShell() && host.saasData().partnerSites.isLearningSite(url))
      return host.saasData().partnerSites.openLearningSite(url)
    return openWebLink(host, url, address => ({
      path: `/home/jumpOut/${encodeURIComponent(address)}`,
      query: { titleName: label },
    }))
  }

  return (entry: TaskNav, label: string) =>
    oneTap(async here => {
      const { code = '' } = entry
      const target = targets[code]
      if (!target) return openLink(entry, label, hostOfTap(host, here))
      if (withTitle.includes(code)) store.commit('COMMENT_SET_HEADER_TITLE', { name: code, value: label })
      await host.push(target(entry, label))
      // Runs only once the push has settled, and clears the saved selection for the 'ask' page.
      if (code === 'ask') $root.global.listPageScrollTop.tabelSelectValueSave = ''
    })
}
