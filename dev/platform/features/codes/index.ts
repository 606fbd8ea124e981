/*
 * Serves medals and takes error reports, all held in memory. Both medal tables are keyed by member
 * id, and a member without an entry gets an empty list. A newly earned medal is listed again on
 * each call until the member reports it as popped.
 */
import { medalAPI } from '../../../../src/api/medal'
import { systemAPI } from '../../../../src/api/system'
import type { ObtainedMedal } from '../../../../src/apis/medal'
import { memberOf, type Feature } from '../../platform'

interface CodesState {
  wornMedals: Record<string, { memberId: string, condition: number, imagePath: string }[]>
  /** Earned, and not shown to the member yet. */
  newMedals: Record<string, ObtainedMedal[]>
  reports: string[]
}

declare module '../../platform' {
  interface PlatformState { codes: CodesState }
}

/** What stands behind the company's printed codes: medals. */
export const codes: Feature<'codes'> = {
  key: 'codes',
  // Needs the members' state to hold at least one member, as the first one's id is read right
  // here.
  seed: ({ members: { members } }) => ({
    wornMedals: { [members[0].id]: [{ memberId: members[0].id, condition: 3, imagePath: '' }] },
    newMedals: {},
    reports: [],
  }),
  routes(api, { state }) {
    api.get(`/${medalAPI.worn}`, (request, response) => { response.json(state.codes.wornMedals[memberOf(request)] ?? []) })
    api.get(`/${medalAPI.obtained}`, (request, response) => { response.json(state.codes.newMedals[memberOf(request)] ?? []) })
    api.put(`/${medalAPI.popped}:ids`, (request, response) => {
      const member = memberOf(request)
      // The ids come joined by commas in the path: '3,7' drops medals 3 and 7 and keeps the rest.
      // Unknown ids change nothing.
      state.codes.newMedals[member] = (state.codes.newMedals[member] ?? []).filter(({ id }) => !request.params.ids.split(',').includes(id))
      response.json({ result: 1 })
    })
    api.post(`/${systemAPI.errorReport}`, (request, response) => {
      state.codes.reports.push(request.body.message)
      response.json({ result: 1 })
    })
  },
}
