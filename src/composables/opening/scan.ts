/*
 * Turns a scanned code into an action: a store dispatch, a route, a PC login or the redeeming of a
 * coin card. scanSuc hands the scan to act, which sorts it by content and passes it to one
 * handler. An address either names a route or is translated into an object payload, which then
 * takes the same way through scanParams as a scanned object. Handlers return the invalid mark when
 * something they need is lacking, and only that mark leads to refuse; a code of an unknown kind
 * ends silently.
 */
import '@/locales/shell'
import { reportMessage } from '@/apis/error-report'
import { asMember, filterRouterPath } from '@/commons/session/routerPath'
import { config } from '@/commons/config'
import type { Answer } from '@/commons/network/http'
import { $t } from '@/commons/texts/i18n'
import { tryJson } from '@/commons/network/json'
import { checkedPcLogin, isPcLoginCode, readPcLoginCode } from '@/commons/session/pcLoginCode'
import type { ScanPayload } from '@/commons/qrCode'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { toast, toastError } from '@/commons/screen/toast'
import { redeemCard } from '@/composables/redeemCard'
import { store } from '@/store'

/**
 * A parameter without a value reads as undefined, just like one that is absent, because scanUrl
 * maps empty text to it.
 */
type Query = Record<string, string | undefined>
type Codes<Of> = Record<string, (code: Of) => unknown>

/**
 * A symbol equals nothing but itself, so no other result of a handler can be mistaken for a
 * refusal.
 */
const invalid = Symbol('a code without the id it needs')

const open = (path: string) => {
  void rootVm.$router.push(path)
}
const vm = rootVm
const tell = async (message: string) => {
  void (await loadDialog()).showDialog({ message })
}

/**
 * classId decides what businessId means: with it, businessId is the sign-in; without it,
 * businessId is the class itself and a report is made instead. Whoever builds a payload for code 6
 * must therefore leave classId out on purpose or make sure that it is there.
 */
function signIn({ businessId = '', classId, timeStamp = '' }: ScanPayload) {
  if (classId) {
    return store.dispatch('qrSign', {
      signId: businessId,
      classId,
      timeStamp: String(timeStamp),
      vm,
      cb(failed, answer) {
        if (failed) return
        if (answer?.id) void tell($t('jux.105126'))
        else toast($t('jux.101931'))
      },
    })
  }
  return store.dispatch('qrReport', {
    classId: businessId,
    vm,
    cb(failed, answer) {
      if (!failed) void tell($t(Number(answer) === 1 ? 'jux.101932' : 'jux.101933'))
    },
  })
}

/**
 * The await keeps a rejected dispatch inside the try; a returned promise would pass the catch by.
 */
async function enterLottery({ businessId = '' }: ScanPayload) {
  try {
    await store.dispatch('homeGetLottery', { activityId: businessId })
    toast($t('jux.213528616594706432'))
  } catch (failure) {
    // Without an answer nobody knows: then only the network is to blame.
    toastError(failure, 2000, (failure as Partial<Answer>).status ? $t('jux.202423') : undefined)
  }
}

/** Codes of a scanned business object. */
const objectCodes: Codes<ScanPayload & { businessId: string }> = {
  0: ({ businessId }) => store.dispatch('validateCourseInfo', { courseId: businessId, vm }),
  1: ({ businessId }) => open(`/study/subject/detail/${businessId}`),
  2: ({ businessId }) => store.dispatch('before_exam', { id: businessId, from: 'qrcode', vm }),
  // The type goes on as it was scanned: '3' stays text and 3 stays a number.
  3: ({ businessId, businessType }) =>
    store.dispatch('goGenseeInspect', { id: businessId, vm, newliveType: businessType }),
  4: ({ businessId }) => store.dispatch('research_activity_access', { researchQuestionaryId: businessId, vm }),
  5: ({ businessId }) => store.dispatch('before_goto_class', { key: { id: businessId } }),
  6: signIn,
  7: enterLottery,
  // Shares its action with code 3, but sends a fixed 7 instead of its own code.
  15: ({ businessId }) => store.dispatch('goGenseeInspect', { id: businessId, vm, newliveType: 7 }),
}

/** Courses, subjects and classes say themselves what a guest may see. */
const forGuests = [0, 1, 5]

/** A guest who had to log in first comes back to the scanned address; an object has none, and is scanned again. */
function scanParams(payload: ScanPayload, scanned = '/home') {
  // Makes '15' and 15 the same code. The number is also needed below, since includes compares
  // strictly and would not find '1' in forGuests.
  const code = Number(payload.businessType)
  const run = objectCodes[code]
  // Comes before the check of the id, so an unknown code stays silent even when it has none.
  if (!run) return
  if (!payload.businessId) return invalid
  // Wrapped in a function so that nothing is dispatched before asMember lets it run. The id
  // becomes text, as the handlers expect.
  const start = () => run({ ...payload, businessId: String(payload.businessId) })
  void (forGuests.includes(code) ? start() : asMember(scanned, start))
}

/**
 * Builds a handler that puts the id between two fixed parts: path('/qDetails/', '/2') with
 * businessId 5 gives /qDetails/5/2. Without an id it gives undefined, which scanUrl takes as
 * invalid.
 */
const path =
  (before: string, after = '') =>
  ({ businessId }: Query) =>
    businessId && `${before}${businessId}${after}`

