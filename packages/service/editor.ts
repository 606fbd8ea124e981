/*
 * Describes many server calls as rows of a table and carries them out with a single function. A
 * caller takes a row from editorServices and gives it to askEditorService with up to two
 * arguments. That function picks the path, fills its placeholder, sends the request in the way the
 * row's method names, and returns the part of the answer the row asks for. The rows hold no
 * behaviour, so a new call of a known sort needs only a new row, while a new sort of sending needs
 * an entry in both Method and send.
 */
import { getRequestClient, type RequestOptions } from '../utils/paas-functions'
import { storage } from '../utils/storage'
import { dataRangeMap } from './api'
import { dataOf } from './request'

/**
 * What the layout editor and older rankings ask of the server: `name: [method, path, result]`. No page of the phone loads this.
 * `:id` takes the id that was given, or that of the given record. "data" is the answer's member `data`, "either" that or the answer, "whole" the answer.
 * "rank" reads a cached ranking of a period; "drop" deletes and sends the record along; "form" posts fields.
 * Of two paths the first is asked for a business's home, the second for an organisation's.
 */
type Method = 'get' | 'post' | 'put' | 'delete' | 'drop' | 'form' | 'rank'
/**
 * askEditorService takes the members by position, so their order matters.
 */
type Entry = readonly [
  method: Method,
  path: string | readonly [business: string, organisation: string],
  result: 'data' | 'either' | 'whole',
]

/**
 * Returns the table unchanged. It exists for the types: every row is checked against Entry, while
 * the exact service names stay known as keys.
 */
const listed = <Names extends string>(table: Record<Names, Entry>) => table

/**
 * Grouped by service area, since names such as getCourseHourList occur in more than one group with
 * different paths. Some names share one path, so a changed address may have to be changed in
 * several rows.
 */
