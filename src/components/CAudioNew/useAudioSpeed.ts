import { computed, ref } from 'vue'
import { rootBus } from '@/commons/bus'
import { offeredRates, rateLabel, rateOf, rememberedRate, rememberRate } from '@/commons/players/speedRules'
import { store } from '@/store'
import type { WebPlayer } from '../CAliVideo/vendorPlayer'

declare module '@/commons/bus' {
  interface RootEvents {
    /** Label of the speed at which a course is listened to. */
    changeSpeed: string
  }
}

/** Speeds of sound. Listening to a course keeps a speed of its own. */
export function useAudioSpeed(isBroast: boolean, mayChoose: () => boolean) {
  const key = isBroast ? 'broastRateContinue' : 'audioRateContinue'
  const rules = store.state.sys.ruleConfigAll
  const offered = offeredRates(rules.COURSE_COMPLETION_RULE?.value, rules.COURSE_DETAIL_SPEED_RULE?.value)
  const chosen = ref(rememberedRate(key, offered))
  const rate = computed(() => (mayChoose() ? chosen.value : offered.standard))

  return {
    rates: [...offered.values].reverse().map(value => ({ value, label: rateLabel(value) })),
    rate,
    curSpeed: computed(() => rateLabel(rate.value)),
    choose(value: string) {
      chosen.value = value
      rememberRate(key, value)
      if (isBroast) rootBus.emit('changeSpeed', rateLabel(value))
    },
    /** The player falls back to the ordinary speed with each new source. */
    apply(player?: WebPlayer) {
      if (player?.tag && player.tag.playbackRate !== rateOf(rate.value)) player.setSpeed(rateOf(rate.value))
    },
  }
}
