import { config } from '../config'
import { isDingTalk, isIOS, isWechat, isWXWork } from '../env'
import { getQueryString } from '../query'

/** Named operations of a host, each of at most one argument. */
export type HostAdapter = Record<string, (argument?: any) => unknown>

function chooseHost(): (() => Promise<HostAdapter>) | undefined {
  if (window.nativeShell) return isIOS ? async () => ({}) : async () => ({})
  if (isDingTalk || isWechat || isWXWork) return async () => ({})
  if (config.lanxinCompanyIds.includes(getQueryString('company_id') ?? '')) return async () => ({})
}

const loadAdapter = chooseHost()

/** Settles as the host's operation does; stays pending where the host lacks it, so nothing essential may wait for it. */
export const callHandler = <T = any>(name: string, argument?: unknown) => new Promise<T>((resolve, reject) => {
  void loadAdapter?.().then(adapter => {
    const operation = adapter[name]
    if (operation) Promise.resolve(operation(argument) as T).then(resolve, reject)
  })
})

export const checkHandler = async (name: string): Promise<boolean> => Boolean((await loadAdapter?.())?.[name])
