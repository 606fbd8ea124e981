import { general } from './general'
import { shared } from './shared'
import { study } from './study'
import { widgets } from './widgets'

/** Texts of the "jux." keys that the client uses, for what the company's own dictionary lacks or hasn't sent yet. */
export const dictionary = Object.fromEntries(['zh', 'en'].map(language => [language, { ...shared[language], ...study[language], ...widgets[language], ...general[language] }]))
