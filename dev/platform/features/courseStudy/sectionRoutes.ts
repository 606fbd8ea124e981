import { studyAPI } from '../../../../src/api/study'
import { memberOf, type PlatformState, type Router } from '../../platform'
import { subtitleFiles, renditionsOf } from '../media/renditions'
import { findSection } from './content'
import { progressOf } from './progress'
import { sendIds } from './sendIds'
import { fileInfo, scormItems } from './studyFiles'

const { section: address, file, guide, notes } = studyAPI

const barrage = ['转化率和客单价哪个更重要？', '日报几点更新？', '退货算不算在销售额里？']

export function sectionRoutes(api: Router, state: PlatformState) {
  const study = () => state.courseStudy
  const fileOf = (id: string) => {
    const { section } = findSection(state, id)
    const name = study().files.get(id)
    if (name) return fileInfo(id, name)
    const [sound, standard] = [renditionsOf(section.attachmentId!)[3], renditionsOf(section.attachmentId!)[0]]
    return section.sectionType === 5
      ? { id, filename: `${section.name}.mp3`, path: sound.path.replace('.mp4', '.mp3'), configId: 'default', extention: 'mp3', contentType: 'audio/mp3', size: 362_601, translateFlag: 0 }
      : { id, filename: `${section.name}.mp4`, path: standard.path, configId: 'default', extention: 'mp4', contentType: 'video/mp4', size: standard.size, translateFlag: 0 }
  }
  /** The PDF that an office file was made into has an id of the general file store. */
  const storedFile = (id: string) => {
    const found = state.files.items.find(item => item.id === id)
    return found && { id, filename: found.filename, path: found.url, configId: 'default', extention: found.extention, contentType: found.contentType, size: found.size, translateFlag: 0 }
  }

  api.get(`/${address.exercises}`, (request, response) => { response.json(findSection(state, request.query.sectionId).section.exercise ?? []) })
  api.get(`/${address.segments}`, (request, response) => { response.json(findSection(state, request.query.sectionId).section.segment ?? []) })
  api.get(`/${address.courseware}:id`, (request, response) => { response.json({ viewUrl: findSection(state, request.params.id).section.url ?? '' }) })
  api.post(`/${address.scormRecord}`, (request, response) => { memberOf(request); response.json({ id: `98${String(request.body.scormId)}` }) })
  api.post(`/${address.documentPosition}`, (request, response) => {
    const { section } = findSection(state, request.body.attachmentId)
    progressOf(state, memberOf(request), section.id).broastLocation = Number(request.body.lessonLocation)
    response.json({ result: 1 })
  })

  api.get(`/${file.info}:id`, (request, response) => { response.json(sendIds(storedFile(request.params.id) ?? fileOf(request.params.id))) })
  api.get(`/${file.records}`, (request, response) => { response.json(sendIds(String(request.query.ids ?? '').split(',').filter(Boolean).map(id => ({ ...fileOf(id), resourceId: id })))) })
  api.get(`/${file.protectedAddress}:id`, (request, response) => { memberOf(request); response.json({ url: '' }) })
  const renditions = (id: string) => renditionsOf(findSection(state, id).section.attachmentId!)
  api.get(`/${file.renditions}:id`, (request, response) => { response.json(renditions(request.params.id)) })
  api.get(`/${file.cloudRenditions}`, (request, response) => { response.json(renditions(String(request.query.attachmentId))) })
  api.get(`/${file.scormTree}:id`, (request, response) => { response.json(sendIds(scormItems(request.params.id))) })

  // The AI companion of courses that have one.
  api.get(`/${guide.companion}:id`, (request, response) => { response.json({ knowledgeId: request.params.id.endsWith('403') ? '7590' : '' }) })
  api.get(`/${guide.inStep}`, (_request, response) => { response.json({ result: true }) })
  api.get(`/${guide.recommended}`, (_request, response) => { response.json(barrage.map((content, index) => ({ id: String(7600 + index), content }))) })
  api.get(`/${guide.barrage}`, (request, response) => {
    const [begin, end] = [Number(request.query.beginTime), Number(request.query.endTime)]
    response.json(sendIds(barrage.map((content, index) => ({ id: String(7610 + index), content, askTime: 12 + index * 40, attachmentId: request.query.attachmentId, courseId: request.query.courseId })).filter(({ askTime }) => askTime >= begin && askTime < end)))
  })
  api.post(`/${guide.barrage}`, (request, response) => { memberOf(request); response.json({ result: 1 }) })
  api.get(`/${guide.translations}`, (_request, response) => { response.json([{ id: '7701', translateLanguageCode: 'en', translateFileId: `${subtitleFiles.en},${subtitleFiles.en},${subtitleFiles.en}` }]) })
  api.get(`/${notes.audits}`, (request, response) => { memberOf(request); response.json({ items: [], recordCount: 0 }) })
}
