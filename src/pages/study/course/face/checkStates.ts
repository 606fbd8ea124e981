import type { StateLine } from '@/components/face/states'

/** States of the dialog that need a name. The others are failures and what is being done. */
export const envPassed = -7
export const noFace = -5
export const noCamera = -4
export const checkingEnv = -3
export const faceStored = -2
export const initial = -1
export const registering = 2
export const failed = 3
export const busyServer = 4
export const comparing = 9
export const offline = 11
export const mayBeReviewed = 13
export const wrongFace = 14
export const passed = 15

const line = (text: string, look: StateLine['look']): StateLine => ({ text: `jux.${text}`, look })

export const resultLines: Record<number, StateLine | undefined> = {
  0: line('1074129', 'failed'),
  [registering]: line('1074133', 'busy'),
  [failed]: line('1074129', 'failed'),
  [busyServer]: line('1074134', 'failed'),
  [comparing]: line('1074137', 'busy'),
  [offline]: line('1074139', 'failed'),
  12: line('1074135', 'failed'),
  [mayBeReviewed]: line('186674', 'failed'),
  [wrongFace]: line('186674', 'failed'),
  [passed]: line('1074136', 'done'),
}

/** Texts of refused comparisons; 1: any other code. */
export const errorMap: Record<string, string> = { 1: 'jux.1074129', 130006: 'courseCheckStrings.noFace' }
