import { withQuery } from './url'

/** `onload` learns whether the file has arrived. */
export interface LoadOptions {
  id?: string
  src: string
  onload?: (loaded: boolean) => void
}

function attach(
  element: HTMLScriptElement | HTMLLinkElement,
  parent: HTMLElement,
  { id, onload }: Omit<LoadOptions, 'src'>,
) {
  if (id) {
    document.getElementById(id)?.remove()
    element.id = id
  }
  element.onload = () => onload?.(true)
  element.onerror = () => {
    element.remove()
    onload?.(false)
  }
  parent.append(element)
}

/** By address a fresh copy is loaded, and `done` runs only when it has arrived. */
export function loadScript(options: LoadOptions): void
export function loadScript(address: string, done?: () => void): void
export function loadScript(source: string | LoadOptions, done?: () => void) {
  const { src, ...rest } =
    typeof source === 'string'
      ? {
          src: withQuery(source, { t: Math.random() }),
          onload: (loaded: boolean) => {
            if (loaded) done?.()
          },
        }
      : source
  attach(Object.assign(document.createElement('script'), { src }), document.body, rest)
}

export function loadLink({ src, ...rest }: LoadOptions) {
  attach(Object.assign(document.createElement('link'), { rel: 'stylesheet', href: src }), document.head, rest)
}

/** Loads scripts one after another; one that fails ends the row. */
export function load(addresses: string | string[], done?: () => void) {
  const [first, ...others] = typeof addresses === 'string' ? addresses.split(',') : addresses
  if (!first) return void done?.()
  loadScript(first.trim(), () => load(others, done))
}
