import { nextTick, onBeforeUnmount, ref, shallowRef } from 'vue'
import type { LiveDetail, LiveReplay } from '@/apis/live/types'
import { errorCodeOf, isOutage } from '@/commons/network/http'
import { failureText } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import type { ChannelKind, LiveChannel, LivePerson } from './channel'
import { loadChannel } from './channels'
import { createVisit, type PageParts } from './visit'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** Why one can't join. Who teaches the class is told to go on where they are. */
async function refusalText(
  failure: unknown,
  { id, status }: Pick<LiveDetail, 'id' | 'status'>,
  isVisitor: boolean,
): Promise<string> {
  const { isPlain, message } = failure as { isPlain?: boolean; message?: string }
  if (isPlain && message) return message
  if (errorCodeOf(failure) === '100019') {
    const isLecturer = !isVisitor && (await store.dispatch('validateLecturer', { id }).catch(() => false))
    if (isLecturer && [1, 2].includes(status)) return text('otherClientTeach')
    if (!isLecturer && status !== 1) return text('otherClient')
  }
  return failureText(failure)
}

const patience = 15_000
/** A room that says nothing counts as one that can't be reached. */
function inTime(start: Promise<void>) {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('no answer')), patience)
  })
  return Promise.race([start, late]).finally(() => clearTimeout(timer))
}

interface Entered {
  kind: ChannelKind
  visit: ReturnType<typeof createVisit>
  channel: LiveChannel
}

/** The room that is on. Entering another one, a recording or nothing ends it first: nothing plays on. */
export function useLiveRoom(page: PageParts, askKey: () => void) {
  const entered = shallowRef<Entered>()
  /** The room couldn't be entered: neither it nor its script answered. One may try again. */
  const isBroken = ref(false)
  let entries = 0

  function stop() {
    entries++
    const former = entered.value
    entered.value = undefined
    if (!former) return
    former.visit.close()
    try {
      former.channel.stop()
    } catch (failure) {
      console.warn('live room:', failure)
    }
  }

  async function enter(live: LiveDetail, person: LivePerson, isNewer: boolean, replay?: LiveReplay) {
    stop()
    isBroken.value = false
    const entry = entries
    const kind = await loadChannel(live, isNewer, Boolean(replay) || person.isVisitor).catch(() => {
      if (entry === entries) isBroken.value = true
    })
    if (!kind || entry !== entries || !(kind.always || live.status === 2 || replay)) return
    const visit = createVisit(live, person, page, replay)
    const channel = kind.open(visit)
    entered.value = { kind, visit, channel }
    // Services draw into the stage.
    await nextTick()
    if (entry !== entries) return
    try {
      await inTime(channel.start())
    } catch (failure) {
      if (!visit.isOpen()) return
      // The visitor's key no longer counts.
      if (person.isVisitor && errorCodeOf(failure) === '40331') return askKey()
      // Nobody has refused anything: one may try again.
      if (isOutage(failure) && !(failure as { isPlain?: boolean }).isPlain) {
        console.warn('live room:', failure)
        stop()
        isBroken.value = true
        return
      }
      visit.room.phase = 'idle'
      visit.endWith(
        await refusalText(failure, live, person.isVisitor),
        $t('activityStrings.gensee.mbPoint'),
        text('mbConfirmCloseBtn'),
      )
    }
  }
  onBeforeUnmount(stop)

  return { entered, isBroken, enter, stop }
}