export const editorServices = {
  'extension-biz': listed({
    getCourseStudyTimeListNew: ['rank', '/extension-biz/rank/study-time/:homePeriod', 'whole'],
    getCreditListNew: ['rank', '/extension-biz/rank/credit/:period', 'whole'],
    getCourseHourListNew: ['rank', '/extension-biz/rank/course-hour/:period', 'whole'],
    getIntegralListNew: ['rank', '/extension-biz/rank/integral/:period', 'whole'],
    getCourseListNew: ['rank', '/extension-biz/rank/course/finish-count/:period', 'whole'],
    getCourseHourList: ['rank', '/extension-biz/rank/course-hour/branch-total', 'whole'],
    getIntegralList: ['rank', '/system/integral-result/branch-rank', 'whole'],
  }),
  system: listed({
    getPCBanner: ['get', '/security-center/third-platform/get-zhangyue-pc-url', 'either'],
    saveBanner: ['post', '/system/home-advertisement-cfg', 'data'],
    updateBanner: ['put', '/system/home-advertisement-cfg/update/:id', 'data'],
    delBanner: ['delete', '/system/home-advertisement-cfg/:id', 'data'],
    sortBanner: ['put', '/system/home-advertisement-cfg/sort/:id', 'data'],
    publishBanner: ['put', '/system/home-advertisement-cfg/:id', 'data'],

    homeConfigNewsPage: ['get', ['/system/home-news-cfg/business-home-pages', '/system/home-news-cfg/pages'], 'data'],
    homeNewsCfg: ['post', ['/system/home-news-cfg/business-home', '/system/home-news-cfg'], 'data'],
    updateNewsPut: ['put', '/system/home-news-cfg/:id', 'data'],
    updateNewsPost: ['post', '/system/home-news-cfg', 'data'],
    addSaveNews: ['post', '/system/home-news-cfg/insert-home-news', 'data'],
    delConfigNews: ['drop', '/system/home-news-cfg/:id', 'data'],
    homeNewsSort: ['put', '/system/home-news-cfg/sort/:id', 'data'],
    getNews: ['get', '/system/news/find-publish', 'data'],
    publishNewsList: ['get', '/system/news/find-publish', 'data'],
    getNewsCategory: ['get', '/system/news-category/list', 'data'],
    getNewsCategoryList: ['get', '/system/news-category/list', 'data'],
    newsCategorys: ['get', '/system/news-category/list', 'whole'],
    getNewsDetail: ['get', '/system/home-news/:id', 'data'],
    homeNewsDetail: ['get', '/system/home-news/detail', 'whole'],

    getSelectBranchs: ['get', '/system/home-branch-show-cfg/find-un-added-page', 'data'],
    homeCfgBranchsShowPage: ['get', '/system/home-branch-show-cfg/find-added-page', 'data'],
    addSaveBranchs: ['post', '/system/home-branch-show-cfg/insert-to-cache', 'data'],
    updateBranchInfo: ['put', '/system/home-branch-show-cfg/update-cache', 'data'],
    delConfigBranch: ['drop', '/system/home-branch-show-cfg/delete-cache', 'data'],

    addResourceToCustom: ['post', '/system/home-content-cfg/insert-batch', 'data'],
    updateSourceImage: ['put', '/system/home-content-cfg/image/:id', 'data'],
    delResource: ['delete', '/system/home-content-cfg/:id', 'data'],
    sortResource: ['put', '/system/home-content-cfg/:id', 'data'],

    saveShare: ['post', '/system/home-share', 'data'],
    updateShare: ['put', '/system/home-share/:id', 'data'],
    sortShare: ['put', '/system/home-share/sort/:id', 'data'],
    delShare: ['delete', '/system/home-share/:id', 'data'],

    getRules: ['get', '/system/rule-config/key', 'either'],
    cleanHomeConfigCache: ['delete', '/system/home-config/clearHomeConfigCache', 'whole'],
    findPathApi: ['get', '/system/organization/find-path/:id', 'either'],
    getOrgPathApi: ['form', '/system/organization/find-path-ids', 'either'],
    gradeAPI: ['get', '/system/integral-result/other/grade', 'whole'],
    getCreditInfo: ['get', '/system/credit/detail-hour-member', 'either'],
    getPopularTopicList: ['get', '/system/topic/rank-watch', 'whole'],
    getCreditList: ['get', '/system/credit/rank-app', 'whole'],
    getCourseHourList: ['get', '/system/course-hour/rank-app', 'whole'],
    getIntegralList: ['get', '/system/integral-result/rank-app', 'whole'],
    getCatalogInfo: ['get', '/system/resouce-category/find-catalog-detail?ids=:id', 'data'],
    getTopicTypeList: ['get', '/system/topic-type/front', 'data'],
  }),
  training: listed({
    homeCfgLecturersPage: ['get', '/training/home-lecturer-cfg/pages', 'data'],
    addSaveLecturers: ['post', '/training/home-lecturer-cfg', 'data'],
    delConfigLecturer: ['delete', '/training/home-lecturer-cfg/:id', 'data'],
    homeLecturerSort: ['put', '/training/home-lecturer-cfg/sort/:id', 'data'],
    saveHomeLecturerCfg: ['put', '/training/home-lecturer-cfg/save-config/:id', 'data'],
    updateLecturerAvatar: ['put', '/training/home-lecturer-cfg/image/:id', 'data'],
    getSelectLecturers: ['get', '/training/lecturer/select', 'data'],
    getLecturerLevelList: ['get', '/training/lecturerLevel/manager', 'data'],
    getRecentRecord: ['post', '/training/lecturer/recent-record', 'data'],
    getTrainingSource: ['post', '/training/resource-pool/recommend-page', 'data'],
    lectureApi: ['get', '/training/lecturer/is-lecture-other', 'whole'],
    teacherApi: ['get', '/training/class-teacher/other/is-teacher', 'whole'],
    getStudyTarget: ['get', '/training/student/credit-hour-target/process/main', 'either'],
    getQualificationIds: ['get', '/training/qualification-student/findByIds?ids=:id', 'either'],
    getSpecialClassList: ['get', 'gwapi/v1/saas-stu/web-biz/latest/train/classInfo/special-class', 'either'],
  }),
  'knowledge-operation': listed({
    getVipCardInfo: ['get', '/knowledge-operation/vip/find-my-vip-cards', 'either'],
    getCoinInfo: ['get', '/knowledge-operation/currency/person-currency-account/new', 'either'],
    getEnjoyNumList: ['get', '/knowledge-operation/come-enjoy/get-brief', 'data'],
    getCircleList: ['get', '/knowledge-operation/knowledge-circle/get-brief', 'data'],
    getShareContentList: ['get', '/knowledge-operation/question/get-brief', 'data'],
    homeCfgContentPage: ['get', '/knowledge-operation/binding-content/list-page', 'data'],
    getBindingContentList: ['get', '/knowledge-operation/binding-content/list-page', 'data'],
    addContentSave: ['post', '/knowledge-operation/binding-content', 'data'],
    bindingContent: ['post', '/knowledge-operation/binding-content', 'data'],
    updateCfgContent: ['put', '/knowledge-operation/binding-content/image/:id', 'data'],
    sortBindingContent: ['put', '/knowledge-operation/binding-content/image/:id', 'data'],
    delCfgContent: ['drop', '/knowledge-operation/binding-content/:id', 'data'],
    delBindingContent: ['drop', '/knowledge-operation/binding-content/:id', 'data'],
  }),
  'ask-bar': listed({
    otherSimpleApi: ['get', '/ask-bar/expert/other-simple', 'whole'],
    getPopularPostsList: ['get', '/ask-bar/question/home-hot', 'whole'],
  }),
}

