import { decryptText, encryptText } from './cipher'
import { config } from '../config'

export const encrypt = (text: string, key = config.cryptoKey) => encryptText(text, key)
export const decrypt = (text: string, key = config.cryptoKey) => decryptText(text, key)
