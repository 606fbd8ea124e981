import AES from 'crypto-js/aes.js'
import Utf8 from 'crypto-js/enc-utf8.js'

export const encryptText = (text: string, key: string) => AES.encrypt(text, key).toString()

/** Throws when the text was not encrypted with this key, save for a rare one that opens as nonsense. */
export function decryptText(cipher: string, key: string): string {
  const text = AES.decrypt(cipher, key).toString(Utf8)
  if (!text) throw new Error('not encrypted with this key')
  return text
}
