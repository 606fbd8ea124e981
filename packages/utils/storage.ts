interface Copy {
  value: string
  instead: string | null
}

/**
 * One of the browser's storages, which may be full or switched off: what it refuses to take stays at hand for as long as
 * the page lives. What another page writes or removes meanwhile is newer than such a copy.
 */
function quiet(area: () => Storage) {
  const copies = new Map<string, Copy>()
  const stored = (key: string) => {
    try {
      return area().getItem(key)
    } catch {
      return null
    }
  }
  const storedKeys = () => {
    try {
      return Object.keys(area())
    } catch {
      return []
    }
  }

  function get(key: string): string | null {
    const now = stored(key)
    const copy = copies.get(key)
    if (copy && copy.instead === now) return copy.value
    copies.delete(key)
    return now
  }

  return {
    get,
    set(key: string, value: string) {
      try {
        area().setItem(key, value)
        copies.delete(key)
      } catch (error) {
        if (!copies.has(key)) console.warn('storage:', error)
        copies.set(key, { value, instead: stored(key) })
      }
    },
    remove(key: string) {
      copies.delete(key)
      try {
        area().removeItem(key)
      } catch {
        /* It took nothing. */
      }
    },
    keys: () => [...new Set([...storedKeys(), ...[...copies.keys()].filter(key => get(key) !== null)])],
    /** Nothing where there is none, or no JSON. */
    json<T>(key: string): T | null {
      try {
        return JSON.parse(get(key) ?? 'null') as T | null
      } catch {
        return null
      }
    },
  }
}

export type WebStorage = ReturnType<typeof quiet>

/** Outlives the launch and is shared by all tabs. */
export const storage = quiet(() => localStorage)
/** Belongs to this tab, and to the login (`commons/session/belongings.ts`). */
export const tabStorage = quiet(() => sessionStorage)
