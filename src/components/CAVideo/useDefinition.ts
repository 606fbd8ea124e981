/*
 * Works out which renditions a video offers and which one is current, and switches between them.
 * The remembered choice is looked up in the list, with the rendition behind the host's first
 * source as fallback, and a new address of that source makes the lookup run again. A switch first
 * gets a playlist token where one is needed, and only then remembers the entry, makes it current
 * and hands it to `play`.
 */
import { computed, ref, watch } from 'vue'
import type { VideoRendition } from '@/apis/course-study/types'
import { definitionName, definitions, rememberDefinition, rememberedDefinition } from '@/commons/players/playerSettings'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { VideoOptions } from '@/components/playerParts/options'
import { store } from '@/store'

const soundOnly = 4

/** The definitions of a video. `play` puts the chosen one into the player. */
export function useDefinition(options: () => VideoOptions, play: (definition: VideoRendition) => void) {
  const list = computed(() =>
    options().type?.includes('mp3') ? [] : (options().sourcesList ?? []).filter(({ def }) => def !== soundOnly),
  )
  const main = () => {
    const { sources } = options()
    return list.value.find(({ path }) => path === sources?.[0]?.src)
  }
  /** The learner's choice where the video has it, else the host's source. */
  const wanted = () => {
    const name = rememberedDefinition(
      (store.state.study.playerConfig.definition as Record<string, unknown> | undefined) ?? definitions,
    )
    // Both lookups can come back empty, as for an mp3 with its empty list, so `current` may be
    // undefined.
    return list.value.find(({ def }) => def === definitions[name]) ?? main()
  }
  const current = ref(wanted())
  watch(
    () => options().sources?.[0]?.src,
    () => {
      current.value = wanted()
    },
  )

  let switches = 0
  return {
    definitions: list,
    current,
    async choose(entry: VideoRendition) {
      if (entry.def === current.value?.def) return
      // With two quick choices, turns 1 and 2, the token for turn 1 arrives when `switches` is
      // already 2: the first choice is dropped and only the second plays.
      const turn = ++switches
      try {
        const { needM3U8Token, cloudFileOpenFlag } = options()
        if (needM3U8Token === '1')
          await store.dispatch('createM3u8TokenForMedia', {
            params: { attachmentId: entry.id },
            useCloudFile: cloudFileOpenFlag,
          })
      } catch {
        if (turn === switches) toast($t('playerStrings.definitionFailed'))
        return
      }
      if (turn !== switches) return
      if (definitionName(entry.def)) rememberDefinition(entry.def)
      current.value = entry
      play(entry)
    },
  }
}
