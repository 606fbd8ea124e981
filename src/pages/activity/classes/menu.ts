/*
 * Builds the entries of a class's menu and carries out a tap on one. The lists hold only data;
 * `navEvent` decides by an entry's `name` where special rules apply, so a renamed entry would lose
 * its rule without any error. Texts are looked up whenever a list is built.
 */
import '@/locales/classes'
import type { ClassRecord } from '@/apis/train'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { classRole } from '@/composables/classes/classRole'

/** A page of a class; its link is followed by the class's id where `param` is set. */
export interface MenuEntry {
  /**
   * Needed where `navEvent` treats the entry in its own way; entries without it just follow their
   * link.
   */
  name?: string
  icon: string
  text: string
  link: string
  param?: boolean
}

const common = (key: string) => $t(`trainStrings.common.${key}`) as string

/** The pages that all share in, in their given order. */
export const classMenu = ({ showRanking }: ClassRecord): MenuEntry[] => [
  { icon: 'icon-com-my', text: common('iconList.book'), link: '/class/classBook/', param: true },
  { icon: 'icon-com-comment', text: common('iconList.classDiscuss'), link: '/class/discuss/', param: true },
  ...(showRanking === 1
    ? [{ name: 'rankinglist', icon: 'icon-com-fire21', text: common('iconList.ranking'), link: '/class/rankinglist/' }]
    : []),
  {
    name: 'classAlbum',
    icon: 'icon-com-picture',
    text: common('iconList.album'),
    link: '/class/classAlbum/',
    param: true,
  },
  { name: 'classList', icon: 'icon-com-exam', text: common('iconList.vote'), link: '/class/list/', param: true },
  {
    name: 'classFile',
    icon: 'icon-com-article',
    text: common('iconList.classFile'),
    link: '/class/file/',
    param: true,
  },
  { name: 'assessement', icon: 'icon-com-star', text: common('assess'), link: '' },
  {
    name: 'thinking',
    icon: 'icon-com-edit',
    text: $t('trainStrings.classPageTitles.thinking'),
    link: '/class/thinking/',
    param: true,
  },
]

/** Mentions, and before them the medals of a class that awards some. */
export const quickEntries = (medals = 0): MenuEntry[] => [
  ...(medals > 0
    ? [{ name: 'medal', icon: 'icon-com-medal', text: common('iconList.medals'), link: '/class/medal/', param: true }]
    : []),
  { name: 'mi', icon: 'icon-com-bell', text: common('iconList.mentions'), link: '/class/mi/', param: true },
]

/**
 * Roles are read at the moment of the tap, from what is kept for this class.
 */
export function navEvent({ name, link, param }: MenuEntry, { id, rankingRule, listType, listDataIndex }: ClassRecord) {
  const { sIsLecturer, sIsTeacher } = classRole(id)
  const { $router } = rootVm
  if (name === 'assessement') {
    // Lecturers and teachers are told that this is not for them. Somebody who is both is addressed
    // as a lecturer, since that role is tested first.
    if (sIsLecturer || sIsTeacher)
      return toast(common('isLecturer').replace('{0}', common(sIsLecturer ? 'lecturer' : 'teacher')))
    // This entry's `link` is empty, so it must leave here and not reach the last line.
    return $router.push({ name: 'activity-research-list', query: { pushType: 'assess', classId: id } })
  }
  if (name === 'classList' && (sIsLecturer || sIsTeacher)) return toast(common('iconList.noVoting'))
  // The ranking needs more than the class's id: id 5 with rule 1, type 2 and index 0 leads to
  // `/class/rankinglist/5/1/2/0`. That is why its entry has no `param`.
  if (name === 'rankinglist') return $router.push(`${link}${id}/${rankingRule}/${listType}/${listDataIndex}`)
  return $router.push(param ? link + id : link)
}
