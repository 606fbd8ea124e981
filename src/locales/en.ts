/*
 * Holds the basic English texts for loading, empty and failed lists as a plain object, checked
 * against Messages and left for the importer to register.
 */
import type { Messages } from '@/commons/i18n'

/**
 * errorCodeStrings is keyed by error number; feature files merge further codes into it.
 */
export const en: Messages = {
  componentsStrings: {
    componentsMask: 'Loading...',
    back: 'Back',
    loadAgain: 'Try again',
    loadError: 'Loading failed. Check your network and try again.',
    notDatas: 'Nothing here yet',
    noPower: 'You may not see this content',
    noResources: 'This content is no longer available',
    componentsListScrollTips1: 'Release to refresh',
    componentsListScrollTips2: 'Pull down to refresh',
    componentsListScrollTips3: 'Refreshing...',
    listEnd: 'That’s all',
    toTop: 'Back to top',
  },
  errorCodeStrings: {
    3: 'That didn’t work. Please try again later.',
  },
}
