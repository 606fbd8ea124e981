import { i18nBackLocale } from '../../../utils/text'

/** One tab, as the layout editor keeps it. */
export interface TabRecord {
  key: string
  name?: string
  i18n?: { name?: { i18nKey?: string; zh_cn?: string } }
  /** Module of the picked content. */
  id?: string
  /** "1" competitions, "2" works. */
  dataType: string
  checked?: boolean
  /** "1": what the branch has; anything else: what the editor picked. */
  dataSource?: string
  fromTemplate?: boolean
  showJoinNum?: boolean
  showWorksNum?: boolean
  showStatus?: boolean
  showOganizer?: boolean
  showWorkFrom?: boolean
  showContestant?: boolean
  showWorkZanNum?: boolean
  showViewNum?: boolean
  showWinAwards?: boolean
}

export function tabTitle({ i18n, name }: TabRecord, translate: (key: string) => string): string {
  const { i18nKey, zh_cn: chinese = name } = i18n?.name ?? {}
  return i18nBackLocale(i18nKey && translate(i18nKey), { i18nKey, name: chinese })
}
