/** Addresses of the AI service. */
export const aiAPI = {
  professors: 'api/v1/aigc/professor/front/page',
  marker: 'api/v1/aigc/marker/front',
}
