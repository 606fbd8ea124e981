import { http, type RequestOptions } from '@/commons/network/http'

/** The service's calls give the answer's body. */
export const get = <T = any>(address: string, params?: object, options?: RequestOptions) => http.get<T>(address, { ...options, params }).then(({ body }) => body)
export const post = <T = any>(address: string, body?: unknown) => http.post<T>(address, body).then(answer => answer.body)
