/*
 * Holds the note being edited beside the version last loaded or saved, and calls it changed when
 * the two differ. Loading fills both, with a kept draft taking precedence in the edited one. While
 * the note differs it is kept as a draft, and a successful save makes the sent version the stored
 * one, which clears the draft unless typing went on.
 */
import { computed, reactive, ref, watch } from 'vue'
import { getCourseNoteList, saveNote, updateNote } from '@/apis/course-study/notes'
import { confirmBox } from '@/commons/screen/confirmBox'
import { hereNow } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useLoad } from '@/composables/useLoad'
import { store } from '@/store'
import { keepDraft, noteShared, readDraft, wasShared, type Draft } from './drafts'
import { hasEmoji, readNote } from './noteText'

const longest = 1000

export interface NotePlace {
  courseId: string
  resourceId: string
}

/** The learner's note of one section. It stays that section's, whatever plays meanwhile. */
export function useOwnNote({ courseId, resourceId }: NotePlace) {
  const {
    login,
    study: { appFunctionConfig },
  } = store.state
  const mayPublish = Number(appFunctionConfig.courseNotePublic ?? 1) === 1
  const needsAudit = Number(appFunctionConfig.courseNoteAudit ?? 1) === 1

  const noteId = ref('')
  const stored = ref<Draft>({ html: '', isPublic: mayPublish })
  // A copy, so that edits don't reach `stored` and hide the change.
  const note = reactive<Draft>({ ...stored.value })
  const saving = ref(false)
  /** Nobody says whether others read the note. */
  let isUnsure = false
  const isChanged = computed(
    () => note.html !== stored.value.html || (Boolean(note.html) && note.isPublic !== stored.value.isPublic),
  )

  const { status, load } = useLoad(async () => {
    const {
      items: [own],
    } = await getCourseNoteList({ memberId: String(login.currentUser.id), courseId, resourceId, page: 1, pageSize: 10 })
    // An empty id makes the next save create a note instead of updating one.
    noteId.value = own ? String(own.id) : ''
    const isPublic = own?.content
      ? own.isPublic === undefined
        ? wasShared(noteId.value)
        : Number(own.isPublic) === 1
      : mayPublish
    // Neither the server nor this phone knew, so saving it as public asks first.
    isUnsure = isPublic === undefined
    stored.value = { html: own?.content ?? '', isPublic: isPublic ?? mayPublish }
    Object.assign(note, readDraft(resourceId) ?? stored.value)
  }, 'loading')

  const keep = () => keepDraft(resourceId, isChanged.value ? { ...note } : undefined)
  watch(
    () => ({ ...note }),
    () => {
      // While `status` is set, `stored` may not be filled yet; comparing with it could remove or
      // overwrite a good draft.
      if (!status.value) keep()
    },
  )

  async function handleSave() {
    if (saving.value) return
    const { text, bookmarks } = readNote(note.html)
    // Bookmarks don't count towards the limit: 1000 characters pass, 1001 don't.
    if (text.length > longest) return toast(`${$t('jux.250157739152642048')} ${longest}`)
    if (hasEmoji(text)) return toast($t('jux.1065564') as string)
    // Set before the question, so that a second tap can't ask or send again.
    saving.value = true
    if (isUnsure && note.html && note.isPublic && mayPublish) {
      const here = hereNow()
      const isPublic = await confirmBox({
        message: $t('noteStrings.askPublic'),
        confirmText: $t('noteStrings.public'),
        cancelText: $t('noteStrings.private'),
      })
      // Whoever left without an answer finds the draft again.
      if (!here()) return void (saving.value = false)
      note.isPublic = isPublic
    }
    // A snapshot: what is typed during the request stays in `note`, differs from `stored`
    // afterwards and remains a draft.
    const sent = { ...note }
    const isPublic = sent.html && sent.isPublic && mayPublish ? 1 : 0
    const body = { courseId, resourceId, isPublic, content: sent.html, bookmarks: JSON.stringify(bookmarks) } as const
    try {
      const { id } = await (noteId.value ? updateNote({ ...body, noteId: noteId.value }) : saveNote(body))
      noteId.value = String(id)
      stored.value = sent
      isUnsure = false
      noteShared(noteId.value, isPublic === 1)
      // The section may have been left meanwhile.
      keep()
      toast($t(isPublic && needsAudit ? 'jux.364181494572388352' : 'jux.105104') as string, 'bottom', 1000)
    } catch (failure) {
      // `stored` is untouched here, so the note still counts as changed and its draft stays.
      toastError(failure, 2000, $t('noteStrings.saveFailed') as string)
    } finally {
      saving.value = false
    }
  }

  return { note, status, load, saving, isChanged, handleSave, mayPublish, needsAudit }
}
