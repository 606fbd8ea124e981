/** Payload of each mutation, signature of each action and type of each getter, by the name that callers use. Modules extend them. */
export interface Mutations {}
export interface Actions {}
export interface Getters {}

/** State of each module, by its name; the store fills it in. */
export interface RootState {}

type Payload<T> = [T] extends [void] ? [] : [payload: T]
type Run = (...args: any) => unknown

export interface TypedStore<State> {
  readonly state: State
  readonly getters: Getters
  commit<K extends keyof Mutations>(name: K, ...payload: Payload<Mutations[K]>): void
  dispatch<K extends keyof Actions>(
    name: K,
    ...args: Parameters<Extract<Actions[K], Run>>
  ): Promise<Awaited<ReturnType<Extract<Actions[K], Run>>>>
}
