import { createStore, type Module, type Store, type StoreOptions } from 'vuex'

type AnyModule = Module<any, any>

/** Every module that was registered, by its name. */
export const modules: Record<string, AnyModule> = {}

let store: Store<unknown> | undefined

/** A module may come at any time, also with the first screen that needs it; a second time changes nothing. */
export function register(name: string, module: AnyModule) {
  if (name in modules) return
  modules[name] = module
  store?.registerModule(name, module)
}

export const openStore = (options: StoreOptions<any>) => (store = createStore({ ...options, modules: { ...modules } }))
