/*
 * Stores members' notes on a section, shows colleagues the public ones and keeps the audits that
 * decide what becomes public. A note holds two texts: `content`, which its writer edits, and
 * `published`, which others read. Saving goes through `store`, which publishes at once or queues
 * an audit; auditNotes later settles the queue and copies approved text over. Lists belong to a
 * resource and are filled with sample notes when first asked for.
 */
import { studyAPI } from '../../../../src/api/study'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findMember } from '../members'
import { findSection } from './content'
import { sendAllIds } from './sendIds'

const { notes: address } = studyAPI

export interface StoredNote {
  id: string
  memberId: string
  memberName: string
  resourceId: string
  isPublic: 0 | 1
  content: string
  bookmarks: string
  modifyDate: number
  /** What others read: the content that was let through last. */
  published: string
}
export interface NoteAudit {
  id: string
  noteId: string
  auditStatus: 0 | 1 | 2
  auditNote?: string
  afterContent: string
  modifyDate: number
}

const bookmark = (second: number, title: string) => {
  // Minutes and seconds are padded to two digits: 75 becomes 01:15, while data-time keeps the
  // plain 75.
  const clock = [Math.floor(second / 60), second % 60].map(part => String(part).padStart(2, '0')).join(':')
  return `<div class="ql-bookmark"><i class="icon-com icon-com-pin"></i> ${clock} <input class="editor" type="text" maxlength="12" disabled="disabled" data-time="${second}" value="${title}"><i class="icon-com icon-com-edit"></i></div>`
}

/** Notes that colleagues wrote before, by the section's name. */
const colleagues: Record<string, [name: string, html: string][]> = {
  '欢迎加入：五分钟了解公司': [
    [
      '陈静',
      `<p>新同事常问的三件事，视频里都有答案：</p>${bookmark(24, '公司从哪里来')}${bookmark(75, '我们的客户')}<p>看完可以先去找带教师傅聊一聊。</p>`,
    ],
    ['王强', `<p>市场部的同事重点看后半段，第二季度的方向都在这里。</p>${bookmark(120, '今年的重点')}`],
    ['孙丽', '<p>研究院每月第一个周五有开放日，新人可以报名参观。</p>'],
    ...['林悦', '高远', '苏晴', '马骏', '许诺', '唐果', '韩冬', '罗兰', '贺知远'].map(
      (name, index): [string, string] => [name, `<p>第 ${index + 1} 周回头再看一遍，收获和第一天不一样。</p>`],
    ),
  ],
}

