import { getSceneQestion, type Scene } from '@/apis/assistant'
import { AssistantType } from '@/api/assistant'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { openingNow } from '@/commons/screen/stillHere'

export const nameOf = ({ name, i18nDictionaryKey }: Scene) => (i18nDictionaryKey ? $t(i18nDictionaryKey) : (name ?? ''))

/** Opens a menu entry or a scene, when the company has set it up. One without a chat of its own is for writing. */
export function useSceneOpening(toPage: (chatType: number, id: string) => void, createHandler: (scene: Scene) => void) {
  return async (scene: Scene) => {
    const here = openingNow()
    try {
      const { id } = await getSceneQestion(scene.id)
      if (!here()) return
      const chatType = AssistantType[scene.code]
      if (!id) toast($t('jux.543948328497451008'))
      else if (chatType) toPage(chatType, scene.id)
      else createHandler(scene)
    } catch (failure) {
      if (here()) toastError(failure)
    }
  }
}
