import { ref } from 'vue'
import { tryJson } from '@/commons/network/json'
import { storage, storageKeys } from '@/commons/storage'
import { store } from '@/store'
import type { HomeFirstData } from '@/apis/home'
import './game.css'

const key = 'app_game_style'

/** Every game screen wears the look that the game's home has stored last. */
export function useGameTheme() {
  const isRed = ref(storage.get(key) === '1')

  async function refresh() {
    const organizationId = storage.json<HomeFirstData>(storageKeys.userData)?.currentUser?.companyOrganization?.id ?? ''
    try {
      const { body } = await store.dispatch(
        'getWebConfByKeyAction',
        `GAME_THEME_CONFIG&organizationId=${organizationId}`,
      )
      const style = String(tryJson<unknown>(body?.value, '')) === '1' ? '1' : '0'
      storage.set(key, style)
      isRed.value = style === '1'
    } catch {
      /* the look stays as it was */
    }
  }

  return { isRed, refresh }
}
