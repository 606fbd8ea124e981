import type { RuleConfigMap } from '@/store/modules/sys'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'

/** Rules that an organisation sets for its own courses. */
const ofOwner = ['RESOURCE_STUDY_CONFIG', 'H5_LANDSCAPE_PLAY_CONFIG', 'PLAYER_PARAMETER_CONFIG']
const ofLearner = [
  'COURSE_COMPLETION_RULE',
  'COURSE_DETAIL_SPEED_RULE',
  'FACE_CONFIG',
  'KNOWLEDGE_OPERATION_PAY_CONFIG',
  'CURRENCY_RULE_CONFIG',
]

/** A rule that the owner doesn't have must not stay behind from another one. */
function useOwnerRules(rules: RuleConfigMap) {
  const read = (key: string) => tryJson<Record<string, any> | null>(rules[key]?.value, null) ?? {}
  store.commit('SET_RESOURCE_STUDY_CONFIG', read('RESOURCE_STUDY_CONFIG'))
  store.commit('H5_LANDSCAPE_PLAY_CONFIG', read('H5_LANDSCAPE_PLAY_CONFIG'))
  store.commit('SET_PLAYER_CONFIG', read('PLAYER_PARAMETER_CONFIG'))
}

let asked = 0
let ownRules: RuleConfigMap | undefined

/** The rules under which a course plays: those of its owner, else the learner's organisation. Without an answer the last ones hold. */
export async function loadStudyRules(ownerId?: string) {
  const request = ++asked
  const organizationId = store.state.sys.settingData.currentUser?.organization?.id
  const ask = (keys: string[], organization?: string) =>
    store.dispatch('getRuleForSocket', { keys: keys.join(','), organizationId: organization }).catch(() => undefined)
  const [own, foreign] = await Promise.all([
    ask([...ofLearner, ...ofOwner], organizationId),
    ownerId ? ask(ofOwner, ownerId) : undefined,
  ])
  if (request !== asked) return
  ownRules = own ?? ownRules
  if (own) store.commit('SET_RULE_CONFIG_ALL', { ...store.state.sys.ruleConfigAll, ...own })
  const ownerRules = ownerId ? foreign : own
  if (ownerRules) useOwnerRules(ownerRules)
}

/** Puts the learner's own rules back, also where the network is gone. */
export function leaveForeignRules() {
  if (ownRules) useOwnerRules(ownRules)
  return loadStudyRules()
}
