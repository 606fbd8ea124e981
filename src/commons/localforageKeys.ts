/** Names of what screens keep on the device, by the field that uses them. Per-member names follow the member's id and "_". */
export const localforageKeys = {
  settings: {
    S_ALLOW_WIFI_DOWNLOAD: 'S_ALLOW_WIFI_DOWNLOAD',
    S_ALLOW_WIFI_PLAYTIPS: 'S_ALLOW_WIFI_PLAYTIPS',
    S_AllOW_DOCUMENT_PREVIEW: 'S_AllOW_DOCUMENT_PREVIEW',
    S_AllOW_VOICE_AWAKEN: 'S_AllOW_VOICE_AWAKEN',
  },
  global: { INIT_GLOBAL_KEY: 'INIT_GLOBAL_KEY' },
  rule: { ANTI_BRUSH_COURSE_MECHANISM: 'ANTI_BRUSH_COURSE_MECHANISM' },
  exam: {
    IS_PAUSE_EXAM: 'IS_PAUSE_EXAM',
    EXAM_FACE_INDEX_LIST: 'EXAM_FACE_INDEX_LIST',
    REVIEWING: 'REVIEWING',
    EXAM_FACE_DATA: 'EXAM_FACE_DATA',
    answer_records: 'answer_records',
    netstats: 'netstats',
  },
  ask: { CACHE_ASK_DATA: 'CACHE_ASK_DATA' },
} as const
