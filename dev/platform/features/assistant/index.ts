import { aiAPI } from '../../../../src/api/ai'
import type { AiAppConfig } from '../../../../src/apis/ai'
import { memberOf, refuse, type Feature } from '../../platform'

declare module '../../platform' {
  /** What the AI assistant is set up for, by the type code of its kind. */
  interface PlatformState { assistant: Record<string, string[]>, aiGreeting: AiAppConfig | null }
}

export const assistant: Feature<'assistant'> = {
  key: 'assistant',
  seed(state) {
    const { courses, exams } = state.resources
    state.aiGreeting = null
    return { 2: courses.slice(1, 3).map(({ id }) => String(id)), 4: [String(exams[0].id)] }
  },
  routes(api, { state }) {
    api.get(`/${aiAPI.appConfig}`, (request, response) => { response.json(request.query.memberId === memberOf(request) ? state.aiGreeting : refuse(403, 403)) })
    api.get(`/${aiAPI.marker}`, ({ query }, response) => { response.json(Boolean(state.assistant[String(query.type)]?.includes(String(query.id)))) })
  },
}
