/*
 * Loads the category list and tracks its state for the view. Calls may overlap: only the latest
 * may write its result or its error.
 */
import { ref, shallowRef } from 'vue'
import { categoryListApi } from '../../common/systemApi'
import type { Category } from './categories'

export function useCategories() {
  const categoryList = shallowRef<Category[]>([])
  /** "loading" and "loadError" stand in place of the tree. */
  const categoryStatus = ref('')
  // The last query, so that a retry without arguments repeats it.
  let wanted = {}
  let latest = 0

  async function loadCategories(query: object = wanted) {
    const run = ++latest
    wanted = query
    categoryStatus.value = 'loading'
    try {
      const found = await categoryListApi(query)
      // An older answer must not overwrite a newer one.
      if (run !== latest) return
      categoryList.value = found ?? []
      categoryStatus.value = ''
    } catch {
      if (run === latest) categoryStatus.value = 'loadError'
    }
  }
  return { categoryList, categoryStatus, loadCategories }
}
