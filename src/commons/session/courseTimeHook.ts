import { storage, storageKeys } from '../storage'

/** Where courses and players report what they do with the study time. Nothing is kept of it. */
export const courseTimeHook = {
  addRecord(_entry: { action: string; [detail: string]: unknown }) {},
  deleteAll() {
    setTimeout(() => storage.set(storageKeys.courseTimeHook, ''), 500)
  },
}
