/*
 * Registers the modules of a launch, then opens the store on the registry and exports it. The loop
 * has to stay above `openStore`, so that the launch modules are registered when it runs.
 * `register` is imported as `add` because one of the modules bears that name.
 */
import { forgetMember } from './forgetMember'
import { download, type DownloadState } from './modules/download'
import { exam, type ExamState } from './modules/exam'
import { home, type HomeState } from './modules/home'
import { login, type LoginState } from './modules/login'
import { register, type RegisterState } from './modules/register'
import { sys, type SysState } from './modules/sys'
import { system, type SystemState } from './modules/system'
import { openStore, register as add } from './registry'
import type { RootState, TypedStore } from '@/commons/storeTypes'

declare module '@/commons/storeTypes' {
  interface RootState {
    login: LoginState
    sys: SysState
    system: SystemState
    exam: ExamState
    download: DownloadState
    home: HomeState
    register: RegisterState
  }
}

export type { RootState }

/** What a launch needs. The features add theirs (`features.ts`). */
for (const [name, module] of Object.entries({ login, register, sys, system, exam, download, home })) add(name, module)

/**
 * `forgetMember` is a root action, so its context reaches the states of all modules it resets.
 */
export const store = openStore({ actions: { forgetMember } }) as unknown as TypedStore<RootState>
