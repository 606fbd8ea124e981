/*
 * Keeps the subtitle language in force and finds the file that belongs to it. A change of the
 * options only sets the language; it is `start`, `select`, `close` and `toggle` that lead to
 * `show`, with an address or without one. `select` and `close` also remember the choice and tell
 * the shell.
 */
import { ref, watch } from 'vue'
import { getCloudFilePreview } from '@/apis/cloud-file'
import { callHandler } from '@/commons/bridge'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { rememberedSubtitles, rememberSubtitleLanguage, subtitlesOff } from '@/commons/players/playerSettings'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { SubtitleVersion } from './options'

interface Subtitled {
  subtitleList?: SubtitleVersion[]
  subtitlePath?: string
}

/** The subtitle languages of a medium. `place`: which of a version's files belongs to this kind of player, 1 for video, 2 for sound. */
export function useSubtitles(options: () => Subtitled, place: 1 | 2, show: (address?: string) => void) {
  const subtitleLangObj = ref<SubtitleVersion>()
  watch(
    options,
    ({ subtitleList }) => {
      if (subtitleList?.length) subtitleLangObj.value = rememberedSubtitles(subtitleList)
    },
    { immediate: true },
  )

  // Looking up an address takes time, and a second choice may overtake the first. Only the one
  // that still holds the latest number may change anything or report a failure.
  let choices = 0
  const select = async (version: SubtitleVersion) => {
    // With a `translateFileId` of "a,b,c", place 1 takes "b" and place 2 takes "c". Without an
    // entry there the present language stays.
    const fileId = version.translateFileId?.split(',')[place]
    if (!fileId) return
    const choice = ++choices
    try {
      const subtitlePath = version.subtitlePath ?? getCloudFilePreUrl(await getCloudFilePreview({ id: fileId }))
      if (choice !== choices) return
      subtitleLangObj.value = { ...version, subtitlePath }
      rememberSubtitleLanguage(version.translateLanguageCode)
      void callHandler('changeSubtitlePath', subtitlePath)
      show(subtitlePath)
    } catch {
      if (choice === choices) toast($t('playerStrings.subtitlesFailed'))
    }
  }
  const close = () => {
    // Outdates a lookup still under way, whose late answer would otherwise turn the subtitles on
    // again.
    choices++
    subtitleLangObj.value = undefined
    rememberSubtitleLanguage('0')
    void callHandler('changeSubtitlePath', '')
    show()
  }
  return {
    subtitleLangObj,
    select,
    close,
    /** The file that the host chose belongs to a language that may no longer be the learner's. */
    start() {
      const { subtitleList, subtitlePath } = options()
      if (subtitlesOff() || !subtitleList?.length) return show()
      // The language is known but its address isn't, so `select` has to find it before anything
      // shows.
      if (subtitleLangObj.value && !subtitlePath) return void select(subtitleLangObj.value)
      show(subtitlePath)
    },
    toggle() {
      if (subtitleLangObj.value) return close()
      const { subtitleList = [] } = options()
      const version =
        subtitleList.find(({ translateLanguageCode }) => translateLanguageCode === 'origin') ?? subtitleList[0]
      if (version) void select(version)
    },
  }
}
