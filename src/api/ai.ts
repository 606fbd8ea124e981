/** Addresses of the AI service. */
export const aiAPI = {
  professors: 'api/v1/aigc/professor/front/page',
  appConfig: 'api/v1/aigc/app-config/front',
  marker: 'api/v1/aigc/marker/front',
  /** Followed by the id of a step or of a point of a coach project. */
  coachGuidance: 'api/v1/aigc/coach/guidance/',
}
