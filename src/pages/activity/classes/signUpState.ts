import type { ClassRecord, Membership } from '@/apis/train'

/** What somebody who is no trainee of a class can do: sign up, or read why not. */
export type SignUpState = 'open' | 'waiting' | 'refused' | 'notOpen' | 'over' | 'none' | 'full'

export function signUpState(
  { isRegister, registerStartTime, registerEndTime, startTime, limitNum, studentTotalNum = 0 }: ClassRecord,
  { classStudent }: Membership,
  now: number,
): SignUpState {
  if (classStudent?.status === 1) return 'waiting'
  // A record that doesn't say leaves it to the server.
  if (isRegister === 0) return classStudent?.status === 3 ? 'refused' : 'none'
  if (now < (registerStartTime ?? 0)) return 'notOpen'
  if (now > (registerEndTime ?? startTime)) return classStudent?.status === 3 ? 'refused' : 'over'
  return limitNum && studentTotalNum >= limitNum ? 'full' : 'open'
}
