import { tryJson } from '../network/json'
import { rootVm } from '../root'
import { toastError } from '../screen/toast'
import { asMember, overHome } from '../session/routerPath'

export interface SharedObject {
  id: string
  type: string
  homeConfigId?: string
}

/** What a share link's type code opens. Entry checks report refusals themselves. */
const targets: Record<string, (shared: SharedObject, vm: unknown) => unknown> = {
  1: ({ id }, vm) => rootVm.$store.dispatch('validateCourseInfo', { courseId: id, vm }),
  2: ({ id }) => rootVm.$router.push({ name: 'subject-detail-index', params: { id } }),
  3: ({ id, homeConfigId }) =>
    rootVm.$router.push({ name: 'knowledge-detail-index', params: { id, auditStatus: 1 }, query: { homeConfigId } }),
  4: ({ id }, vm) => rootVm.$store.dispatch('goGenseeInspect', { id, vm }),
  6: ({ id }, vm) => rootVm.$store.dispatch('research_activity_access', { researchQuestionaryId: id, vm }),
  12: ({ id }, vm) => rootVm.$store.dispatch('goGenseeInspect', { id, vm, newliveType: 12 }),
  async 14({ id }) {
    try {
      await rootVm.$store.dispatch('knowledgeOperation/getArticleDetailData', { id })
    } catch (failure) {
      return toastError(failure)
    }
    await rootVm.$router.push({ name: 'artical-detail', params: { id } })
  },
}
for (const type of ['8', '9', '10', '11'])
  targets[type] = ({ id }) => rootVm.$router.push({ name: 'qDetails', params: { id, type } })

/** What the server tells only members, and the page that a guest comes to after the login. */
const forMembers: Record<string, ((id: string) => string) | undefined> = {
  4: id => `/activity/gensee/${id}`,
  6: id => `/activity/research/${id}/0`,
  12: id => `/activity/gensee/${id}`,
  14: id => `/artical-detail/${id}`,
}

/** The code counts as text only: a number is another form of link. */
export function openShared(shared: SharedObject, vm: unknown) {
  if (typeof shared.type !== 'string') return
  const open = () => targets[shared.type]?.(shared, vm)
  const page = forMembers[shared.type]?.(shared.id)
  void (page ? asMember(overHome(page), open) : open())
}

/** Reads a link; one that went through a messenger chat carries its values behind the second "?". */
export function readShareLink(link: string): SharedObject | undefined {
  const query = link.split('?')[link.includes('?from=singlemessage') ? 2 : 1]
  if (!query) return
  const value = (key: string) =>
    unescape(
      query
        .split('&')
        .find(pair => pair.startsWith(`${key}=`))
        ?.slice(key.length + 1) ?? '',
    )
  return { id: value('id'), type: value('type'), homeConfigId: value('homeConfigId') || undefined }
}

export function readSharePayload(text: string): SharedObject | undefined {
  const payload = tryJson<(SharedObject & { resourceID?: string }) | null>(text, null)
  return payload?.id && payload.resourceID !== '0' ? payload : undefined
}
