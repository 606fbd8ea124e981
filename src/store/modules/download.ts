/*
 * Keeps the download tasks in the store and passes starts and resumes on to the download manager.
 * Tasks and their transfers sit in two maps under the same key, made by `taskKey`, so a pause by
 * key finds both. The start and resume actions commit nothing themselves: they hand the task to
 * the manager. A pause is done here, by status and abort. `autoStartNextTask` looks up a waiting
 * task and sends it through `resumeDownload`.
 */
import { markRaw } from 'vue'
import type { Module } from 'vuex'
import { taskKey, type DownloadTask } from '@/commons/downloadManager/task'
import { rootVm } from '@/commons/root'
import { dl } from '@/commons/settings'

export interface DownloadState {
  downloadListInfo: Record<string, DownloadTask>
  /** A file transfer runs. There is never more than one. */
  downLoadingStatus: boolean
  /** Set by the screen that starts a download: a single file, not the sections of a course. */
  singleDownload: boolean
  /** Ends the Wi-Fi watch of the running transfer. */
  networkWatch?: () => void
  /** Key of the task that has just finished. */
  curTaskID: string
  failedkey: { key?: string }
  transfers: Record<string, ShellTransfer | undefined>
  /** What plays from the phone now: where it goes on, how long it is, and what of it was watched. */
  curOffLineData?: PlaybackRecord
}

export interface PlaybackRecord {
  lessonLocation?: number
  resourceTotalTime?: number
  completedLocation?: string
  totalTime?: number
}

interface Keyed {
  key: string
  vm?: unknown
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    ADD_DOWNLOAD_INFO: { section: DownloadTask; fileTransfer?: ShellTransfer }
    CUR_OFF_LINE_DATA: PlaybackRecord
    /** Keys of tasks that are gone. */
    DEL_DOWNLOAD_INFO: string[]
    DOWN_LOAD_FAILED: { key: string }
    RESET_CURTASK_ID: void
    SET_LOADER_DL_STATUS: boolean
    SET_NETWORK_WATCH: (() => void) | undefined
    SET_SINGLE_DOWNLOAD: boolean
    UPDATE_DOWNLOAD_PROGRESS: { key: string; progress: number }
    UPDATE_DOWNLOAD_STATUS: { key: string; status: number }
  }
  interface Actions {
    startDownload: (payload: { downSection: Partial<DownloadTask>; type: string; vm?: unknown }) => Promise<void>
    resumeDownload: (payload: Keyed) => Promise<void>
    pauseDownload: (payload: Keyed) => Promise<void>
    pauseAllDownload: (payload?: { vm?: unknown }) => Promise<void>
    autoStartNextTask: (payload?: { vm?: unknown }) => Promise<void>
  }
}

/**
 * Loaded by the first action that needs it, not with the store; later calls get the same module.
 */
const manager = () => import('@/commons/downloadManager')

export const download: Module<DownloadState, unknown> = {
  state: () => ({
    downloadListInfo: {},
    downLoadingStatus: false,
    singleDownload: false,
    networkWatch: undefined,
    curTaskID: '',
    failedkey: {},
    transfers: {},
    curOffLineData: undefined,
  }),
  mutations: {
    ADD_DOWNLOAD_INFO(state, { section, fileTransfer }: { section: DownloadTask; fileTransfer?: ShellTransfer }) {
      state.downloadListInfo[taskKey(section)] = section
      // `markRaw` keeps Vue from wrapping the transfer in a reactive proxy, so `abort` is later
      // called on the object itself. Without a transfer the slot becomes undefined, even if one
      // was kept under this key before.
      state.transfers[taskKey(section)] = fileTransfer && markRaw(fileTransfer)
    },
    CUR_OFF_LINE_DATA(state, record: PlaybackRecord) {
      state.curOffLineData = record
    },
    DEL_DOWNLOAD_INFO(state, keys: string[]) {
      for (const key of keys) {
        delete state.downloadListInfo[key]
        delete state.transfers[key]
      }
    },
    DOWN_LOAD_FAILED(state, { key }: { key: string }) {
      // A new object each time, so a watcher also notices when the same key fails twice in a row.
      state.failedkey = { key }
    },
    RESET_CURTASK_ID(state) {
      state.curTaskID = ''
    },
    SET_LOADER_DL_STATUS(state, running: boolean) {
      state.downLoadingStatus = running
    },
    SET_NETWORK_WATCH(state, stop?: () => void) {
      // Only stores the function. The one it replaces is not called, so whoever replaces it has to
      // end the old watch first.
      state.networkWatch = stop
    },
    SET_SINGLE_DOWNLOAD(state, single: boolean) {
      state.singleDownload = single
    },
    UPDATE_DOWNLOAD_PROGRESS(state, { key, progress }: { key: string; progress: number }) {
      const task = state.downloadListInfo[key]
      if (task) task.progress = progress
    },
    UPDATE_DOWNLOAD_STATUS(state, { key, status }: { key: string; status: number }) {
      const task = state.downloadListInfo[key]
      // An update for a deleted task ends here, so its key can't get into `curTaskID`.
      if (!task) return
      task.status = status
      if (status === dl.finish) state.curTaskID = key
    },
  },
  actions: {
    async startDownload(_, { downSection, type, vm }: { downSection: DownloadTask; type: string; vm?: unknown }) {
      const { startDownload } = await manager()
      await startDownload({ ...downSection, type }, vm)
    },
    async resumeDownload({ state }, { key, vm }: Keyed) {
      const task = state.downloadListInfo[key]
      if (!task) return
      const { startDownload } = await manager()
      await startDownload(task, vm)
    },
    async pauseDownload({ state, commit }, { key }: Keyed) {
      // An unknown key has no status and ends here too.
      if (state.downloadListInfo[key]?.status !== dl.doing) return
      // Set before the abort, so that whatever reacts to it finds the task waiting, not running.
      // Both come before the first await, so the pause doesn't wait for the manager to load.
      // Saving comes last and includes the new status.
      commit('UPDATE_DOWNLOAD_STATUS', { key, status: dl.waiting })
      state.transfers[key]?.abort()
      const list = state.downloadListInfo
      const { persisnceDownloadInfo } = await manager()
      persisnceDownloadInfo(list)
    },
    async pauseAllDownload({ state, dispatch }, { vm }: { vm?: unknown } = {}) {
      // One runs at most; the others wait as they are.
      await Promise.all(Object.keys(state.downloadListInfo).map(key => dispatch('pauseDownload', { key, vm })))
    },
    async autoStartNextTask({ state, dispatch }, { vm }: { vm?: unknown } = {}) {
      const owner = rootVm.global.currentUser?.id
      // Takes the first match in the map's key order. A paused task has the same status as a
      // queued one, so it can be picked again.
      const next = Object.entries(state.downloadListInfo).find(
        ([, task]) => task?.status === dl.waiting && task.userId === owner,
      )
      if (next) await dispatch('resumeDownload', { key: next[0], vm })
    },
  },
}
