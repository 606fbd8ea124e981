/*
 * Connects the routes of the text search, the dialogue bot and the speech service to the functions
 * that do the work. Search and dialogue both build their entries for the asking member at the time
 * of the request. Speech takes two steps: the client fetches a token, then sends it along with the
 * text, and a newer token or `endSpeechToken` makes the earlier one useless.
 */
import { searchAPI } from '../../../../src/api/search'
import type { BotConfig } from '../../../../src/apis/search'
import { memberOf, pageOf, refuse, type Feature } from '../../platform'
import { reply, skills } from './bot'
import { entriesFor, findEntries } from './entries'
import { speak } from './speech'

interface SearchState {
  bot: BotConfig
  /** The speech service takes only the latest one. */ speechToken: string
  /**
   * Counts the tokens handed out, so that each gets a new name: speech-1, then speech-2.
   */
  tokens: number
}

declare module '../../platform' {
  interface PlatformState {
    search: SearchState
  }
}

/** The full-text search, and the services behind the voice search, whose keys stay here. */
export const search: Feature<'search'> = {
  key: 'search',
  seed: () => ({ bot: { serviceId: 'S50417', version: '3.0', botId: '1302' }, speechToken: '', tokens: 0 }),
  routes(api, { state }) {
    api.get(`/${searchAPI.index}`, (request, response) => {
      const { type = '', keyword = '', clientType } = request.query
      if (String(clientType) !== '2') refuse(400, 400, 'no such client')
      response.json(
        pageOf(request, findEntries(entriesFor(state, memberOf(request)), String(type).split(','), String(keyword))),
      )
    })

    api.get(`/${searchAPI.botCategories}`, (request, response) => {
      memberOf(request)
      response.json(skills)
    })
    api.get(`/${searchAPI.botConfig}`, (request, response) => {
      memberOf(request)
      response.json(state.search.bot)
    })
    api.post(`/${searchAPI.botDialogue}`, (request, response) => {
      const memberId = memberOf(request)
      // A body without `request`, or a request without `query`, counts as an empty question.
      const { service_id, session_id, request: { query = '' } = {} } = request.body
      if (service_id !== state.search.bot.serviceId) refuse(400, 400, 'no such bot')
      // A session id is made up when the client sends none, and comes back in the answer.
      response.json(reply(String(query), session_id || `dialogue-${Date.now()}`, entriesFor(state, memberId)))
    })

    api.get(`/${searchAPI.speechToken}`, (request, response) => {
      memberOf(request)
      state.search.speechToken = `speech-${++state.search.tokens}`
      response.json({ token: state.search.speechToken })
    })
    api.post(`/${searchAPI.speech}`, (request, response) => {
      memberOf(request)
      const { tex = '', tok } = request.body
      // The failure travels as a JSON body in place of the sound. An empty token is turned down
      // first, as it would equal the stored one before any was issued.
      if (!tok || tok !== state.search.speechToken) return void response.json({ err_no: 502, err_msg: 'token expired' })
      response.type('audio/wav').send(speak(String(tex)))
    })
  },
  actions: {
    /** The speech token of the client no longer counts. */
    endSpeechToken({ state }) {
      state.search.speechToken = ''
    },
  },
}
