import { isIOS } from '../utils/env'
import { localforageKeys } from '../localforageKeys'
import { rootVm } from '../root'
import { storage } from '../storage'

/** Each member of a shared phone has a choice of their own. */
export const documentPreviewKey = () =>
  `${rootVm.global.currentUser?.id ?? ''}_${localforageKeys.settings.S_AllOW_DOCUMENT_PREVIEW}`

/** 1: a document shows as one long page, 2: page by page. */
export const documentPreviewMode = () => storage.json<1 | 2>(documentPreviewKey()) ?? (isIOS ? 1 : 2)
