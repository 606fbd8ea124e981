import { getHomesBelow, validateBranchHome } from '@/apis/canvas'
import type { Answer } from '@/commons/network/http'
import { storage, storageKeys, tabStorage } from '@/commons/storage'
import { store } from '@/store'

const branchShowKey = 'branchShow'

/** Notes a home that was opened from the list of branches: the server checks it as a preview until the client closes. */
export const noteBranchShow = (id: string) => tabStorage.set(branchShowKey, id)

/** Whether the member may see a home. Fails when the server can't be asked. */
export async function mayEnter(id: string, isPreview: boolean): Promise<boolean> {
  const previewFront = isPreview || tabStorage.get(branchShowKey) === id ? 1 : undefined
  try {
    return (
      (await validateBranchHome({ id, isLogin: store.state.login.isLogin, pass: true, previewFront }))?.result !== false
    )
  } catch (failure) {
    const { status } = failure as Answer
    if (status >= 400 && status < 500) return false
    throw failure
  }
}

/** A home may have an English one beside it. */
export async function inChosenLanguage(id: string): Promise<string> {
  if (storage.get(storageKeys.language) !== 'en') return id
  try {
    return (await getHomesBelow(id))[0]?.id ?? id
  } catch {
    return id
  }
}
