/*
 * Keeps what the home pages share: the chosen home with its navigation, the member, and the lists
 * behind the widgets. Mutations mostly replace a field as a whole. Most actions only pass a
 * request to the home service and return its answer, so the caller commits what is to stay. The
 * loaders of the article, the courses and the branches commit by themselves and number their
 * requests for it. The template's state, mutations and loading come from ./homeTemplate and are
 * merged in here.
 */
import type { Module } from 'vuex'
import * as service from '@/apis/home'
import type {
  BannerArticle,
  ExternalResource,
  HomeConfigRecord,
  HomeFirstData,
  HomeMember,
  HomeNavigation,
  HomeType,
} from '@/apis/home'
import type * as moreLists from '@/apis/moreLists'
import type { Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { emptyTemplate, getHomeTemplate, templateMutations, type TemplateState } from './homeTemplate'

/**
 * Rows stay loosely typed because this module only stores and joins them; it reads none of their
 * fields.
 */
type Row = Record<string, any>
/** Rows up to a page, the last of which has arrived. */
interface LoadedPage {
  rows: Row[]
  page: number
  hasNext: boolean
}
interface Contact {
  phoneNumber?: string
  email?: string
}

export interface AgreementSettings {
  appUserDefaultSwitch?: number | string
  appUserCustomDataFilePath?: string
  appPrivacyDefaultSwitch?: number | string
  appPrivacyCustomDataFilePath?: string
}

/**
 * The parts of the navigation lie flat beside the template's fields instead of under a key of
 * their own, so a new field here must not take a name from either of them.
 */
export interface HomeState extends TemplateState, HomeNavigation {
  homeLoadEnd: boolean
  /** "loadingDetail", "loadError" or "notDatas". */
  homeLoadStatue: string
  homeSelectConfigId: string
  homeSelectConfigType?: HomeType
  /** Organisation of the home in use. */
  homeSelectCompony: string
  homeSelectConfigOrganizationType?: number
  homeHeadName: string
  /** Unread messages and open to-dos. */
  homeRedNumber: number
  /** Page from which a guest was let into a resource: "home" or the id of a branch list page. */
  homePageId: string
  homeMoreTitle: string
  homeUserFirstDatas: HomeFirstData
  homeUserDatas: Partial<HomeMember>
  /** The first-login check is over. */
  homeUserOpen: boolean
  homeFixedPopClosed: boolean
  initUpdateUserInfo: Contact
  /** The member may use the AI assistant. */
  userPermission: boolean
  aiLogoPath: string
  localCanvas: { renderList: Row[] }
  homeArticleTemplateDatas: Partial<BannerArticle>
  homeMoreCourseAndSubject: Row[]
  homeHotNewCourseAndSubjectHasNext: boolean
  homeMoreBranchShowDatas: Row[]
  homeKnowledgeList: Row[]
  homeCourseList: Row[]
  searchCourseListSelectIndex: number
  /** Id of the home configuration that the quick navigation hands on. */
  homeConfig: string
  agencyConfig: AgreementSettings
  argementChecked: boolean
  /**
   * Written by the live class actions when a class they load carries one; a class without one
   * leaves the former value in place.
   */
  genseeUid: string
  viewRule: string
}

/**
 * Merged into the store's shared types. Nothing ties these names to the keys of the module below,
 * so a renamed mutation or action has to be changed in both places.
 */
declare module '@/commons/storeTypes' {
  interface Mutations {
    HOME_LOAD_END: boolean
    HOME_LOAD_STATUE: string
    HOME_SET_SELECT_HOME: HomeConfigRecord
    HOME_SET_SELECT_HOME_ORGANIZATION_TYPE: number | undefined
    HOME_SET_NAVIGATION: HomeNavigation
    HOME_SET_HOME_HEAD_NAME: string
    HOME_SET_RED_NUMBER: number
    HOME_SET_PAGE_ID: string
    HOME_SET_MORE_TITLE: string
    HOME_SET_USER_FIRST_DATAS: HomeFirstData
    HOME_SET_USER_FIRST_DATAS_INITSETTING: number
    HOME_SET_USER_DATAS: Partial<HomeMember>
    HOME_SET_USER_OPEN: boolean
    HOME_SET_ARTICLE: Partial<BannerArticle>
    HOME_SET_MORE_COURSES: LoadedPage
    HOME_SET_MORE_BRANCHES: LoadedPage
    SET_GENSEE_UID: string
    /** What a search has found, and which of the courses is opened. */
    HOME_SET_SEARCH_HITS: { courses: Row[]; knowledge: Row[]; opened: number }
    USER_CLOSE_HOME_FIXED_POP: boolean
    SET_INIT_UPDATE_USER_INFO: Contact
    SET_AI_LOGO: string
    SET_USER_PERMISSION: boolean
    SET_LOCAL_CANVAS: { renderList: Row[] }
    SET_AGENCY_CONFIG: AgreementSettings
    SET_ARGEMENT_CHECKED: boolean
  }
  interface Actions {
    getHomeFirst: (fromLogin?: boolean) => Promise<HomeFirstData>
    getHomeId: (payload: { id: string; vm?: unknown }) => Promise<HomeConfigRecord>
    getHomeUser: () => Promise<HomeMember>
    getTopicListSync: (payload: PageRequest & { group: number }) => ReturnType<typeof service.getTopics>
    setPersonMessage: (payload: { headPortrait?: string; summary: string }) => Promise<Answer>
    setTopicFollow: (payload: { memberId: string; topicIds: string }) => Promise<Answer>
    setFirst: (memberId: string) => Promise<Answer>
    getHomeAdvertDetails: (payload: { id: string }) => Promise<void>
    setHomeMoreTitle: (title: string) => Promise<void>
    getExternalActivityIds: (payload: { ids: string }) => Promise<ExternalResource[]>
    getExternalSubectIds: (payload: { ids: string }) => Promise<ExternalResource[]>
    /** Load a page of the lists behind the home's widgets. */
    getHomeMoreCourseAndSubject: (
      payload: Parameters<typeof moreLists.getNewAndHot>[0],
    ) => ReturnType<typeof moreLists.getNewAndHot>
    getHomeMoreBranchShow: (
      payload: Parameters<typeof moreLists.getBranches>[0],
    ) => ReturnType<typeof moreLists.getBranches>
    gotoEexternalActivity: (
      payload: Partial<ExternalResource> & {
        vm?: unknown
        isOutSubject?: number | string
        subjectType?: number | string
      },
    ) => Promise<void>
  }
}

/**
 * Vuex calls this function for the first state, so each store gets objects and lists of its own.
 * The optional type fields of the chosen home are left out and stay undefined until a home is
 * committed.
 */
const emptyHome = (): HomeState => ({
  ...emptyTemplate(),
  homeLoadEnd: false,
  homeLoadStatue: 'loadingDetail',
  homeSelectConfigId: '',
  homeSelectCompony: '',
  homeTopNavs: {},
  homeOrgNavConfig: {},
  homeBottomNavConfig: [],
  enableDetailBrowse: undefined,
  homeHeadName: '',
  homeRedNumber: 0,
  homePageId: '',
  homeMoreTitle: '',
  homeUserFirstDatas: {},
  homeUserDatas: {},
  homeUserOpen: false,
  homeFixedPopClosed: false,
  initUpdateUserInfo: {},
  userPermission: false,
  aiLogoPath: '',
  localCanvas: { renderList: [] },
  homeArticleTemplateDatas: {},
  homeMoreCourseAndSubject: [],
  homeHotNewCourseAndSubjectHasNext: false,
  homeMoreBranchShowDatas: [],
  homeKnowledgeList: [],
  homeCourseList: [],
  searchCourseListSelectIndex: -1,
  homeConfig: '',
  agencyConfig: {},
  argementChecked: false,
  genseeUid: '',
  viewRule: '',
})

/**
 * Whether more follows is reckoned from the total, not from the rows that came. With 10 rows a
 * page and 25 in all, page 2 gives 20 < 25, so there is more; page 3 gives 30 and ends the list. A
 * total of exactly 20 ends at page 2, without a request for an empty page.
 */
const loaded = ({ page, pageSize }: PageRequest, { items, recordCount }: Page<Row>): LoadedPage => ({
  rows: items,
  page,
  hasNext: page * pageSize < recordCount,
})

/** Answers that a newer question has overtaken are dropped. */
const latest = { article: 0, courses: 0, branches: 0 }

/**
 * Not namespaced: mutations and actions are called by their bare names, which therefore have to be
 * unique across the whole store.
 */
export const home: Module<HomeState, unknown> = {
  state: emptyHome,
  mutations: {
    ...templateMutations,
    HOME_LOAD_END(state, ended: boolean) {
      state.homeLoadEnd = ended
    },
    HOME_LOAD_STATUE(state, status: string) {
      state.homeLoadStatue = status
    },
    // An organisation that is missing becomes an empty text, so that of the home chosen before
    // doesn't linger. The id goes into two fields at once; a change to one of them alone would let
    // the quick navigation hand on another home than the chosen one.
    HOME_SET_SELECT_HOME(state, { id, type, organizationId = '' }: HomeConfigRecord) {
      state.homeSelectConfigId = state.homeConfig = id
      state.homeSelectConfigType = type
      state.homeSelectCompony = organizationId
    },
    HOME_SET_SELECT_HOME_ORGANIZATION_TYPE(state, type?: number) {
      state.homeSelectConfigOrganizationType = type
    },
    HOME_SET_NAVIGATION(
      state,
      { homeTopNavs = {}, homeOrgNavConfig = {}, homeBottomNavConfig = [], enableDetailBrowse }: HomeNavigation,
    ) {
      // Parts that the new home lacks are overwritten by their empty defaults, so nothing of the
      // former home's navigation remains. `enableDetailBrowse` has no default, yet Object.assign
      // copies its undefined as well and so clears the old value.
      Object.assign(state, { homeTopNavs, homeOrgNavConfig, homeBottomNavConfig, enableDetailBrowse })
    },
    HOME_SET_HOME_HEAD_NAME(state, name: string) {
      state.homeHeadName = name
    },
    HOME_SET_RED_NUMBER(state, count: number) {
      state.homeRedNumber = count
    },
    HOME_SET_PAGE_ID(state, id: string) {
      state.homePageId = id
    },
    HOME_SET_MORE_TITLE(state, title: string) {
      state.homeMoreTitle = title
    },
    HOME_SET_USER_FIRST_DATAS(state, data: HomeFirstData) {
      state.homeUserFirstDatas = data
    },
    // Changes the setting inside the first data that is already stored, which saves loading it
    // again. Before that data has come, or when it has no current user, the value is dropped and
    // not kept for later.
    HOME_SET_USER_FIRST_DATAS_INITSETTING(state, value: number) {
      const { currentUser } = state.homeUserFirstDatas
      if (currentUser) currentUser.initSetting = value
    },
    HOME_SET_USER_DATAS(state, member: Partial<HomeMember>) {
      state.homeUserDatas = member
    },
    HOME_SET_USER_OPEN(state, open: boolean) {
      state.homeUserOpen = open
    },
    HOME_SET_ARTICLE(state, article: Partial<BannerArticle>) {
      state.homeArticleTemplateDatas = article
    },
    // Page 1 starts the list anew and later pages are appended: after pages 1 and 2 with 10 rows
    // each there are 20, and page 1 once more brings it back to 10. Rows aren't compared, so a
    // later page that is committed twice stands there twice.
    HOME_SET_MORE_COURSES(state, { rows, page, hasNext }: LoadedPage) {
      state.homeMoreCourseAndSubject = page === 1 ? rows : [...state.homeMoreCourseAndSubject, ...rows]
      state.homeHotNewCourseAndSubjectHasNext = hasNext
    },
    // Joins pages as the courses do but stores only the rows. Whether more branches follow has to
    // be told from the answer that `getHomeMoreBranchShow` returns.
    HOME_SET_MORE_BRANCHES(state, { rows, page }: LoadedPage) {
      state.homeMoreBranchShowDatas = page === 1 ? rows : [...state.homeMoreBranchShowDatas, ...rows]
    },
    SET_GENSEE_UID(state, id: string) {
      state.genseeUid = id
    },
    // One commit for all three, because `opened` is a place in `courses`: set apart, it could for
    // a moment point into the list of another search.
    HOME_SET_SEARCH_HITS(state, { courses, knowledge, opened }: { courses: Row[]; knowledge: Row[]; opened: number }) {
      Object.assign(state, {
        homeCourseList: courses,
        homeKnowledgeList: knowledge,
        searchCourseListSelectIndex: opened,
      })
    },
    USER_CLOSE_HOME_FIXED_POP(state, closed: boolean) {
      state.homeFixedPopClosed = closed
    },
    SET_INIT_UPDATE_USER_INFO(state, contact: Contact) {
      state.initUpdateUserInfo = contact
    },
    SET_AI_LOGO(state, path: string) {
      state.aiLogoPath = path
    },
    SET_USER_PERMISSION(state, granted: boolean) {
      state.userPermission = granted
    },
    SET_LOCAL_CANVAS(state, canvas: { renderList: Row[] }) {
      state.localCanvas = canvas
    },
    SET_AGENCY_CONFIG(state, settings: AgreementSettings) {
      state.agencyConfig = settings
    },
    SET_ARGEMENT_CHECKED(state, checked: boolean) {
      state.argementChecked = checked
    },
  },
  actions: {
    getHomeTemplate,
    getHomeFirst: () => service.getFirstData(),
    // Takes only the id from the payload, so a `vm` that a caller sends along doesn't reach the
    // service.
    getHomeId: (_, { id }: { id: string }) => service.getBranch({ id }),
    getHomeUser: () => service.getMember(),
    getTopicListSync: (_, payload: Parameters<typeof service.getTopics>[0]) => service.getTopics(payload),
    setPersonMessage: (_, payload: Parameters<typeof service.saveMember>[0]) => service.saveMember(payload),
    setTopicFollow: (_, payload: Parameters<typeof service.followTopics>[0]) => service.followTopics(payload),
    setFirst: (_, memberId: string) => service.finishFirstLogin(memberId),
    async getHomeAdvertDetails({ commit }, { id }: { id: string }) {
      // Taken before the first wait. If article A gets 1 and article B gets 2, a late answer for A
      // finds 1 against 2 and is left out.
      const asked = ++latest.article
      // Empties the article at once, so the former one isn't shown while this one loads. If the
      // request fails it stays empty, and the error goes to the caller.
      commit('HOME_SET_ARTICLE', {})
      const article = await service.getBannerArticle(id)
      if (asked === latest.article) commit('HOME_SET_ARTICLE', article)
    },
    async getHomeMoreCourseAndSubject({ commit }, query: Parameters<typeof moreLists.getNewAndHot>[0]) {
      // The number is drawn before the import, so the order of the calls counts and not the time
      // that loading takes. Ask for a next page only when the former has arrived: otherwise the
      // former counts as overtaken and its rows are missing from the list.
      const asked = ++latest.courses
      const answer = await (await import('@/apis/moreLists')).getNewAndHot(query)
      if (asked === latest.courses) commit('HOME_SET_MORE_COURSES', loaded(query, answer))
      // The caller gets the answer to its own question even if a newer one has kept it out of the
      // store.
      return answer
    },
    async getHomeMoreBranchShow({ commit }, query: Parameters<typeof moreLists.getBranches>[0]) {
      // A counter apart from that of the courses: both lists may load at the same time without one
      // discarding the other's answer.
      const asked = ++latest.branches
      const answer = await (await import('@/apis/moreLists')).getBranches(query)
      if (asked === latest.branches) commit('HOME_SET_MORE_BRANCHES', loaded(query, answer))
      return answer
    },
    async setHomeMoreTitle({ commit }, title: string) {
      commit('HOME_SET_MORE_TITLE', title)
    },
    getExternalActivityIds: (_, payload: { ids: string }) => service.getExternalActivities(payload),
    getExternalSubectIds: (_, payload: { ids: string }) => service.getExternalSubjects(payload),
    // An address wins over everything else: with a `url` the jump page opens, whatever the type
    // is. Without one, only type 3 with an id has a page, and the type may come as the text "3",
    // hence the conversion. The address travels as a single segment of the path and must be
    // encoded: `a/b?c` becomes `a%2Fb%3Fc`, while the bare text would be read as a further segment
    // and a query. If neither way is open, a message says so and the page stays.
    async gotoEexternalActivity(
      _,
      { url, name, id, subjectType }: Partial<ExternalResource> & { subjectType?: number | string },
    ) {
      // Subjects of other organisations without an address come from the resource platform.
      if (!url && id && Number(subjectType) === 3)
        await rootVm.$router.push({ name: 'resources-subject-index', params: { resourceId: id } })
      else if (url)
        await rootVm.$router.push({ path: `/jumpOut/${encodeURIComponent(url)}`, query: { titleName: name } })
      else toast($t('componentsStrings.noResources'))
    },
  },
}
