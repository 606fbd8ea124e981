/*
 * Lets a member subscribe to an expert, paying with points if the expert has a price. A correct
 * password stamps the member's entry in checkedAt, and the subscription route demands a stamp that
 * is recent enough, so the password check has to come first. The identity check tells a client
 * whether that step can be skipped.
 */
import { askAPI } from '../../../../src/api/ask'
import { decryptText } from '../../../../src/commons/session/cipher'
import { findExpert } from '../experts'
import { findMember } from '../members'
import { bookPoints } from '../points'
import { memberOf, refuse, type Platform, type Router } from '../../platform'

/** How long a password counts for further payments. */
const remembered = 5 * 60_000

/** Experts are subscribed to with points, after a look at who pays. */
export function subscriptionRoutes(api: Router, platform: Platform) {
  const { state, env } = platform
  // A member without a stamp counts as checked at time 0, which is far too long ago. At exactly
  // 300,000 milliseconds the stamp has already expired.
  const isChecked = (memberId: string) => Date.now() - (state.ask.checkedAt[memberId] ?? 0) < remembered

  api.get(`/${askAPI.identityCheck}`, (request, response) => {
    response.json(isChecked(memberOf(request)))
  })
  api.post(`/${askAPI.passwordCheck}`, (request, response) => {
    const memberId = memberOf(request)
    let password: string
    try {
      password = decryptText(String(request.body.accessSecret), env.VITE_CRYPTO_KEY)
    } catch {
      return refuse(400, 40010, 'the password must be encrypted')
    }
    // A wrong password is answered with status false and isn't refused. It also leaves an earlier
    // stamp in place, which goes on counting until it expires.
    const status = findMember(platform, memberId)!.password === password
    if (status) state.ask.checkedAt[memberId] = Date.now()
    response.json({ status })
  })
  api.post(`/${askAPI.subscription}`, (request, response) => {
    const memberId = memberOf(request)
    // Price and name come from the stored expert; the request supplies nothing but the id.
    const {
      id: expertId,
      fullName,
      subscriptionIntegral,
    } = findExpert(state, request.body.expertId) ?? refuse(404, 404, 'no such expert')
    if (!isChecked(memberId)) refuse(403, 20306, 'who pays?')
    if (state.ask.subscriptions.some(one => one.memberId === memberId && one.expertId === expertId))
      refuse(422, 20307, 'subscribed already')
    // A price of 0 or none books nothing. Booking stands before the push, so if it throws, no
    // subscription is recorded.
    if (subscriptionIntegral)
      bookPoints(state, {
        memberId,
        points: -subscriptionIntegral,
        kind: 'expert',
        name: `订阅专家：${fullName}`,
        businessId: expertId,
      })
    state.ask.subscriptions.push({ memberId, expertId, time: Date.now() })
    response.json({ result: 1 })
  })
  api.get(`/${askAPI.subscriptionNotice}`, (request, response) => {
    memberOf(request)
    response.json(state.ask.notice)
  })
}
