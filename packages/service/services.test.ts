/*
 * Checks which request a service makes of its arguments and which part of the answer it hands
 * back. Before each test a recording client is installed; it writes its latest call into `asked`
 * and resolves with the fixed `answer`. A test therefore awaits the service first and compares
 * `asked` afterwards, since a further call overwrites the record.
 */
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { beforeEach, expect, test } from 'vitest'
import { initPaasFunction, type RequestClient } from '../utils/paas-functions'
import { askEditorService, editorServices } from './editor'
import { myProcessTaskCountApi } from './training'

let asked: unknown[] = []
/**
 * The member beside `data` lets the tests tell an unwrapped result, `{ id: 7 }`, from the whole
 * answer.
 */
const answer = { data: { id: 7 }, result: true }
const note =
  (method: string) =>
  (...request: unknown[]) => {
    // An omitted argument is dropped, so a call `get(url, undefined)` is recorded as method and
    // address only.
    asked = [method, ...request.filter(part => part !== undefined)]
    return Promise.resolve(answer) as Promise<any>
  }
const client: RequestClient = { get: note('get'), post: note('post'), put: note('put'), delete: note('delete') }

// The empty object passes as an app only because no `saasData` is given: the install then never
// reaches `framework.directive`.
beforeEach(() => {
  initPaasFunction({} as App, { requestAdapter: client, paasRouter: {} as Router })
})

const { system, training, 'extension-biz': rankings, 'knowledge-operation': sharing } = editorServices
/**
 * The rankings are expected to carry exactly this setting beside their parameters, and to return
 * the answer whole.
 */
const cacheConfig = { isStorage: 'localStorage', isCache: true, isExpires: 300 }

// Each row holds the service with its arguments, the expected request and the expected result. A
// number among the arguments can select the address: for `homeNewsCfg`, 1 leads to `business-home`
// and 2 to the plain address; for the rankings, 5 ends in `quarter` and 2 in `month`.
test.each<[Parameters<typeof askEditorService>, unknown[], unknown]>([
  [[system.getNews, { page: 1 }], ['get', '/system/news/find-publish', { params: { page: 1 } }], answer.data],
  [[system.saveBanner, { title: 'A' }], ['post', '/system/home-advertisement-cfg', { title: 'A' }], answer.data],
  [
    [system.sortBanner, { id: 5, sort: 2 }],
    ['put', '/system/home-advertisement-cfg/sort/5', { id: 5, sort: 2 }],
    answer.data,
  ],
  [[system.delBanner, 5], ['delete', '/system/home-advertisement-cfg/5', {}], answer.data],
  [[system.delConfigNews, { id: 5 }], ['delete', '/system/home-news-cfg/5', { data: { id: 5 } }], answer.data],
  [
    [system.cleanHomeConfigCache, { id: 5 }],
    ['delete', '/system/home-config/clearHomeConfigCache', { params: { id: 5 } }],
    answer,
  ],
  [[system.homeNewsCfg, { id: 5 }, 1], ['post', '/system/home-news-cfg/business-home', { id: 5 }], answer.data],
  [[system.homeNewsCfg, { id: 5 }, 2], ['post', '/system/home-news-cfg', { id: 5 }], answer.data],
  [[system.getCatalogInfo, '1,2'], ['get', '/system/resouce-category/find-catalog-detail?ids=1,2', {}], answer.data],
  [
    [training.updateLecturerAvatar, 5, { image: 'a' }],
    ['put', '/training/home-lecturer-cfg/image/5', { image: 'a' }],
    answer.data,
  ],
  [
    [training.getSpecialClassList, { page: 1 }],
    [
      'get',
      'gwapi/v1/saas-stu/web-biz/latest/train/classInfo/special-class',
      { headers: { permitEnable: 'false' }, params: { page: 1 } },
    ],
    answer.data,
  ],
  [
    [rankings.getCreditListNew, 5, { page: 1 }],
    ['get', '/extension-biz/rank/credit/quarter', { params: { page: 1 }, cacheConfig }],
    answer,
  ],
  [
    [rankings.getCourseHourList, 3, { page: 1 }],
    ['get', '/extension-biz/rank/course-hour/branch-total', { params: { page: 1 }, cacheConfig }],
    answer,
  ],
  [
    [rankings.getCourseStudyTimeListNew, 0, {}],
    ['get', '/extension-biz/rank/study-time/branch-total', { params: {}, cacheConfig }],
    answer,
  ],
  [
    [rankings.getCourseStudyTimeListNew, 2, {}],
    ['get', '/extension-biz/rank/study-time/month', { params: {}, cacheConfig }],
    answer,
  ],
  [[sharing.getCoinInfo], ['get', '/knowledge-operation/currency/person-currency-account/new', {}], answer.data],
])('%o', async ([entry, ...given], request, result) => {
  expect(await askEditorService(entry, ...given)).toEqual(result)
  expect(asked).toEqual(request)
})

test('an organisation counts its whole study time on its own home; fields go as a form', async () => {
  // With this home stored, kind 0 asks `total`; the table above expects `branch-total` for the
  // same call without it.
  localStorage.setItem('HOMECONFIG', JSON.stringify({ name: 'Oravel 首页' }))
  await askEditorService(rankings.getCourseStudyTimeListNew, 0, {})
  expect(asked[1]).toBe('/extension-biz/rank/study-time/total')
  // The stored home would otherwise carry over into whatever runs next in this file.
  localStorage.clear()

  await askEditorService(system.getOrgPathApi, { a: 1, b: 2 })
  // The body is the third recorded part, after method and address. Its entries are spread for the
  // comparison, and the numbers 1 and 2 come out as text because a form holds strings.
  expect([...(asked[2] as FormData).entries()]).toEqual([
    ['a', '1'],
    ['b', '2'],
  ])
})

test('the process centre is asked through the gateway, with the client’s version', async () => {
  // Must be set before the call, as the address is put together from it each time.
  window._version_ = '9.9.7.0.00'
  await myProcessTaskCountApi()
  expect(asked).toEqual([
    'post',
    'gwapi/v1/saas-stu/app/9.9.7.0.00/flow/api/training/app/myProcessTaskCount',
    { status: 0 },
    { emulateJSON: false, headers: { permitEnable: 'false' } },
  ])
})
