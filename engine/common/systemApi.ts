/*
 * Asks the system service of the server through the host's HTTP client. A path goes behind the API
 * root and `system/`, and the body of the answer goes through `settled`. The client is looked up
 * at each call, so importing this before `bindEngineHost` does no harm, while a call made before
 * it rejects.
 */
import { settled } from '@packages/utils/settled'
import { engineHostBinding, hostHttp } from './host'

/**
 * With the root `api/v1/`, `forbidden` becomes `api/v1/system/forbidden`. The root is read at each
 * call.
 */
const address = (path: string) => `${engineHostBinding.apiRoot}system/${path}`
const read = async (path: string, params?: object) => settled((await hostHttp().get(address(path), { params })).body)

export const ruleConfigKeyApi = (query: { key: string }): Promise<{ value?: string }> => read('rule-config/key', query)
export const forbiddenApi = (): Promise<{ value?: string }> => read('forbidden')
export const topicTypeFrontApi = (query?: object) => read('topic-type/front', query)
export const topicSelectFrontApi = (query?: object) => read('topic/select-front', query)
export const categoryListApi = (query?: object) => read('resouce-category/find-list', query)
export const businessHomeConfigApi = (id: string) => read(`business-home-config/${id}`)
/** Only for callers from outside. */
export const categoryStudentPageApi = (id: string) => read(`resouce-category/page-list-student/${id}`)
/** Services that may put their answer into `data`. */
const payload = (body?: { data?: unknown }): any => body?.data ?? body
/** Only for callers from outside. */
export const topicIdsApi = async (body: object) =>
  payload(settled((await hostHttp().post(address('topic/ids'), body)).body))
/**
 * `{ data: { a: 1 } }` and `{ a: 1 }` both give `{ a: 1 }`.
 */
export const homeConfigApi = async (query?: object) => payload(await read('home-config/config', query))
