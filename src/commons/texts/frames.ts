import { companyAddresses } from '../network/companyAddresses'
import { rootVm } from '../root'

/** What a page inside a text may do when it comes from a host of the company: without an origin of its own it reaches no login. */
export const frameRights = 'allow-scripts allow-forms allow-popups'

const hostOf = (address: string) => {
  try {
    return new URL(address, document.baseURI).hostname
  } catch {
    return ''
  }
}

/** Whether a frame would show a page of the company's hosts; `http` or `https` makes no difference. */
const showsOwnHost = (address: string) =>
  [...companyAddresses(), rootVm.global.cdnPreviewAddress].some(own => own && hostOf(own) === hostOf(address))

/** What a frame within a text may do. Players of other hosts need their own origin; neither they nor a window of theirs may lead the client elsewhere. */
export const rightsWithin = (address: string) =>
  showsOwnHost(address) ? frameRights : 'allow-scripts allow-same-origin allow-forms allow-presentation'