/** Without a period an organisation's own home counts everything, a branch only what is its own. */
function homePeriod(code: unknown) {
  // A missing configuration or name becomes the text "undefined", which doesn't match, so it
  // counts as not being the organisation's own home.
  const isOwnHome = String(storage.json<{ name?: unknown }>('HOMECONFIG')?.name).includes('Oravel')
  // Code 2 gives "month" on any home. Code 0, or none, gives "total" on the organisation's own
  // home and "branch-total" elsewhere.
  return Number(code) || isOwnHome ? dataRangeMap[Number(code) || 0] : 'branch-total'
}

/**
 * Accepts a bare id or a record: both 7 and { id: 7 } give "7".
 */
const idOf = (given: unknown) => String(typeof given === 'object' && given ? (given as { id?: unknown }).id : given)

/** Functions with two arguments take the id or period first, or the kind of the home last. */
export async function askEditorService([method, paths, result]: Entry, first?: any, second?: any): Promise<any> {
  const client = getRequestClient()
  // Only rows with a pair of paths look at `second` here. Exactly 1, as number or text, takes the
  // business path; anything else, also a missing argument, takes the organisation's.
  const path = typeof paths === 'string' ? paths : paths[Number(second) === 1 ? 0 : 1]
  // Tested on the path before it is filled in, because the placeholder is gone from url
  // afterwards.
  const takesId = path.includes(':id')
  // The replacements are functions, so each runs only if its placeholder occurs, and the stored
  // configuration is read only for :homePeriod. It also means that a "$" in an id is inserted as
  // it stands. Unlike :homePeriod, :period falls back to "total" for a missing or unknown code.
  const url = path
    .replace(':id', () => idOf(first))
    .replace(':homePeriod', () => homePeriod(first))
    .replace(':period', () => dataRangeMap[Number(first)] ?? dataRangeMap[0])
  // Only paths that begin with this prefix get the header, and it travels in `asked`, so just get
  // and delete would send it.
  const headers = path.startsWith('gwapi/v1') ? { headers: { permitEnable: 'false' } } : undefined
  // When the id is already in the path, `first` is not sent again as a query. Otherwise it becomes
  // the query, and a missing `first` adds nothing, as spreading undefined or false has no effect.
  const asked: RequestOptions = { ...headers, ...(!takesId && first && { params: first }) }

  // Building this table sends nothing; a request starts only when the chosen function is called
  // below.
  const send: Record<Method, () => Promise<any>> = {
    get: () => client.get(url, asked),
    post: () => client.post(url, first),
    // Allows two ways of calling. With updateBanner, (7, changes) puts `changes` to .../update/7,
    // while ({ id: 7, ...changes }) fills in the same id and sends the whole record as the body.
    put: () => client.put(url, typeof first === 'object' ? first : second),
    delete: () => client.delete(url, asked),
    // Unlike delete, this sends `first` as the request body even when its id is also in the path.
    drop: () => client.delete(url, { data: first } as RequestOptions),
    // Each value is sent as text, so a list [1, 2] arrives as "1,2". Without `first` the form is
    // empty.
    form() {
      const form = new FormData()
      for (const [name, value] of Object.entries(first ?? {})) form.append(name, String(value))
      return client.post(url, form)
    },
    // The query is in `second`, because `first` is the period. Rows whose path has no period still
    // expect their query there, and `first` is then unused.
    rank: () =>
      client.get(url, { params: second, cacheConfig: { isStorage: 'localStorage', isCache: true, isExpires: 300 } }),
  }
  // A failed request rejects to the caller; no row has a fallback value.
  const answer = await send[method]()
  // Only the function the row names is run. With "data" an empty answer gives undefined instead of
  // throwing.
  return { data: () => answer?.data, either: () => dataOf(answer), whole: () => answer }[result]()
}
