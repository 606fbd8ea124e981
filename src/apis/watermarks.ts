import { getRulesConfig } from './system'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'

/** Rule with the company's watermarks, and where the device keeps it: viewers and players read it there. */
export const watermarkKey = 'COURSE_WATERMAKING'

/** True when they are other ones than before. */
export function keepWatermarks(rules: Awaited<ReturnType<typeof getRulesConfig>>): boolean {
  const former = storage.get(watermarkKey)
  const value = rules[watermarkKey]?.value
  if (value) storage.set(watermarkKey, value)
  else storage.remove(watermarkKey)
  return (value || null) !== former
}

/** For pages outside a course, which asks for more. Without an answer the last known ones hold. */
export const loadWatermarks = (): Promise<boolean> =>
  getRulesConfig({ keys: watermarkKey, orgId: rootVm.$store.state.sys.settingData.currentUser?.organization?.id }).then(
    keepWatermarks,
    () => false,
  )
