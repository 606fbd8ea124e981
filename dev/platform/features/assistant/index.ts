import { aiAPI } from '../../../../src/api/ai'
import type { AiAppConfig } from '../../../../src/apis/ai'
import { memberOf, refuse, type Feature, type Platform } from '../../platform'
import { assistantRoutes } from './assistants'
import { chatRoutes } from './chat'
import { seedWorld, type AssistantWorld } from './state'
import { say, seedVoice, voiceRoutes, voiceSockets, type VoiceWorld } from './voice'

declare module '../../platform' {
  /** What the AI assistant is set up for, by the type code of its kind. */
  interface PlatformState {
    assistant: Record<string, string[]>
    aiGreeting: AiAppConfig | null
  }
}

/** The AI assistant: it answers from the company's handbook, courses and exams. */
export const assistant: Feature<'assistant'> = {
  key: 'assistant',
  seed(state) {
    const { courses, exams } = state.resources
    state.aiGreeting = null
    state.aigc = seedWorld(state)
    state.voice = seedVoice()
    state.files.items.push({
      id: '8820',
      filename: '陈列规范.html',
      url: 'assistant/display-rules.html',
      extention: 'html',
      contentType: 'text/html',
      size: 400,
    })
    return { 2: courses.slice(1, 3).map(({ id }) => String(id)), 4: [String(exams[0].id)] }
  },
  routes(api, platform) {
    const { state } = platform
    api.get(`/${aiAPI.appConfig}`, (request, response) => {
      response.json(request.query.memberId === memberOf(request) ? state.aiGreeting : refuse(403, 403))
    })
    api.get(`/${aiAPI.marker}`, ({ query }, response) => {
      response.json(Boolean(state.assistant[String(query.type)]?.includes(String(query.id))))
    })
    api.get(`/${aiAPI.professors}`, (_request, response) => {
      response.json({
        items: state.aigc.experts.map(({ id, name }) => ({ id, name })),
        recordCount: state.aigc.experts.length,
      })
    })
    // A page that looks around: what it finds it writes down.
    api.get('/files/assistant/display-rules.html', (_request, response) => {
      response
        .type('html')
        .send(
          `<!doctype html><meta charset="utf-8"><h1>陈列规范</h1><p>每周一更换主推台，灯光对准第一层。</p><p id="found"></p><script>try { found.textContent = 'found ' + localStorage.getItem('save_cookie') } catch { found.textContent = '' }</script>`,
        )
    })
    const { userOf } = chatRoutes(api, platform)
    assistantRoutes(api, platform, userOf)
    voiceRoutes(api, platform)
  },
  sockets: voiceSockets,
  actions: {
    /** Settings of the assistant: `pace`, `publicSearch` and others of its state. */
    setAssistant: ({ state }: Platform, change: Partial<AssistantWorld>) => {
      Object.assign(state.aigc, change)
    },
    /** How the next answer comes: its text, cut or failed after so many characters. */
    nextAnswer: ({ state }: Platform, answer: AssistantWorld['script'][number]) => {
      state.aigc.script.push(answer)
    },
    setVoice: ({ state }: Platform, change: Partial<VoiceWorld>) => {
      Object.assign(state.voice, change)
    },
    say,
    /** The speech service hangs up. */
    hangUpSpeech: ({ state }: Platform) => {
      for (const socket of state.voice.open) socket.terminate()
    },
  },
}
