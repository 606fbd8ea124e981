import { tryJson } from '@/commons/network/json'
import { store } from '@/store'

export interface FaceConfig {
  faceContrastCourse?: unknown
  faceNameAuthenticationCourse?: unknown
  faceContrastCoursePickService?: unknown
}

const key = 'FACE_CONFIG'

/** The company's settings of face checks, once loaded. */
export const faceConfig = () => tryJson<FaceConfig | undefined>(store.state.sys.ruleConfigAll[key]?.value, undefined)

/** Whether the company checks faces in courses at all. Without an answer nobody knows, and nothing may play. */
export async function checksFaces(): Promise<boolean> {
  if (!faceConfig()) {
    const rules = await store.dispatch('getRuleForSocket', {
      keys: key,
      organizationId: store.state.sys.settingData.currentUser?.organization?.id,
    })
    store.commit('SET_RULE_CONFIG_ALL', { ...store.state.sys.ruleConfigAll, ...rules })
  }
  const { faceContrastCourse, faceNameAuthenticationCourse } = faceConfig() ?? {}
  return [faceContrastCourse, faceNameAuthenticationCourse].some(value => Number(value) === 1)
}
