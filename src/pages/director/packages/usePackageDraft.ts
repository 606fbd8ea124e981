import { computed, watch } from 'vue'
import type { AudienceMember, LearningPackage, PushObject } from '@/apis/course-study/packages'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import { store } from '@/store'
import { savedForm } from './draftForm'

/** The package being put together. All its screens read and write this one. */
export interface Draft extends LearningPackage {
  /** Address under which it was begun: only from there does one come back to it. */
  place?: string
  /** What stood there when it was opened. */
  settled?: string
}

interface Kept { draft: Draft, members: AudienceMember[], contents: PushObject[] }

/** It outlives a reload; with the login it goes. */
const keptAs = 'learningPackageDraft'

const readDraft = () => store.state.study.learningPackage as Draft
const readMembers = () => store.state.study.learningPackageMembers as AudienceMember[]
const readContents = () => store.state.study.learningPackagePushObjects as PushObject[]

function commit({ draft, members, contents }: Kept) {
  store.commit('SET_LEARNING_PACKAGE', draft)
  store.commit('SET_LEARNING_PACKAGE_MEMBERS', members)
  store.commit('SET_LEARNING_PACKAGE_PUSH_OBJECTS', contents)
}

const formText = (draft: Draft, members: AudienceMember[]) => JSON.stringify(savedForm(draft, members))

export function endDraft() {
  store.commit('RESET_LEARNING_PACKAGE')
  tabStorage.remove(keptAs)
}

export function usePackageDraft() {
  if (!readDraft().place) {
    const kept = tryJson<Kept | undefined>(tabStorage.get(keptAs) ?? '', undefined)
    if (kept?.draft?.place) commit(kept)
  }
  watch([readDraft, readMembers, readContents], ([draft, members, contents]) => {
    if (draft.place) tabStorage.set(keptAs, JSON.stringify({ draft, members, contents }))
  }, { immediate: true, flush: 'sync' })

  return {
    draft: computed(readDraft),
    members: computed(readMembers),
    /** The contents while they are being edited; with a save they become the draft's. */
    contents: computed(readContents),
    isOpen: computed(() => Boolean(readDraft().place)),
    isChanged: () => formText(readDraft(), readMembers()) !== readDraft().settled,

    begin(place: string, draft: LearningPackage, members: AudienceMember[] = []) {
      endDraft()
      commit({ draft: { ...draft, place, settled: formText(draft, members) }, members, contents: draft.pushObjects ?? [] })
    },
    change: (fields: Partial<LearningPackage>) => store.commit('SET_LEARNING_PACKAGE', { ...readDraft(), ...fields }),
    setMembers: (members: AudienceMember[]) => store.commit('SET_LEARNING_PACKAGE_MEMBERS', members),
    setContents: (contents: PushObject[]) => store.commit('SET_LEARNING_PACKAGE_PUSH_OBJECTS', contents),
  }
}
