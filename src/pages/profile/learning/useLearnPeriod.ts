/*
 * Keeps the chosen period in the store and has the page load for it. Each visit runs `initialise`,
 * which asks for the server's time, fills in or extends the period and then calls `load`. Presets
 * and picked months take the same last steps without asking again: they set the period, name it
 * and load. The presets rely on the year and the moment that `initialise` has stored.
 */
import { ref, watch } from 'vue'
import { useRouter } from 'vue-router'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useVisit } from '@/composables/useVisit'
import { store } from '@/store'
import { noPeriod, type RangeBound } from '@/store/modules/profile/learnPeriod'
import { monthEnd, monthStart, previousYears, thisYear } from './period'

interface Page {
  /** The moment with which this year's period ends, by the server's time. */
  endAt: (serverTime: number) => number
  /** Whoever comes from the personal centre begins with this year. */
  beginsAnew?: boolean
  /** Loads figures and list for another period. */
  load: () => unknown
}

/** The period of a page of records. Both such pages share it, each has a list of its own. */
export function useLearnPeriod({ endAt, beginsAnew, load }: Page) {
  const router = useRouter()
  const visit = useVisit()
  const { profile } = store.state
  const status = ref('loadingDetail')
  // Number of the newest `initialise`. An older one that is answered later stops before it touches
  // the store or the status.
  let latest = 0

  function setPeriod(
    [start, end]: [RangeBound, RangeBound],
    profileLearnSelected: 0 | 1 | 3,
    picked: { profileStartPageShowText?: string; profileEndPageShowText?: string } = {},
  ) {
    // `picked` comes last and replaces just the texts that it names, so picking a start leaves the
    // shown end as it was.
    store.commit('SET_LEARN_PERIOD', {
      profileStartObject: start,
      profileEndObject: end,
      profileStartText: start.englishTest,
      profileEndText: end.englishTest,
      profileLearnSelected,
      ...picked,
    })
  }
  // The selection is the index into these keys. Nothing here selects 2, so its place stays empty.
  const label = () =>
    $t(`profileStrings.myLearnTime.${['toYear', 'prevYear', '', 'ownMonths'][profile.profileLearnSelected]}`) as string
  // The label is read from the stored selection, so this has to run after `setPeriod`.
  const nameIt = () => store.commit('SET_LEARN_PERIOD', { profileLearnTimeSelectTime: label() })

  async function initialise() {
    const request = ++latest
    status.value = 'loadingDetail'
    const serverTime = await store.dispatch('getServiceTime').catch(() => undefined)
    if (request !== latest) return
    if (!serverTime) return void (status.value = 'loadError')
    const now = endAt(serverTime)
    store.commit('SET_LEARN_PERIOD', {
      profileServiceTimeNow: now,
      profileServiceTime: new Date(serverTime).getFullYear(),
    })
    const { range } = visit.value.query
    const isEmpty = !profile.profileStartObject.timeString || !profile.profileEndObject.timeString
    // This year goes on while the client runs.
    if (isEmpty) setPeriod(thisYear(now, range), range === '2' ? 3 : 0)
    else if (profile.profileLearnSelected === 0) setPeriod(thisYear(now), 0)
    nameIt()
    status.value = ''
    load()
  }

  watch(
    () => visit.value.number,
    () => {
      // Vue Router keeps the address of the previous entry in `history.state.back`; it is empty
      // when there is none.
      const from = history.state?.back
      if (beginsAnew && from && router.resolve(String(from)).name === 'profile')
        store.commit('SET_LEARN_PERIOD', noPeriod())
      void initialise()
    },
    { immediate: true },
  )

  /** 0: this year, 1: the years before. */
  function selectTimeChangeFn(preset: 0 | 1) {
    setPeriod(preset ? previousYears(profile.profileServiceTime) : thisYear(profile.profileServiceTimeNow), preset, {
      profileStartPageShowText: '',
      profileEndPageShowText: '',
    })
    nameIt()
    load()
  }

  function pick(
    bounds: [RangeBound, RangeBound],
    text: { profileStartPageShowText?: string; profileEndPageShowText?: string },
  ) {
    // Equal bounds are refused too, and the stored period then stays unchanged. A start of March
    // 2024 with an end of 29 February 2024 gives the toast and no loading.
    if (Number(bounds[0].timeString) >= Number(bounds[1].timeString))
      return toast($t('profileStrings.myLearnTime.tips1'))
    setPeriod(bounds, 3, text)
    nameIt()
    load()
  }
  function getStartDate(year: number, month: number) {
    const start = monthStart(year, month)
    pick([start, profile.profileEndObject], { profileStartPageShowText: start.chinaTest })
  }
  function getEndDate(year: number, month: number) {
    const end = monthEnd(year, month)
    pick([profile.profileStartObject, end], { profileEndPageShowText: end.chinaTest })
  }

  return { status, initialise, selectTimeChangeFn, getStartDate, getEndDate }
}
