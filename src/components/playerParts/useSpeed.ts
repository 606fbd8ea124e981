import { computed, ref } from 'vue'
import { offeredRates, rateLabel, rateOf, rememberedRate, rememberRate } from '@/commons/players/speedRules'
import type { WebPlayer } from '@/components/CAliVideo/vendorPlayer'
import { store } from '@/store'

/** The speeds that the company offers and the one in force. */
export function useSpeed(mayChoose: () => boolean | undefined) {
  const rules = computed(() => store.state.sys.ruleConfigAll)
  const offered = computed(() =>
    offeredRates(rules.value.COURSE_COMPLETION_RULE?.value, rules.value.COURSE_DETAIL_SPEED_RULE?.value),
  )
  const chosen = ref<string>()
  const rate = computed(
    () => chosen.value ?? (mayChoose() ? rememberedRate('videoRateContinue', offered.value) : offered.value.standard),
  )

  return {
    rates: computed(() => offered.value.values.map(value => ({ value, label: rateLabel(value) }))),
    rate,
    curSpeed: computed(() => rateLabel(rate.value)),
    choose(value: string) {
      chosen.value = value
      rememberRate('videoRateContinue', value)
    },
    /** The player falls back to the ordinary speed with each new source. */
    apply(player?: WebPlayer) {
      if (player?.tag && player.tag.playbackRate !== rateOf(rate.value)) player.setSpeed(rateOf(rate.value))
    },
  }
}