export function noteRoutes(api: Router, state: PlatformState) {
  const study = () => state.courseStudy

  // Returns the stored array itself, not a copy, so the save route can add to it and `store` can
  // change its notes in place.
  function notesOf(resourceId: unknown): StoredNote[] {
    const { section } = findSection(state, resourceId)
    const known = study().notes.get(section.resourceId)
    if (known) return known
    // A colleague who isn't among the members gets a made-up id that differs by index. Dates go
    // back 300 days and one more for each further note, so the list runs from newest to oldest.
    const seeded = (colleagues[section.name] ?? []).map(([memberName, content], index): StoredNote => ({
      id: `9800${section.resourceId.slice(-6)}${index}`,
      memberId: state.members.members.find(({ name }) => name === memberName)?.id ?? `73019582640173813${10 + index}`,
      memberName,
      resourceId: section.resourceId,
      isPublic: 1,
      content,
      bookmarks: '[]',
      modifyDate: Date.now() - (300 + index) * 86_400_000,
      published: content,
    }))
    // Stored even when empty, so the samples are made once and their ids and dates stay the same
    // on later requests.
    study().notes.set(section.resourceId, seeded)
    return seeded
  }

  const shown = ({ id, memberId, memberName, modifyDate, published }: StoredNote) => ({
    id,
    memberId,
    memberName,
    modifyDate,
    content: published,
  })
  // A public note whose first text still waits has an empty `published` and is left out.
  const published = (request: Request) =>
    notesOf(request.query.resourceId).filter(({ isPublic, published }) => isPublic && published)

  api.get(`/${address.public}`, (request, response) => {
    memberOf(request)
    response.json(sendAllIds(pageOf(request, published(request).map(shown))))
  })
  api.get(`/${address.ofMember}`, (request, response) => {
    const memberId = memberOf(request)
    const asked = String(request.query.memberId)
    // Members see their own notes with the current content, private and waiting ones included. For
    // anyone else, the published text of public notes is sent.
    const rows =
      asked === memberId
        ? notesOf(request.query.resourceId)
            .filter(note => note.memberId === memberId)
            .map(({ id, content }) => ({ id, content }))
        : published(request)
            .filter(note => note.memberId === asked)
            .map(shown)
    response.json(sendAllIds(pageOf(request, rows)))
  })
  api.get(`/${address.members}`, (request, response) => {
    memberOf(request)
    response.json(
      sendAllIds(
        pageOf(
          request,
          published(request).map(({ memberId, memberName }) => ({ memberId, memberName })),
        ),
      ),
    )
  })

  /** What becomes public is read by a person first, unless the company trusts everybody. */
  const needsAudit = () =>
    Number(
      (JSON.parse(state.rules.APP_FUNCTION_CONFIG?.value ?? '{}') as { courseNoteAudit?: unknown }).courseNoteAudit ??
        1,
    ) === 1

  function store(note: StoredNote, { isPublic, content, bookmarks }: Record<string, unknown>) {
    // The result isn't used: parsing throws on malformed or missing bookmarks before the note has
    // been touched.
    JSON.parse(String(bookmarks))
    Object.assign(note, { isPublic: Number(isPublic), content: String(content), bookmarks, modifyDate: Date.now() })
    // A private note needs no audit. Its published text is kept, but the readers' routes skip it
    // while isPublic is 0.
    if (!note.isPublic) return
    // Audits are on unless the rule sets courseNoteAudit to something other than 1; a missing rule
    // counts as 1.
    if (!needsAudit()) return void (note.published = note.content)
    // The audit keeps its own copy of the text, so what gets approved is what was submitted, even
    // if the note is edited while it waits. Until then others go on reading the previous published
    // text.
    study().noteAudits.unshift({
      id: String(985_000 + study().noteAudits.length),
      noteId: note.id,
      auditStatus: 0,
      afterContent: note.content,
      modifyDate: note.modifyDate,
    })
  }

  api.post(`/${address.save}`, (request, response) => {
    const memberId = memberOf(request)
    const { resourceId } = request.body
    const own = notesOf(resourceId)
    const note: StoredNote = {
      id: `9810${String(resourceId).slice(-6)}${own.length}`,
      memberId,
      memberName: findMember({ state }, memberId)!.name,
      resourceId: String(resourceId),
      isPublic: 0,
      content: '',
      bookmarks: '[]',
      modifyDate: 0,
      published: '',
    }
    // Filled in before it joins the list, so bookmarks that can't be parsed leave no empty note
    // behind. The id above uses the length of the list before this note is added.
    store(note, request.body)
    own.unshift(note)
    response.json(sendAllIds({ id: note.id }))
  })
  api.put(`/${address.save}`, (request, response) => {
    const memberId = memberOf(request)
    const note =
      notesOf(request.body.resourceId).find(({ id }) => id === String(request.body.noteId)) ??
      refuse(404, 40940, 'no such note')
    // Ownership is checked before `store` runs, so a refused request changes nothing.
    if (note.memberId !== memberId) refuse(403, 40941, 'a note of another member')
    store(note, request.body)
    response.json(sendAllIds({ id: note.id }))
  })

  api.get(`/${address.audits}`, (request, response) => {
    const memberId = memberOf(request)
    if (String(request.query.createMemberId) !== memberId) refuse(403, 40941, 'audits of another member')
    // Audits hold a note's id but neither its resource nor its writer, so the member's notes on
    // this resource are collected first and the audits matched against them.
    const own = notesOf(request.query.resourceId)
      .filter(note => note.memberId === memberId)
      .map(({ id }) => id)
    response.json(
      sendAllIds(
        pageOf(
          request,
          study().noteAudits.filter(({ noteId }) => own.includes(noteId)),
        ),
      ),
    )
  })
}

/** A person has read the notes that wait. */
export function auditNotes({ courseStudy }: PlatformState, pass: boolean, reason?: string) {
  // Audits already decided are skipped, so a later round doesn't overwrite their result or reason.
  for (const audit of courseStudy.noteAudits.filter(({ auditStatus }) => auditStatus === 0)) {
    Object.assign(audit, { auditStatus: pass ? 1 : 2, auditNote: reason })
    // Notes are grouped by resource and an audit doesn't name one, so the search runs through all
    // lists.
    const note = [...courseStudy.notes.values()].flat().find(({ id }) => id === audit.noteId)
    // A note sent back keeps its earlier published text for others, and the writer's content stays
    // as edited.
    if (note && pass) note.published = audit.afterContent
  }
}
