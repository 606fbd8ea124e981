/*
 * Opens one certificate: its template is fetched first, then the background and the member's data
 * side by side, and the filled markup is published in `popupItem`. The kind, taken from the tab or
 * the template's type, selects the store request and the function that numbers the values. Failed
 * requests become errors whose message is a translation key, and one catch turns that into a
 * toast. Both the result and the toast are dropped once `here()` is false.
 */
import { shallowRef } from 'vue'
import type { CertificateEntry } from '@/apis/certificate'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { portraitAddress } from '@/commons/files/pictures'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'
import '@/store/modules/certificates'
import { setCertUserHead } from './certificateHtml'
import { getBase64Image } from './certificatePicture'
import {
  classValues,
  courseValues,
  examValues,
  fillTemplate,
  kindOf,
  type CertificateKind,
  type Values,
} from './certificateText'

/** For certificates of the time before templates were chosen. */
export const defaultTemplate = 4

export interface ShownCertificate {
  id: string
  name?: string
  html: string
  certBGImage: string
  width: number
  height: number
}

type Filled = { values: Values; headPortrait?: string }

const fillings: Record<CertificateKind, (entry: CertificateEntry) => Promise<Filled>> = {
  async course(entry) {
    const { body } = await store.dispatch('getcoursCertificate', entry.id)
    return { values: courseValues(body, entry), headPortrait: body.headPortrait }
  },
  async subject(entry) {
    const { body } = await store.dispatch('getsubjectCertificate', entry.id)
    return { values: courseValues(body, entry), headPortrait: body.headPortrait }
  },
  async class(entry) {
    const { body } = await store.dispatch('getclassCertificate', entry.id)
    return { values: classValues(body, entry), headPortrait: body.headPortrait }
  },
  async exam(entry) {
    const { body } = await store.dispatch('getexamCertificate', entry.id)
    return {
      values: examValues(body, entry, rootVm.global.currentUser?.rootOrganization?.name),
      headPortrait: body.headPortrait,
    }
  },
}

/**
 * Replaces whatever went wrong by an error that carries only the key, since the toast appends the
 * message to `profileStrings.myCert.`. The original cause is lost here.
 */
const failing = (key: string) => () => {
  throw new Error(key)
}

/** The kinds of templates, by their ids. */
export async function getCertName(entries: CertificateEntry[]) {
  // Entries without a template share the default, and duplicates are asked for once: the ids 7,
  // none and 7 become [7, 4].
  const ids = [...new Set(entries.map(({ templateId }) => templateId ?? defaultTemplate))]
  const { body } = await store.dispatch('getCertName', ids)
  return new Map((body ?? []).map(({ id, type }) => [String(id), Number(type)]))
}

async function filled(tab: number, entry: CertificateEntry): Promise<Filled> {
  // The template's type is requested only when neither the entry nor the tab settles the kind: tab
  // 1 is a course at once, tab 0 needs the request. Keys of that map are strings, hence `String`.
  const certtype =
    entry.certtype ??
    (kindOf(tab) ? undefined : (await getCertName([entry])).get(String(entry.templateId ?? defaultTemplate)))
  const kind = kindOf(tab, certtype)
  return kind ? fillings[kind](entry) : failing('getInfoFail')()
}

/** Opens a certificate when all of it is there: its background, and whom it is for. */
export function useCertificate() {
  const { openingNow } = useStillHere()
  const popupItem = shallowRef<ShownCertificate>()

  async function getCertTempById(tab: number, entry: CertificateEntry) {
    const here = openingNow()
    const hideLoader = showLoader()
    try {
      const { body: template } = await store
        .dispatch('getCertTempById', entry.templateId ?? defaultTemplate)
        .catch(failing('getModuleFail'))
      // Each promise has its own catch, so the toast can tell a missing picture from missing data.
      // If both fail, the first failure is shown.
      const [picture, { values, headPortrait }] = await Promise.all([
        getBase64Image(getModuleCoverUrl(template.cover)).catch(failing('pictureFail')),
        filled(tab, entry).catch(failing('getInfoFail')),
      ])
      if (!here()) return
      // Places are filled before the portrait goes in, so its address is never searched for
      // places.
      const text = fillTemplate(template.htmlCode ?? '', values)
      const withPortrait =
        Number(template.styleType) === 1 ? text : setCertUserHead(text, portraitAddress(headPortrait))
      popupItem.value = { id: entry.id, name: template.name, html: withPortrait, ...picture }
    } catch (failure) {
      if (here()) toast($t(`profileStrings.myCert.${(failure as Error).message}`))
    } finally {
      hideLoader()
    }
  }
  return { popupItem, getCertTempById }
}
