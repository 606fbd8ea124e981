import { onScopeDispose, watch } from 'vue'
import { cacheValue, getCacheValue, removeCacheById } from '@/commons/askDraftCache'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { store } from '@/store'
import { keptEvery } from './useDraft'

export interface FormCopy {
  /** What stands there now is what the server has, or what a new form begins with. */
  settle: () => void
  /** Settles what has come into the form since, then puts back what the member had typed before. */
  bringBack: () => void
  /** It was sent, or given up. */
  end: () => void
}

/**
 * A copy of what a member types into a form, for them alone. It outlives the app and a session that ends meanwhile; whoever sends the form or
 * leaves it takes it away. Only fields that were changed are kept, so that what others have changed since stays. `form` is reactive, or gives
 * the fields, which `put` takes back.
 */
export function useFormCopy(
  name: string,
  form: object | (() => object),
  put = (fields: Record<string, any>) => {
    Object.assign(form, fields)
  },
): FormCopy {
  const memberId = rootVm.global.currentUser?.id
  const id = `form-${name}-${memberId ?? ''}`
  const texts = () =>
    JSON.stringify(
      Object.fromEntries(
        Object.entries(typeof form === 'function' ? (form() as object) : form).map(([field, value]) => [
          field,
          JSON.stringify(value) ?? '',
        ]),
      ),
    )
  const read = () => JSON.parse(texts()) as Record<string, string>

  let settled: Record<string, string> | undefined
  let typed: Record<string, string> = {}
  let isKept = false
  let isOver = false
  let waiting: ReturnType<typeof setTimeout> | undefined

  function keep() {
    clearTimeout(waiting)
    waiting = undefined
    if (!memberId || isOver) return
    const isTyped = Object.keys(typed).length > 0
    if (isTyped) void cacheValue('typed', JSON.stringify(typed), id)
    else if (isKept) void removeCacheById(id)
    isKept = isTyped
  }
  watch(texts, () => {
    // With the login the store empties what it holds of the form.
    if (!settled || !store.state.login.isLogin) return
    typed = Object.fromEntries(Object.entries(read()).filter(([field, text]) => text !== settled![field]))
    waiting ??= setTimeout(keep, keptEvery)
  })

  function settle() {
    settled = read()
    typed = {}
    if (isKept || waiting) keep()
  }
  function end() {
    typed = {}
    keep()
    isOver = true
  }

  const onHidden = () => {
    if (document.hidden && waiting) keep()
  }
  document.addEventListener('visibilitychange', onHidden)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', onHidden)
    if (store.state.login.isLogin) end()
    else if (waiting) keep()
  })

  return {
    settle,
    end,
    bringBack() {
      settled = { ...read(), ...settled }
      if (!memberId) return
      void getCacheValue(id, copy => {
        const before = tryJson<Record<string, string>>(copy?.typed as string | undefined, {})
        const now = read()
        const fields = Object.entries(before).filter(([field]) => field in now && now[field] === settled![field])
        if (!fields.length || isOver) return
        isKept = true
        put(Object.fromEntries(fields.map(([field, text]) => [field, text ? JSON.parse(text) : undefined])))
      })
    },
  }
}
