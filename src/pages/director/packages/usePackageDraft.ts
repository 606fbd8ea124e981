import { computed, onScopeDispose, watch } from 'vue'
import type { AudienceMember, LearningPackage, PushObject } from '@/apis/course-study/packages'
import { cacheValues, getCacheValue } from '@/commons/askDraftCache'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { tabStorage } from '@/commons/storage'
import { keptEvery } from '@/composables/useDraft'
import { store } from '@/store'
import { savedForm } from './draftForm'

/** The package being put together. All its screens read and write this one. */
export interface Draft extends LearningPackage {
  /** Address under which it was begun: only from there does one come back to it. */
  place?: string
  /** What stood there when it was opened. */
  settled?: string
}

interface Kept {
  draft: Draft
  members: AudienceMember[]
  contents: PushObject[]
}

/** The draft outlives a reload; with the login it goes. */
const keptAs = 'learningPackageDraft'
/** What was changed outlives the app and the login as well, for its member alone: by place, with the one that was open last. */
const copyId = () => `learning-package-form-${rootVm.global.currentUser?.id ?? ''}`
let waiting: ReturnType<typeof setTimeout> | undefined
/** As it was last: with the login the store forgets the draft. */
let latest: { id: string; place: string; kept: Kept } | undefined

const readDraft = () => store.state.study.learningPackage as Draft
const readMembers = () => store.state.study.learningPackageMembers as AudienceMember[]
const readContents = () => store.state.study.learningPackagePushObjects as PushObject[]

function commit({ draft, members, contents }: Kept) {
  store.commit('SET_LEARNING_PACKAGE', draft)
  store.commit('SET_LEARNING_PACKAGE_MEMBERS', members)
  store.commit('SET_LEARNING_PACKAGE_PUSH_OBJECTS', contents)
}

const formText = (draft: Draft, members: AudienceMember[]) => JSON.stringify(savedForm(draft, members))

function keepCopy() {
  clearTimeout(waiting)
  waiting = undefined
  if (!latest) return
  const { id, place, kept } = latest
  if (formText(kept.draft, kept.members) !== kept.draft.settled)
    void cacheValues({ [place]: JSON.stringify(kept), last: place }, id)
}

/** What was put together before the app or the login ended, if none is open. */
async function bringBack(isWanted?: (place: string) => boolean) {
  await getCacheValue(copyId(), copies => {
    const place = Object.keys(copies ?? {}).find(place => (isWanted ? isWanted(place) : place === copies!.last))
    const kept = place && tryJson<Kept | undefined>(copies![place] as string, undefined)
    if (kept && !readDraft().place) commit(kept)
  })
}

export function endDraft() {
  const { place } = readDraft()
  if (!store.state.login.isLogin) {
    if (waiting) keepCopy()
  } else if (place) {
    clearTimeout(waiting)
    waiting = latest = undefined
    void cacheValues({ [place]: '', last: '' }, copyId())
  }
  store.commit('RESET_LEARNING_PACKAGE')
  tabStorage.remove(keptAs)
}

/** `isPart`: the screen goes on with whichever package is open. */
export function usePackageDraft(isPart = true) {
  if (!readDraft().place) {
    const kept = tryJson<Kept | undefined>(tabStorage.get(keptAs) ?? '', undefined)
    if (kept?.draft?.place) commit(kept)
    else if (isPart) void bringBack()
  }
  watch(
    [readDraft, readMembers, readContents],
    ([draft, members, contents]) => {
      if (!draft.place || !store.state.login.isLogin) return
      latest = { id: copyId(), place: draft.place, kept: { draft, members, contents } }
      tabStorage.set(keptAs, JSON.stringify({ draft, members, contents }))
      waiting ??= setTimeout(keepCopy, keptEvery)
    },
    { immediate: true, flush: 'sync' },
  )

  const onHidden = () => {
    if (document.hidden && waiting) keepCopy()
  }
  document.addEventListener('visibilitychange', onHidden)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', onHidden)
    if (waiting) keepCopy()
  })

  return {
    bringBack,
    draft: computed(readDraft),
    members: computed(readMembers),
    /** The contents while they are being edited; with a save they become the draft's. */
    contents: computed(readContents),
    isOpen: computed(() => Boolean(readDraft().place)),
    isChanged: () => formText(readDraft(), readMembers()) !== readDraft().settled,

    begin(place: string, draft: LearningPackage, members: AudienceMember[] = []) {
      endDraft()
      commit({
        draft: { ...draft, place, settled: formText(draft, members) },
        members,
        contents: draft.pushObjects ?? [],
      })
    },
    change: (fields: Partial<LearningPackage>) => store.commit('SET_LEARNING_PACKAGE', { ...readDraft(), ...fields }),
    setMembers: (members: AudienceMember[]) => store.commit('SET_LEARNING_PACKAGE_MEMBERS', members),
    setContents: (contents: PushObject[]) => store.commit('SET_LEARNING_PACKAGE_PUSH_OBJECTS', contents),
  }
}
