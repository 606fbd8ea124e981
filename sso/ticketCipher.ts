// First: it brings Base64, which the cipher core looks for when it loads.
import 'crypto-js/tripledes.js'
import CryptoJS from 'crypto-js/core.js'
import Utf8 from 'crypto-js/enc-utf8.js'
import ECB from 'crypto-js/mode-ecb.js'

/** DES in ECB mode over the first 8 bytes of the key, as partners and the backend speak it. */
export const sealTicket = (text: string, key: string) =>
  CryptoJS.DES.encrypt(text, Utf8.parse(key), { mode: ECB }).toString()

/** Empty for what was not sealed with this key. */
export function openTicket(cipher: string, key: string): string {
  try {
    return CryptoJS.DES.decrypt(cipher, Utf8.parse(key), { mode: ECB }).toString(Utf8)
  } catch {
    return ''
  }
}
