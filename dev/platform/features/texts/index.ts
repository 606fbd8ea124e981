/*
 * Hands out the texts of the pages by language and lets them be changed while the platform runs.
 * The seed merges the app's dictionaries with the company's and the entries' texts into the state;
 * one route sends a whole language, another picks keys, and saving writes into that same state, so
 * later reads show the edits.
 */
import { systemAPI } from '../../../../src/api/system'
import { memberOf, type Feature } from '../../platform'
import { english as en } from '../../../../src/locales/dictionary/en'
import { chinese as zh } from '../../../../src/locales/dictionary/zh'
import { companyTexts } from './company'
import { entryTexts, pageTexts } from '../centre/texts'

declare module '../../platform' {
  /** Texts by language and key. */
  interface PlatformState {
    texts: Record<string, Record<string, string>>
  }
}

const path = `/${systemAPI.i18n}`

export const texts: Feature<'texts'> = {
  key: 'texts',
  // Later spreads win: for a shared key the company's wording replaces the app's, and an entry
  // text replaces both.
  seed: () =>
    Object.fromEntries(
      Object.entries({ zh, en }).map(([lang, texts]) => [
        lang,
        { ...texts, ...companyTexts[lang], ...entryTexts[lang] },
      ]),
    ),
  routes(api, platform) {
    api.get(`${path}dictionary`, (request, response) => {
      response.json(platform.state.texts[String(request.query.lang)] ?? {})
    })
    api.get(`${path}page-dictionary`, (request, response) => {
      const lang = String(request.query.lang)
      // The page texts are laid over at each read, so they also win over a text saved for the same
      // key.
      const all = { ...platform.state.texts[lang], ...pageTexts[lang] }
      const keys = String(request.query.keys).split(',')
      // A key without a text is left out of the answer instead of coming back empty.
      response.json(Object.fromEntries(keys.filter(key => key in all).map(key => [key, all[key]])))
    })
    api.post(`${path}save3IN1`, (request, response) => {
      memberOf(request)
      const zh = platform.state.texts.zh
      for (const list of [request.body.insertDicts, request.body.updateDicts]) {
        // Both lists arrive as JSON text inside the body, and a missing one counts as empty.
        // Updates follow inserts, so the update wins for a repeated key.
        for (const { key, zhCn } of JSON.parse(list ?? '[]') as { key: string; zhCn: string }[]) zh[key] = zhCn
      }
      // Runs after the saving, so a key that is both saved and deleted ends up gone.
      for (const key of String(request.body.delKeys ?? '').split(',')) delete zh[key]
      response.json({ result: 1 })
    })
  },
}
