/*
 * Lets a phone sign in a computer. The page registers a fresh key, shows it inside a QR code and
 * asks every half second whether somebody has confirmed it. The phone's request writes its member
 * into the waiting login under that key, and the next poll finds the name and signs the member in.
 */
import { randomUUID } from 'node:crypto'
import qrcode from 'qrcode'
import { loginAPI } from '../../../../src/api/login'
import { memberOf, type Platform, type Router } from '../../platform'
import { findMember, signIn } from '../members'
import { company } from '../members/organizations'

const lifetime = 2 * 60_000

/** The company's site for computers, as far as a phone can sign it in: "/pc-login" shows a code and waits. */
export function pcSite(site: Router, platform: Platform) {
  site.get('/pc-login', async (request, response) => {
    const key = randomUUID()
    // Registered before the page goes out, so a quick scan already finds the key.
    platform.state.signOn.pcLogins.set(key, { until: Date.now() + lifetime })
    const code = `${platform.origin}/pc-login?loginUUid=${key}&organizationId=${String(request.query.organization ?? company.id)}`
    response.type('html').send(`<!doctype html><meta charset="utf-8"><title>电脑登录</title>
      <style>body { margin: 20vh auto; font: 16px sans-serif; text-align: center }</style>
      <h1>请用手机扫码登录</h1><img src="${await qrcode.toDataURL(code, { width: 240 })}" alt="${code}">
      <script>
        const wait = async () => {
          const { name } = await (await fetch('/pc-login/${key}')).json()
          if (name) document.body.innerHTML = '<h1>欢迎，' + name + '</h1>'
          else setTimeout(wait, 500)
        }
        wait()
      </script>`)
  })
  site.get('/pc-login/:key', (request, response) => {
    // Until a phone confirms, there is no member, so the answer holds no name and the page keeps
    // asking.
    const memberId = platform.state.signOn.pcLogins.get(request.params.key)?.memberId
    response.json({ name: findMember(platform, memberId)?.name, ...(memberId && signIn(platform, memberId)) })
  })
}

export function confirmRoute(api: Router, platform: Platform) {
  api.put(loginAPI.loginqrCode, (request, response) => {
    const login = platform.state.signOn.pcLogins.get(String(request.query.key))
    const memberId = memberOf(request)
    // Confirming works once and within two minutes: an unknown, used or expired key gives '0' and
    // changes nothing.
    const open = login && !login.memberId && login.until > Date.now()
    if (open) login.memberId = memberId
    response.json({ result: open ? '1' : '0' })
  })
}
