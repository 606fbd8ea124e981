import { setUserAgent } from './host'

/** The messenger's signed-in person, as the stand-in security centre knows them. */
export const messengerUser = 'lina'

const phone = 'Mozilla/5.0 (Linux; Android 11; Oravel A1) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/87.0.4280.141 Mobile Safari/537.36'

/** A browser that names the messenger already, such as its PC client, keeps its name. */
export const startMessenger = (name: string, version: string) => {
  if (!navigator.userAgent.toLowerCase().includes(name.toLowerCase())) setUserAgent(`${phone} ${name}/${version}`)
}
