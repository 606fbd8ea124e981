import { ref } from 'vue'
import { voicePlayer } from '@/composables/voice/voicePlayer'

export const speeds = [
  { value: 0.8, label: 'jux.124979' },
  { value: 1, label: 'jux.104663' },
  { value: 1.2, label: 'jux.598381732605071360' },
  { value: 1.5, label: 'jux.124978' },
]

/** How fast voices speak, as long as the client runs. */
export const speedValue = ref(1)
export function speedChange(value: number) {
  speedValue.value = value
  voicePlayer.setRate(value)
}
