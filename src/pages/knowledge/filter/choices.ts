/*
 * Builds the lists of file types and orders to filter knowledge by, and shortens a chosen name for
 * the bar. The lists are functions, so their texts are looked up at each call and not once at
 * load.
 */
import { $t } from '@/commons/texts/i18n'

/** `type` 1: category, 2: file type, 3: order. An empty key is everything. */
export interface FilterChoice {
  type: 1 | 2 | 3
  key: string
  text: string
}

const text = (key: string) => $t(`knowledgeStrings.${key}`) as string

export const fileTypes = () =>
  [
    ['', 'knowledgeTypeAll'],
    ['2', 'knowledgeTypeDoc'],
    ['4', 'knowledgeTypeExcel'],
    ['5', 'knowledgeTypePpt'],
    ['3', 'knowledgeTypePdf'],
    ['1', 'knowledgeTypeMp3'],
    ['0', 'knowledgeTypeMp4'],
    ['9', 'knowledgeTypeH5'],
    ['10', 'picture'],
    ['8', 'knowledgeTypeOther'],
  ].map(([key, name]) => ({ key, text: text(name) }))

/**
 * The key is the place in this list, '0' for new to '2' for praise, so moving a name changes what
 * its choice sends.
 */
export const orders = () =>
  ['knowledgeSortNew', 'knowledgeSortHot', 'knowledgeSortPraise'].map((name, key) => ({
    key: String(key),
    text: text(name),
  }))

/** The bar has room for four characters. */
export const shortened = (name: string) => ([...name].length > 4 ? `${[...name].slice(0, 4).join('')}...` : name)
