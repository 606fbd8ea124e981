/*
 * Sends the requests for editing a member's data: choices for the fields, codes for a new email or
 * phone number, and the update itself. Reads share one helper that hands back the body alone.
 * Positions, jobs and departments also pass through a step that makes their ids text, while the
 * configuration entries don't.
 */
import { personEditAPI } from '@/api/person-edit'
import { http } from '@/commons/network/http'
import { withTextIds } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

export interface ConfigEntry {
  /**
   * May be a number or text, as these entries skip withTextIds; convert before comparing.
   */
  id: string | number
  value: string
}
export interface Post {
  id: string
  name: string
  organizationName: string
}
/**
 * Partial, so a caller must expect an answer without rows or count.
 */
export type PostPage = Partial<Page<Post>>
export interface Department {
  id: string
  name: string
  depth: number
}
export interface ChildDepartment {
  id: string
  name: string
  isParent: boolean
}
/**
 * Only `sourceFrom` and `summary` are required, so an update can carry just the field that changes
 * next to them.
 */
export interface PersonUpdate {
  sourceFrom: 1
  summary: string | number
  name?: string
  phoneNumber?: string
  phoneCaptcha?: string
  newEmail?: string
  sex?: number
  politicalizationId?: string | number
  credentialType?: string | number
  credentialValue?: string
  majorPositionId?: string | number
  jobId?: string | number
  account?: string
  organizationId?: string | number
}

/**
 * Drops status and headers; a failed request rejects through to the caller.
 */
const get = async <T>(url: string, params?: object) => (await http.get<T>(url, { params })).body

/** Only for callers from outside. */
export const configKeyApi = (query: string) => get<{ value: string }>(personEditAPI.configKey + query)
/** 3: political statuses, 5: credential types. */
export const memberListKeyApi = (key: 3 | 5) => get<ConfigEntry[]>(personEditAPI.memberConfig, { key })
export const emaitGetApi = (params: { clientType: 2; email: string }) =>
  get<{ key: number }>(personEditAPI.emailCode, params)
export const phoneGetApi = (params: { clientType: 2; phoneNumber: string }) =>
  get<{ key: number }>(personEditAPI.phoneCode, params)
export const editPersonApi = async (body: PersonUpdate) => (await http.put(personEditAPI.update, body)).body
/** Only for callers from outside. */
export const valiphoneCodeApi = (params: object) => get(personEditAPI.validatePhoneCode, params)
export const valiemailCodeApi = (params: { passCaptcha: string }) => get(personEditAPI.validateEmailCode, params)
/**
 * withTextIds runs before the caller sees the rows, so ids fit the string that Post declares.
 */
export const selemajoyGetApi = (params: PageRequest & { orgId: string }) =>
  get<PostPage>(personEditAPI.positions, params).then(withTextIds)
export const selejoyGetApi = (params: PageRequest & { orgId: string }) =>
  get<PostPage>(personEditAPI.jobs, params).then(withTextIds)
export const allParentGetApi = (params: { organizationId: string }) =>
  get<Department[]>(personEditAPI.parentOrganizations, params).then(withTextIds)
/**
 * Gives the departments under one parent, so a tree can be loaded step by step with the id of a
 * row as the next `parentId`.
 */
export const allfindGetApi = (params: { parentId: string }) =>
  get<ChildDepartment[]>(personEditAPI.childOrganizations, params).then(withTextIds)
