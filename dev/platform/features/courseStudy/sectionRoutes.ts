/*
 * Registers the routes for what sections contain: quizzes, segments, reading positions, file
 * details, previews and renditions. A file id is looked up among uploads and the general store
 * first, and is taken for a section's id if neither knows it. Details, previews and renditions of
 * a section's file pass `needPaid` before the answer is built.
 */
import { loginAPI } from '../../../../src/api/login'
import { studyAPI } from '../../../../src/api/study'
import { memberOf, refuse, sendStored, type PlatformState, type Request, type Router } from '../../platform'
import { packageFile, packageItems } from '../knowledge/files'
import { renditionsOf } from '../media/renditions'
import { findSection } from './content'
import { mustPay } from './fees'
import { codes } from './logs'
import { isInternal } from './outlines'
import { progressOf } from './progress'
import { sendAllIds } from './sendIds'
import { sectionFile } from './sectionFile'
import { scormItems } from './studyFiles'

const { section: address, file } = studyAPI

export function sectionRoutes(api: Router, state: PlatformState) {
  const fileOf = (id: string) => sectionFile(state, id)
  /** What members have sent, and the general file store, which has the PDFs that office files were made into. */
  const storedFile = (id: string) => {
    // Uploads come first, so an upload hides a stored file with the same id.
    const sent = state.uploads.files.find(item => item.id === id)
    if (sent)
      return {
        id,
        filename: sent.filename,
        path: sent.path,
        configId: 'default',
        extention: sent.filename.split('.').pop(),
        contentType: sent.contentType,
        size: sent.size,
        translateId: undefined,
        translateFlag: 0,
      }
    // Undefined when neither store has the id, which callers take as the sign to try a section. A
    // `translateFlag` on the item wins, even 0; without one, having a `translateId` makes it 1.
    const found = state.files.items.find(item => item.id === id)
    return (
      found && {
        id,
        filename: found.filename,
        path: found.url,
        configId: 'default',
        extention: found.extention,
        contentType: found.contentType,
        size: found.size,
        translateId: found.translateId,
        translateFlag: found.translateFlag ?? (found.translateId ? 1 : 0),
      }
    )
  }

  /** What must be paid for first isn't handed out, whichever way the client asks for it. */
  const needPaid = (request: Request, id: string) => {
    const { course, section } = findSection(state, id)
    // Stands before the trial test, so guests get no trial section of an internal course either.
    // Nothing is returned: callers count on `refuse` to break off the request.
    if (!request.memberId && isInternal(course)) refuse(403, 40203, 'for members only')
    // Trial sections skip the payment test. A guest is passed on as an empty member id.
    if (!section.isTrialWatch && mustPay(state, course, request.memberId ?? ''))
      refuse(403, codes.unpaid, 'the course must be paid for')
  }

  api.get(`/${address.exercises}`, (request, response) => {
    // Leaves out each quiz's own id; a section without quizzes gives an empty list.
    response.json(
      (findSection(state, request.query.sectionId).section.exercise ?? []).map(({ id: _, ...quiz }) => quiz),
    )
  })
  api.get(`/${address.segments}`, (request, response) => {
    response.json(findSection(state, request.query.sectionId).section.segment ?? [])
  })
  api.get(`/${address.courseware}:id`, (request, response) => {
    response.json({ viewUrl: findSection(state, request.params.id).section.url ?? '' })
  })
  api.post(`/${address.scormRecord}`, (request, response) => {
    // Called for its check alone, as the member isn't used in the answer.
    memberOf(request)
    // Joined as text: '12' gives '9812'. Sent without `sendAllIds`, so it stays text.
    response.json({ id: `98${String(request.body.scormId)}` })
  })
  api.post(`/${address.documentPosition}`, (request, response) => {
    const { section } = findSection(state, request.body.attachmentId)
    // Kept under the section's id, not the attachment's, because `courseFor` reads it there. This
    // moves the position only; the watched intervals and the status stay as they are.
    progressOf(state, memberOf(request), section.id).broastLocation = Number(request.body.lessonLocation)
    response.json({ result: 1 })
  })

  api.get(`/${file.info}:id`, (request, response) => {
    const stored = storedFile(request.params.id)
    // Has to follow the store lookup, since `needPaid` looks the id up as a section's.
    if (!stored) needPaid(request, request.params.id)
    response.json(sendAllIds(stored ?? fileOf(request.params.id)))
  })
  // What visitors read: no login goes with it.
  api.get(`${loginAPI.filePreviewUrlForReview}/:id`, async (request, response) => {
    const attachment = storedFile(request.params.id)
    if (attachment) return sendStored(request, response, attachment.path)
    needPaid(request, request.params.id)
    const found = fileOf(request.params.id)
    // An office file is shown as the PDF it was made into. If that PDF isn't in the store, the
    // file itself is sent.
    const pdf = 'translateId' in found && found.translateId ? storedFile(found.translateId) : undefined
    await sendStored(request, response, (pdf ?? found).path)
  })
  api.get(`/${file.records}`, (request, response) => {
    response.json(
      sendAllIds(
        String(request.query.ids ?? '')
          .split(',')
          .filter(Boolean)
          .map(fileOf),
      ),
    )
  })
  api.get(`/${file.protectedAddress}:id`, (request, response) => {
    memberOf(request)
    // The addresses of the subjects go before the general store. An id that neither knows gets an
    // empty url, not an error.
    const path =
      state.subjects.addresses[request.params.id] ??
      state.files.items.find(({ id }) => id === request.params.id)?.webPath
    response.json({ url: path ? `${request.protocol}://${request.get('host')}/files/${path}` : '' })
  })
  // Shared by both rendition routes, so that neither can leave out the payment test.
  const renditions = (request: Request, id: string) => {
    needPaid(request, id)
    return renditionsOf(findSection(state, id).section.attachmentId!)
  }
  api.get(`/${file.renditions}:id`, (request, response) => {
    response.json(renditions(request, request.params.id))
  })
  api.get(`/${file.cloudRenditions}`, (request, response) => {
    // Playlists of the cloud store are asked for by id; the stored path only says in which cloud a file lies.
    response.json(
      renditions(request, String(request.query.attachmentId)).map(({ id, def, path, size }) => ({
        id,
        def,
        path: `${path}?isCloud=1`,
        size,
      })),
    )
  })
  api.get(`/${file.scormTree}:id`, (request, response) => {
    // One package is known by its fixed id; other ids are left to `scormItems`.
    response.json(sendAllIds(request.params.id === packageFile ? packageItems : scormItems(request.params.id)))
  })
}
