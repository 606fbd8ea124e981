/*
 * Seeds and serves what surrounds the pages of a home: the current user, navigation, settings,
 * notice, reminders and followed topics. Handlers read the platform state at each request, so
 * whatever changeCompany or an earlier request altered shows in the next answer. Member-specific
 * data is keyed by member id, taken from the request. The seed needs the members in place first,
 * and at least one of them.
 */
import { indexApi } from '../../../../src/api/home'
import type {
  AppSettings,
  HomeConfigRecord,
  HomeNavigation,
  PublicNotice,
  RecentCourse,
} from '../../../../src/apis/home'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type Feature, type Platform } from '../../platform'
import { findMember, organizationOf } from '../members'
import { company, type Organization } from '../members/organizations'
import { portraitOf } from '../personalInfo/portraits'
import { homes, navigation } from './homes'
import { changeCompany, footerPictures } from './secondCompany'

export interface HomeSeed {
  homes: HomeConfigRecord[]
  navigation: HomeNavigation
  /** Navigation of single homes, where it differs. */
  ownNavigation: Record<string, Partial<HomeNavigation>>
  settings: AppSettings
  startImage: string
  notice: PublicNotice | null
  /** Members who have closed the notice. */
  noticeRead: Set<string>
  recentCourses: Record<string, RecentCourse>
  aiMembers: string[]
  /**
   * Ids of the members for whom the password reminder is due.
   */
  oldPasswords: string[]
  followedTopics: Record<string, string[]>
}

declare module '../../platform' {
  interface PlatformState {
    home: HomeSeed
  }
}

/**
 * The id must belong to a stored member, since the lookup result is used without a check. The last
 * digit picks the form of initSetting: an id ending in 3 gets text, one ending in 4 the stored
 * value.
 */
const currentUser = (platform: Pick<Platform, 'state'>, id: string) => {
  const { name, organizationId, initSetting } = findMember(platform, id)!
  const organization = organizationOf(platform, organizationId)
  const headPortraitPath = portraitOf(platform.state, id, name)
  // Numbers come as such or as text.
  return {
    id,
    fullName: name,
    name,
    initSetting: Number(id.slice(-1)) % 2 ? String(initSetting) : initSetting,
    headPortraitPath,
    organization,
    companyOrganization: company,
    rootOrganization: company,
  }
}

export const home: Feature<'home'> = {
  key: 'home',
  // Homes and navigation are cloned because changeCompany renames the stored homes in place;
  // without the copy the module's constants would change too and leak into the next seed.
  seed: ({ members: { members } }) => ({
    homes: structuredClone(homes),
    navigation: structuredClone(navigation),
    ownNavigation: {},
    settings: { androidSchema: 'oravel://', iosSchema: 'oravel://' },
    startImage: '',
    notice: null,
    noticeRead: new Set(),
    recentCourses: {
      [members[0].id]: {
        courseId: '40188',
        courseName: '门店陈列的七个细节：让顾客多停留三分钟',
        coverPath: pictureAddress('门店陈列的七个细节'),
      },
    },
    aiMembers: members.filter(({ account }) => ['lina', 'chenjing'].includes(account)).map(({ id }) => id),
    oldPasswords: [],
    followedTopics: {},
  }),
  routes(api, platform) {
    const { state } = platform
    const address = indexApi()
    // Searches the state on every call, so a replaced list of homes is picked up. Ids are compared
    // as text, the form in which they are stored and arrive in the path.
    const homeById = (id: string) => state.home.homes.find(home => home.id === id)
    /** The navigation names homes by text, their records have numbers. */
    const record = (home: HomeConfigRecord) => ({ ...home, id: Number(home.id) })

    // Without a member only the company is sent, and the missing currentUser is how the answers
    // differ.
    api.get(`/${address.firstData}`, ({ memberId }, response) => {
      response.json(
        memberId ? { currentUser: currentUser(platform, memberId), organization: company } : { organization: company },
      )
    })
    // The merge is shallow: a part named in ownNavigation replaces the general one whole, and the
    // parts it leaves out stay general. A home without an entry, or a request without an id, gets
    // the general navigation.
    api.get(`/${address.navigation}`, ({ query }, response) => {
      response.json({ ...state.home.navigation, ...state.home.ownNavigation[String(query.homeConfigId)] })
    })
    api.get(`/${address.config}/:id`, ({ params }, response) => {
      response.json(record(homeById(params.id) ?? refuse(404, 404, 'no such home')))
    })
    api.get(`/${address.userDefaultHome}`, (request, response) => {
      response.json({ organizationId: findMember(platform, memberOf(request))!.organizationId })
    })
    api.get(`/${address.companyHome}`, ({ query }, response) => {
      // An organisation without a home of its own shows the one above it.
      let organization: Organization = query.orgId ? organizationOf(platform, String(query.orgId)) : company
      // Has to be a function: it reads organization anew at each call, while the loop below moves
      // that variable upwards. Type 1 homes are passed over, as several of them belong to the root
      // beside its main home.
      const own = () => state.home.homes.find(home => home.organizationId === organization.id && home.type !== 1)
      // Stops at the first organization with a home or at the top. A department directly below
      // org-east, without a home itself, takes one step and gets 6518203951.
      while (!own() && organization.parentId) organization = organizationOf(platform, organization.parentId)
      response.json(record(own() ?? refuse(404, 404, 'no home')))
    })

    // An unknown name yields an empty drawing, not an error.
    api.get('/files/home/:name.svg', ({ params }, response) => {
      response
        .type('svg')
        .send(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${footerPictures[params.name] ?? ''}</svg>`)
    })
    api.get(`/${address.appSettings}`, (_request, response) => {
      response.json(state.home.settings)
    })
    api.get(`/${address.startImage}`, (_request, response) => {
      response.json({ path: state.home.startImage })
    })
    api.post(`/${address.visit}`, (_request, response) => {
      response.json({ result: 1 })
    })
    api.get(`/${address.notice}`, (request, response) => {
      response.json(state.home.noticeRead.has(memberOf(request)) ? null : state.home.notice)
    })
    // The mark is kept per member; the id in the path plays no part.
    api.put(`/${address.notice}/:id`, (request, response) => {
      state.home.noticeRead.add(memberOf(request))
      response.json({ result: 1 })
    })
    api.get(`/${address.recentCourse}`, (request, response) => {
      response.json(state.home.recentCourses[memberOf(request)] ?? null)
    })
    api.get(`/${address.permissions}`, (request, response) => {
      response.json({ ai: state.home.aiMembers.includes(memberOf(request)) })
    })
    api.get(`/${address.passwordReminder}`, (request, response) => {
      response.json({ due: state.home.oldPasswords.includes(memberOf(request)) })
    })

    // Changes the stored member, so the next currentUser reports 1, as text or number depending on
    // the id.
    api.put(`/${address.firstLogin}`, (request, response) => {
      findMember(platform, memberOf(request))!.initSetting = 1
      response.json({ result: 1 })
    })
    api.get(`/${address.topics}`, (request, response) => {
      response.json({ items: pageOf(request, state.ask.topics).items.map(({ id, name }) => ({ id, name })) })
    })
    // The list sent replaces the former one. Empty pieces are dropped, so "12,,15" stores two
    // topics, and an empty or absent value clears the list instead of storing one empty id.
    api.post(`/${address.followTopics}`, (request, response) => {
      state.home.followedTopics[memberOf(request)] = String(request.body.topicIds ?? '')
        .split(',')
        .filter(Boolean)
      response.json({ result: 1 })
    })
  },
  actions: { changeCompany },
}
