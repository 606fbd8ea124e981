import { defaultResource } from '../files/covers'
import { companyAddresses } from './companyAddresses'
import { http } from './http'
import { rootVm } from '../root'
import { joinUrl } from './url'

/** Hosts that may see the login: the company's own and those that its settings name. */
function isCompanyHost(address: string): boolean {
  const originOf = (url: string) => {
    try {
      return new URL(url, location.href).origin
    } catch {
      return ''
    }
  }
  return companyAddresses().some(root => originOf(root) === originOf(address))
}

const addressOf = (path: string) => {
  if (/^https?:\/\//.test(path)) return path
  return path.includes('.json') ? joinUrl(defaultResource()?.viewUrl ?? '', path) : joinUrl(location.origin, path)
}

async function fetchText(address: string, headers: Record<string, string>) {
  const response = await fetch(address, { headers })
  if (response.status !== 200) throw response
  return response.text()
}

/** Hands over a file's text. With cloud files a failure rejects, else it only shows on the console. */
export async function getJson(path: string, callback: (text: string) => void): Promise<void> {
  const address = addressOf(path)
  // Not what lies in storage: another member may have signed in in another tab.
  const token = rootVm.$store.state.login.authorization
  const headers: Record<string, string> = token && isCompanyHost(address) ? { Authorization: token } : {}
  if (rootVm.$store.getters.cloudFileOpenFlag)
    return callback(await fetchText(address, path.includes('.json') ? {} : headers))
  try {
    const { bodyText } = await http.get(address, { dataType: 'text', timeout: 5000, headers })
    callback(bodyText)
  } catch (failure) {
    console.error(failure)
  }
}
