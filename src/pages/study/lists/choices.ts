import { $t } from '@/commons/texts/i18n'

export interface Option {
  key: number
  text: string
}

/** `type` 1: the organisation, 2: the order, 3: channel and tag. */
export interface SubjectChoice {
  type: 1 | 2 | 3
  key: number | string
  text: string
  topicTypeId?: string
}

const text = (key: string) => $t(`studyStrings.${key}`) as string

/** 0 all, 1 the group, 2 the own company, 3 other companies. */
export const companies = (): Option[] =>
  ['all', 'group', 'company', 'others'].map((name, key) => ({ key, text: text(`lists.${name}`) }))
export const orders = (): Option[] =>
  ['courseTopNew', 'courseTopHot', 'courseTopPraise'].map((name, key) => ({ key, text: text(name) }))

/** Where content is sold, the page itself offers the orders. `order` 1: upwards, 2: downwards. */
export interface PaidChoice {
  orderBy: number
  order: 1 | 2
  vipFlag: boolean
}
export const byPrice = 3
export const noPaidChoice = (): PaidChoice => ({ orderBy: 0, order: 2, vipFlag: false })
