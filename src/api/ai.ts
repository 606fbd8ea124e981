/** Addresses of the AI service. */
export const aiAPI = {
  professors: 'api/v1/aigc/professor/front/page',
  appConfig: 'api/v1/aigc/app-config/front',
  marker: 'api/v1/aigc/marker/front',
  /** Whether the company has an AI feature. */
  appValid: 'api/v1/aigc/app-valid/front',
}
