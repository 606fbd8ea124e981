/** Addresses of the live-class service. */
export const liveAPI = { judgeLecture: 'api/v1/live/new/front/judge-lecture' }
