import { rootVm } from '../root'
import { getLocalBackendUrl } from '../settings'

/** The client itself, the company's server, and the stores for files that its settings name. */
export function companyAddresses(): string[] {
  const { resourceConfigs = [], cloudFileWebUrl, cloudCdnPreviewAddress } = rootVm.$store?.state.sys.settingData ?? {}
  const named = resourceConfigs.flatMap(({ id: _id, ...fields }) => Object.values(fields))
  return [getLocalBackendUrl(), location.origin, cloudFileWebUrl, cloudCdnPreviewAddress, ...named].filter(
    (address): address is string => Boolean(address),
  )
}
