/*
 * Converts a draw between the server's record and the editing form, and tells what may still be
 * changed and what is wrong. `formOf` builds the form and `getBody` turns it back into a record;
 * `id`, `oldBusinessId` and `times` carry server values past the editable fields. The functions
 * keep no state, and the checks that depend on time get `now` from the caller.
 */
import '@/locales/classTeacher'
import type { Draw, DrawRecord, StoredPrize } from '@/apis/center/teacher'
import { $t } from '@/commons/texts/i18n'
import { chosenTime, momentOf, momentText } from '@/components/formFields/moment'
import type { PickedImage } from '../fields/ImagePicker.vue'

/** `isGetData`: it came from the server. */
export interface PrizeRow {
  name: string
  awardsName: string
  prizeNum: number
  imgObj: PickedImage[]
  type: 1
  isGetData?: boolean
  isReceived?: boolean | number
}

/**
 * A new object with its own `imgObj` at each call, so that rows never share a picture list. The
 * number 0 makes an untouched row fail `testPrize`.
 */
export const emptyPrize = (): PrizeRow => ({ name: '', awardsName: '', prizeNum: 0, imgObj: [], type: 1 })
export const emptyOpts = () => ({
  businessId: '',
  name: '',
  beginTime: '',
  endTime: '',
  descriptionText: '',
  moduleType: 2,
  type: 1,
  accessType: 1,
  skinId: 'skin1',
})
export type DrawOpts = ReturnType<typeof emptyOpts>

export interface DrawForm {
  opts: DrawOpts
  /** Drawing again: "1" or "0". */
  value: string
  /**
   * Empty for a new draw; `getBody` then leaves it out.
   */
  id: string
  /** The class that the server knows. */
  oldBusinessId: string
  prizeListJson: PrizeRow[]
  /** The period as the server has it. */
  times?: Pick<Draw, 'beginTime' | 'endTime'>
}

/**
 * Without an `imgId` the picture list is empty, even if a path came along.
 */
const rowOf = ({ name, awardsName, prizeNum = 0, imgId, imgPath = '', isReceived }: StoredPrize): PrizeRow => ({
  name,
  awardsName,
  prizeNum,
  imgObj: imgId ? [{ imgId, imgPath }] : [],
  type: 1,
  isGetData: true,
  isReceived,
})

/** What the form doesn't show stays as the server has it. */
export function formOf({
  id = '',
  name,
  beginTime,
  endTime,
  descriptionText = '',
  isLotteryAgain,
  lotteryActivityModuleList,
  prizes = [],
  ...rest
}: Draw): DrawForm {
  // Just the first linked class is read; without one this stays empty.
  const businessId = lotteryActivityModuleList?.[0]?.businessId ?? ''
  // The JSON round trip drops keys that are `undefined`, which would otherwise overwrite the
  // defaults in the spread. A missing `skinId` thus becomes "skin1", while a `null` from the
  // server survives.
  const { moduleType, type, accessType, skinId } = {
    ...emptyOpts(),
    ...(JSON.parse(JSON.stringify(rest)) as Partial<DrawOpts>),
  }
  // A draw without prizes gets one empty row to fill in.
  return {
    id,
    times: { beginTime, endTime },
    oldBusinessId: businessId,
    value: String(isLotteryAgain ?? 0),
    prizeListJson: prizes.length ? prizes.map(rowOf) : [emptyPrize()],
    opts: {
      businessId,
      name,
      beginTime: momentText(beginTime),
      endTime: momentText(endTime),
      descriptionText,
      moduleType,
      type,
      accessType,
      skinId,
    },
  }
}

export function getBody({ opts, value, id, oldBusinessId, prizeListJson, times }: DrawForm): DrawRecord {
  // Sends the first picture of a prize; a row without one sends empty strings for both picture
  // fields.
  const prizes = prizeListJson.map(
    ({ name, awardsName, prizeNum, imgObj: [{ imgId, imgPath } = { imgId: '', imgPath: '' }] }) => ({
      name,
      awardsName,
      prizeNum,
      imgId,
      imgPath,
      type: 1,
    }),
  )
  // The order of the spreads matters. `opts.businessId` is the class now chosen, and the last
  // spread replaces it with the old one: old "a" and chosen "b" give `businessId` "a" and
  // `newBusinessId` "b". Without an old class the chosen one stays under `businessId`.
  return {
    ...opts,
    beginTime: chosenTime(opts.beginTime, times?.beginTime),
    endTime: chosenTime(opts.endTime, times?.endTime),
    isLotteryAgain: value,
    prizeListJson: JSON.stringify(prizes),
    ...(id && { id }),
    ...(oldBusinessId && { newBusinessId: opts.businessId, businessId: oldBusinessId }),
  }
}

const noLocks = {
  addClass_disable: false,
  disable_bgTime: false,
  disable_endTime: false,
  disable_ops: false,
  disable_prizName: false,
  disable_awardsName: false,
  disable_prizeNum: false,
  disable_addprize: false,
  disable_img: false,
}
export type DrawLocks = typeof noLocks

/** What can't be changed any more: once published most of it, and with the time more. */
export function getDisableMsg(
  status: unknown,
  { beginTime, endTime }: Pick<DrawOpts, 'beginTime' | 'endTime'>,
  now: number,
): DrawLocks {
  // Compared as text, so 2 and "2" are the same. The copy keeps callers from changing the shared
  // `noLocks`.
  if (!['1', '2'].includes(String(status))) return { ...noLocks }
  // At the exact end the draw isn't over yet, but at the exact beginning it has begun. A draw that
  // is over always counts as begun.
  const isOver = now > momentOf(endTime)!
  const hasBegun = isOver || now >= momentOf(beginTime)!
  return {
    addClass_disable: true,
    disable_ops: true,
    disable_prizName: true,
    disable_awardsName: true,
    disable_img: true,
    disable_bgTime: hasBegun,
    disable_endTime: isOver,
    disable_prizeNum: isOver,
    disable_addprize: isOver,
  }
}

const text = (key: string, params?: object) =>
  $t(`teacherStrings.draws.${key}`, params as Record<string, string>) as string

/** The first thing that is wrong; empty when nothing is. */
export function testOpts({ businessId, name, beginTime, endTime }: DrawOpts, now: number): string {
  // Empty fields are ruled out first, so the comparisons further down have two filled times to
  // work with.
  if (!businessId) return text('needClass')
  if (!name.trim()) return text('needName')
  if (!beginTime) return text('needStart')
  if (!endTime) return text('needEnd')
  // Both comparisons include equality: the end must lie strictly after `now` and strictly after
  // the beginning.
  if (momentOf(endTime)! <= now) return text('endPassed')
  return momentOf(endTime)! <= momentOf(beginTime)! ? text('endFirst') : ''
}

export function testPrize(prizes: PrizeRow[]): string {
  if (!prizes.length) return text('needPrize')
  // Stops at the first incomplete prize; a name of spaces counts as empty.
  const place = prizes.findIndex(({ name, awardsName, prizeNum }) => !name.trim() || !awardsName.trim() || prizeNum < 1)
  if (place < 0) return ''
  const { name, awardsName } = prizes[place]
  // The award is tested before the prize name, so a row lacking both is told about the award. If
  // the second row has an award but no name, `place` is 1 and the text is `needPrizeName` with
  // number 2.
  return text(!awardsName.trim() ? 'needAward' : !name.trim() ? 'needPrizeName' : 'needNumber', { number: place + 1 })
}
