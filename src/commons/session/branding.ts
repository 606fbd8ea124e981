import logo from '@/assets/logo.svg'
import { storage } from '@/commons/storage'
import { labelled } from '@/commons/texts/i18n'

export interface Branding {
  companyId?: string
  companyName?: string
  local?: boolean
  info: { logoPath?: string; msgOne?: string; msgTwo?: string; msgThree?: string }
}

const escaped = (text: string) => text.replace(/[&<>"]/g, letter => `&#${letter.charCodeAt(0)};`)

/** "label : number", with the number in colour. */
function hotlineText() {
  if (!window.hotline) return ''
  const [label, number = ''] = window.hotline.split(' : ')
  return `${labelled(escaped(label))}<span style="color:#2fbbee">${escaped(number)}</span>`
}

/** Logo and lines of the company: those kept on the device, else those of the start page. */
export function branding(): Branding {
  const kept = storage.json<Branding>('APP_CONFIG_INFO')
  if (kept?.info) return kept
  const { companyId, sponsor, undertake } = window
  return {
    companyId,
    local: true,
    info: { logoPath: logo, msgOne: sponsor, msgTwo: undertake, msgThree: hotlineText() },
  }
}

export const companyNameOf = ({ local, companyName }: Branding) =>
  (local ? window.companyId && window.companyName : (companyName ?? window.companyName)) ?? ''
