/*
 * Acts as a separate payment site: a static page reads the order and asks to pay it, and two
 * routes answer. The platform first hands out a token with `payToken`, and each request for an
 * order brings it back so that the member can be found. Looking up and paying go through the
 * orders module, which keeps the rules on ownership, deadlines and repeated payment.
 */
import { memberOf, refuse, type Platform, type Request, type Response, type Router } from '../../platform'
import { company } from '../members/organizations'
import { findOrder, pay } from './orders'

/**
 * The script takes its values from the part of the address after `#`, which browsers do not send,
 * so the server can return the same text to everyone. Names and prices are put in as text and not
 * as markup. As this is a template literal, a backslash or a dollar sign with a brace inside the
 * script would be read by TypeScript first.
 */
const page = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>订单支付</title>
<style>
  body { margin: 0; background: #f4f6f9; color: #1f2733; font: 16px/1.5 sans-serif; text-align: center }
  main { margin: 12vh 20px 0; padding: 28px 20px; border-radius: 12px; background: #fff }
  strong { display: block; margin: 8px 0 24px; font-size: 30px }
  button { display: block; width: 100%; height: 48px; margin-top: 12px; border: 0; border-radius: 24px; font: inherit }
  .pay { background: #2a70c9; color: #fff }
</style>
<main>…</main>
<script>
  const query = new URLSearchParams(location.hash.split('?')[1])
  const place = document.querySelector('main')
  const ask = async (path, method) => {
    const answer = await fetch('/jux-cloud-pay/' + path + '/' + encodeURIComponent(query.get('orderId')) + '?token=' + encodeURIComponent(query.get('token')) + '&companyId=' + encodeURIComponent(query.get('companyId')), { method })
    const body = await answer.json()
    if (!answer.ok) throw new Error(body.message)
    return body
  }
  const say = text => { place.textContent = text }
  const leave = text => {
    if (query.get('isApp') === '1') return say(text + '，请关闭本页')
    const back = new URL(query.get('referer'))
    if (/^https?:$/.test(back.protocol)) location.replace(back)
  }
  const button = (text, name, run) => Object.assign(document.createElement('button'), { textContent: text, className: name, onclick: run })
  ask('order').then(({ name, price }) => {
    place.replaceChildren(name, Object.assign(document.createElement('strong'), { textContent: price }),
      button('确认支付', 'pay', () => ask('pay', 'POST').then(() => leave('支付成功'), ({ message }) => say(message))),
      button('放弃支付', '', () => leave('未支付')))
  }, ({ message }) => say(message))
</script>`

/** The payment service's own site: it knows members by the token that the platform gave them. */
export function paymentSite(site: Router, platform: Platform) {
  const { state } = platform
  // Both order routes pass through here: first the token, then the company, then the order among
  // that member's own. A missing token becomes the text "undefined", matches no entry and is
  // refused.
  const orderOf = ({ params, query }: Request) => {
    const memberId = state.knowledgePay.payTokens.get(String(query.token)) ?? refuse(401, 401, '登录已失效')
    if (query.companyId !== company.id) refuse(403, 403, '公司不符')
    return findOrder(state, memberId, params.id)
  }
  site.get('/jux-cloud-pay/', (_request, response: Response) => {
    response.type('html').send(page)
  })
  site.get('/jux-cloud-pay/order/:id', (request, response) => {
    const { goodsName: name, unitType, amount } = orderOf(request)
    // With `unitType` 2 an amount of 1000 shows as ￥10.00; otherwise 2550 shows as 25.5 学币,
    // without padding.
    response.json({ name, price: unitType === 2 ? `￥${(amount / 100).toFixed(2)}` : `${amount / 100} 学币` })
  })
  site.post('/jux-cloud-pay/pay/:id', (request, response) => {
    // A refusal, such as for too few coins, reaches the page as an error, and its message takes
    // the place of the buttons.
    pay(state, orderOf(request))
    response.json({ result: 1 })
  })
}

export const payToken = ({ state }: Platform, request: Request) => {
  const memberId = memberOf(request)
  // The size is read before the entry is added, so the third token carries the number 2. Numbers
  // stay unique as long as no entry is removed.
  const token = `pay-${state.knowledgePay.payTokens.size}-${memberId.slice(-4)}`
  state.knowledgePay.payTokens.set(token, memberId)
  return token
}
