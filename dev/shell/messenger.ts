import { setUserAgent } from './host'

/** The messenger asks its own cloud for a code that signs its person on, once. */
export async function issueCode(account = 'lina') {
  const code = crypto.randomUUID()
  const answer = await fetch('/__dev/do', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ action: 'issueMessengerCode', code, account }),
  })
  if (!answer.ok) throw new Error('no code issued')
  return code
}

const phone =
  'Mozilla/5.0 (Linux; Android 11; Oravel A1) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/87.0.4280.141 Mobile Safari/537.36'

/** A browser that names the messenger already, such as its PC client, keeps its name. */
export const startMessenger = (name: string, version: string) => {
  if (!navigator.userAgent.toLowerCase().includes(name.toLowerCase())) setUserAgent(`${phone} ${name}/${version}`)
}