/** Codes of a scanned address, and the client's own address that each names. These are other numbers than an object's. */
const addressCodes: Codes<Query> = {
  1: path('/study/course/detail/'),
  2: path('/study/subject/detail/'),
  3: path('/activity/basic/exam/'),
  4: path('/activity/research/', '/0'),
  5: path('/activity/gensee/'),
  6: path('/classdetails/'),
  11: path('/knowledge/detail/'),
  12: path('/qDetails/', '/2'),
  13: path('/qDetails/', '/3'),
  14: path('/dDetails/', '/2'),
  15: path('/activity/live-introduce/'),
  16: path('/artical-detail/'),
  // Both ids are required; if either is missing the result is undefined and the code is refused.
  17: ({ businessId, parentId }) => businessId && parentId && `/branch-post-learning-detail/${businessId}/${parentId}`,
  18: ({ gameId, recordId }) => gameId && recordId && `/game/waitingGame/1/${gameId}/${recordId}/challenger/qrcode`,
  19: path('/game/goPk/'),
  20: path('/match/detail/'),
  21: path('/match/worksDetail/'),
  // Needs no id, so this code can't be refused for lacking one.
  22: () => '/medal-wall/index',
}

/** Codes of an address that are done in place, as the object they stand for. */
const addressObjects: Record<string, (query: Query) => ScanPayload> = {
  7: ({ businessId }) => ({ businessType: 7, businessId }),
  // The roles are swapped on the way: signId=S1&businessId=C1 becomes businessId S1 and classId
  // C1.
  8: ({ signId, businessId, classId, timeStamp }) => ({
    businessType: 6,
    businessId: signId,
    classId: businessId || classId,
    timeStamp,
  }),
  // Leaves classId out, which is what sends signIn to the class report.
  9: ({ businessId, classId }) => ({ businessType: 6, businessId: businessId || classId }),
  10: ({ businessId, lotteryId }) => ({ businessType: 7, businessId: businessId || lotteryId }),
}

/**
 * Reads from the last question mark, as the query stands behind the hash route. Without one,
 * lastIndexOf gives -1 and the whole text is kept.
 */
function scanUrl(text: string) {
  const carried = text.slice(text.lastIndexOf('?') + 1)
  const query: Query = Object.fromEntries(
    carried
      .split('&')
      .map(pair => pair.split('='))
      .map(([key, value]) => [key, value || undefined]),
  )
  // A missing type gives NaN, which has no entry in either table.
  const code = parseInt(query.businessType ?? '', 10)
  if (addressObjects[code]) {
    const payload = addressObjects[code](query)
    // Without a class, signIn would take the sign-in's id for a class and report there, so code 8
    // is refused first. The query is carried along so that a guest returns to the same address
    // after login.
    return code === 8 && !payload.classId ? invalid : scanParams(payload, `/qrScan?${carried}`)
  }
  if (!addressCodes[code]) return
  const target = addressCodes[code](query) as string | undefined
  if (!target) return invalid
  filterRouterPath({ type: 'url', url: target }, () => open(target))
}

/**
 * A foreign code gets its own message and counts as handled, so refuse doesn't speak as well.
 */
function confirmPcLogin(text: string) {
  const code = readPcLoginCode(text)
  if (!code) return invalid
  if (code.own) {
    // Noted before the route changes, so the note already stands when the login page opens.
    checkedPcLogin.note(code.key)
    open(`/qrLogin?id=${encodeURIComponent(code.key)}`)
  } else toast($t('shellStrings.foreignCode'))
}

/**
 * Broken JSON falls back to an empty object, whose missing secret makes the code invalid.
 */
function redeem(text: string) {
  const { accessSecret } = tryJson<{ accessSecret?: string }>(text, {})
  if (!accessSecret) return invalid
  // toastError is the second argument of then, so it hears of a failed redemption but not of an
  // error in the success handler.
  void asMember('/home', () =>
    redeemCard(String(accessSecret)).then(answer => {
      if (answer) toast($t('shellStrings.coinExchanged'))
    }, toastError),
  )
}

/**
 * Compares with each empty value instead of testing for truth, because 0 is a valid object code.
 */
const carriesType = (value: unknown): value is ScanPayload => {
  const type = typeof value === 'object' && value !== null ? (value as ScanPayload).businessType : undefined
  return type !== undefined && type !== null && type !== ''
}

/**
 * The order matters. Text with a businessType goes first, whatever else it contains; qrScan comes
 * before the PC login, since an address may carry loginUUid as a mere id, as in
 * businessId=loginUUid.
 */
function act(scanned: string | ScanPayload) {
  const payload = typeof scanned === 'string' ? tryJson<unknown>(scanned, undefined) : scanned
  if (carriesType(payload)) return scanParams(payload)
  if (typeof scanned !== 'string') return invalid
  if (scanned.includes('qrScan')) return scanUrl(scanned)
  if (isPcLoginCode(scanned)) return confirmPcLogin(scanned)
  if (scanned.includes('accessSecret')) return redeem(scanned)
  return invalid
}

function refuse(scanned: string | ScanPayload) {
  const message = $t('shellStrings.invalidCode')
  if (!config.scanDiagnostics) return toast(message)
  const content = typeof scanned === 'string' ? scanned : JSON.stringify(scanned)
  toast(`${message}\n${content}`)
  const { id = '', fullName = '' } = rootVm.global.currentUser ?? {}
  // Codes that open a login or are worth money stay out of reports.
  if (!/accessSecret|loginUUid/i.test(content)) reportMessage(`${id} ${fullName} ${content}`)
}

/** Does what a scanned code stands for. */
export function scanSuc(scanned: string | ScanPayload) {
  // Compared at once, without waiting: what fails later, such as a dispatch, has to be told by its
  // own handler.
  if (act(scanned) === invalid) refuse(scanned)
}
