import { computed, ref, shallowRef } from 'vue'
import type { GameMember } from '@/apis/game'
import { store } from '@/store'
import '@/store/modules/game'
import { findLevel, readLevels, type ExperienceLevel } from './levels'

/** The member's experience and the levels of the company. Without an answer there are no levels, and the experience counts as 0. */
export function useExperience() {
  const member = shallowRef<GameMember>({})
  const levels = shallowRef<ExperienceLevel[]>([])
  const loading = ref(true)

  store
    .dispatch('getRule', { key: 'GAME_LEVEL_SETTINGS' })
    .then(
      rule => {
        levels.value = readLevels(rule?.value)
      },
      () => {},
    )
    .finally(() => {
      loading.value = false
    })
  store.dispatch('gameMemberInfo').then(
    record => {
      member.value = record ?? {}
    },
    () => {},
  )

  const experience = computed(() => Number(member.value.experience) || 0)
  const level = computed(() => findLevel(levels.value, experience.value))
  return { experience, level, levels, loading }
}
