import { indexApi } from '@/api/home'
import { http, type RequestOptions } from '@/commons/network/http'
import { withTextIds } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import type { CurrentUser } from '@/commons/root'
import type { Skin } from '@/commons/screen/skin'
import { settled } from '@packages/utils/settled'

/** 0: the organisation's own home, made from the home template. 1 and 2: homes of a business and of a branch, made from a canvas. */
export type HomeType = 0 | 1 | 2

export interface HomeEntry {
  id: string
  name: string
  type: HomeType
}

export interface HomeConfigRecord extends HomeEntry {
  organizationId?: string
  organizationType?: number
  aiLogoPath?: string
  branchMark?: number
  /** Id of the default canvas page. */
  pcCanvasJson?: string
  /** Pages of a branch home: a list or its JSON text. */
  homePageJson?: unknown
}

export interface HomeFirstData {
  /** Absent for a guest. */
  currentUser?: CurrentUser
  organization?: { id: string; name?: string }
}

/** `isIcon`: `img` is the class of an icon; "icon" has a filled form, whose class ends in "1". */
export interface FooterTab {
  id: string
  url: string
  name: string
  img: string
  isIcon?: string
  show?: number | string
}

export interface GuestSwitches {
  course?: boolean
  subject?: boolean
  train?: boolean
  skill?: boolean
}

export interface HomeNavigation {
  homeTopNavs: { homeConfig?: HomeEntry[]; businessConfig?: HomeEntry[] }
  homeOrgNavConfig: { switchStyle?: 'layout-1' | 'layout-2' }
  homeBottomNavConfig: FooterTab[]
  /** Missing until the server has told. */
  enableDetailBrowse?: GuestSwitches
}

/** The member's own record. */
export interface HomeMember {
  id: string
  fullName?: string
  /** Kind of account of the login: "1" needs a phone and an email, "2" an email, "3" a phone. */
  loginAccountType?: string
  phoneNumber?: string
  email?: string
  sex?: number
  job?: { name: string }
  majoyPosition?: { name: string }
  organization?: { shortName?: string }
  memberDetail?: {
    thumbnailPath?: string
    summary?: string
    credentialType?: string
    credentialTypeName?: string
    credentialValue?: string
  }
}

export interface BannerArticle {
  title: string
  createTime: number
  content: string
}
export interface ExternalResource {
  id: string
  name?: string
  url?: string
}

/** What the company sets for its app. */
export interface AppSettings {
  androidSchema?: string
  iosSchema?: string
  skin?: Partial<Skin>
}

export interface PublicNotice {
  id: string
  title: string
  content: string
  url?: string
}
export interface RecentCourse {
  courseId: string
  courseName: string
  coverPath?: string
}

/** A section of a template home. What the settings mean is up to its kind. */
export interface TemplateModule {
  id: string
  /** The kind of section: see the home's sections. */
  moduleCode: string
  /** What a ranking ranks; of a section of the community its settings as JSON text. */
  regionCode: string
  name: string
  /** Number or name of the section's look. */
  componentsStyle?: number | string
  /** Whose content it shows: 1 the group's, 2 the company's own, 3 chosen content. */
  companyType?: number
  /** 0 courses, 2 subjects. */
  type?: number | string
  /** Code of a ranking's period. */
  dataRange?: number | string
  extraParam?: { moduleUniqeId?: string }
}

const read = <T>(url: string, params?: object, options?: RequestOptions) =>
  http.get<T>(url, { params, ...options }).then(({ body }) => withTextIds(body))
const form: RequestOptions = { emulateJSON: true }
const address = indexApi()

export async function getFirstData() {
  const data = await read<HomeFirstData>(address.firstData)
  const { currentUser } = data
  if (currentUser?.initSetting !== undefined) currentUser.initSetting = Number(currentUser.initSetting)
  return data
}
/** The home and a guest's link may ask at the same moment. */
export const getNavigation = async (params: { homeConfigId?: string }): Promise<HomeNavigation> => ({
  enableDetailBrowse: {},
  ...(await read<HomeNavigation>(address.navigation, params, {
    timeout: 8000,
    cacheConfig: { isCache: true, isExpires: 0 },
  })),
})
export const getBranch = ({ id }: { id: string }) =>
  read<HomeConfigRecord>(`${address.config}/${encodeURIComponent(id)}`).then(settled)
/** The organisation whose home the member has made the default. */
export const getUserDefaultHomeApi = () => read<{ organizationId?: string }>(address.userDefaultHome)
export const getHomeConfig = (params: { companyId?: string; orgId?: string }) =>
  read<HomeConfigRecord>(address.companyHome, params).then(settled)
export const getTemplate = (params: { homeConfigId: string; organization?: string }) =>
  read<TemplateModule[]>(address.template, params).then(settled)
export const getTemplateRows = (params: { moduleHomeConfigId: string; size: number }) =>
  read<Record<string, any>[]>(address.templateRows, params).then(settled)
export const getMember = () => read<HomeMember>(address.member)
export const getTopics = (params: PageRequest & { group: number }) =>
  read<Page<{ id: string; name: string }>>(address.topics, params)
export const getBannerArticle = (id: string) =>
  read<BannerArticle>(`${address.advertisement}/${encodeURIComponent(id)}`)
/** `images`: ids of uploaded pictures, joined by ",". */
/** Sent again under the same key, it is stored once. */
export const sendFeedback = (feedback: { content: string; images: string; sendKey: string }) =>
  http.post(address.feedback, feedback, form)
export const getExternalActivities = (params: { ids: string }) =>
  read<ExternalResource[]>(address.externalActivities, params)
export const getExternalSubjects = (params: { ids: string }) =>
  read<ExternalResource[]>(address.externalSubjects, params)
export const saveMember = (change: { headPortrait?: string; summary: string }) => http.put(address.member, change, form)
export const followTopics = (choice: { memberId: string; topicIds: string }) =>
  http.post(address.followTopics, choice, form)
export const finishFirstLogin = (memberId: string) => http.put(address.firstLogin, { memberId }, form)
export const getAppSettings = (organizationId: string) => read<AppSettings>(address.appSettings, { organizationId })
/** Picture that the next launch opens with; none when the path is empty. */
export const getStartImage = () => read<{ path?: string }>(address.startImage)
/** Counts a visit of a home. */
export const branchPoint = (homeConfigId: string) => http.post(address.visit, { homeConfigId }, form)
export const getPublicNotice = () => read<PublicNotice | null>(address.notice)
export const closePublicNotice = (id: string) => http.put(`${address.notice}/${encodeURIComponent(id)}`)
export const getRecentCourse = () => read<RecentCourse | null>(address.recentCourse)
export const getMemberPermissions = () =>
  read<{ ai?: boolean } | null>(address.permissions, undefined, { cacheConfig: { isCache: true, isExpires: 60 } })
export const getPasswordReminder = () => read<{ due: boolean }>(address.passwordReminder)
