export interface CustomModuleEntry {
  id: string
  name: string
  moduleName: string
  domain: string
  moduleLoadPath: string
  description: string
}
type ServerItem = CustomModuleEntry & { customCss?: number | string }
export interface CustomModuleSet {
  customModuleDomain: string
  styleLoadPath: string
  modules: CustomModuleEntry[]
}

declare global {
  interface Window {
    juxCustomModules?: CustomModuleSet | null
    juxBlackBoxVersion?: string
  }
}

const fetchJson = (url: string, accepted: number[]) =>
  new Promise<any>(resolve => {
    const xhr = new XMLHttpRequest()
    xhr.open('GET', `${url}?_=${Date.now()}`)
    xhr.onerror = () => resolve(undefined)
    xhr.onload = () => {
      try {
        resolve(accepted.includes(xhr.status) ? JSON.parse(xhr.responseText) : undefined)
      } catch {
        resolve(undefined)
      }
    }
    xhr.send()
  })

export function extractData(items?: ServerItem[]): CustomModuleSet {
  const set: CustomModuleSet = { customModuleDomain: '', styleLoadPath: '', modules: [] }
  for (const item of items ?? []) {
    // Start-up waits for it: an empty row must not end it.
    if (!item) continue
    const { id, name, moduleName, domain, moduleLoadPath, description, customCss } = item
    set.customModuleDomain = domain
    if (Number(customCss) === 1) set.styleLoadPath = 'custom.css'
    set.modules.push({ id, name, moduleName, domain, moduleLoadPath, description })
  }
  return set
}

/** Asks which modules of its own the tenant has, publishes them and goes on. Start-up never fails on it. */
export async function getBlackBoxData(next: () => void) {
  if (location.host.includes('localhost')) {
    const local = await fetchJson('./custom/config.json', [200, 0])
    window.juxBlackBoxVersion = local?.version
    if (local?.customMode === 'development') window.juxCustomModules = extractData(local.customModules)
    else
      console.log('%c如需调试黑箱工程，请修改本地config.json中customMode为development', 'color: red; font-size: 20px')
  } else {
    const items = await fetchJson(`${window._domain_.split('/app/')[0]}/api/v1/system/custom-config/front`, [200])
    window.juxCustomModules = Array.isArray(items) ? extractData(items) : null
  }
  next()
}
