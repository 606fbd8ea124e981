/** Texts that the company keeps on the server. English lacks some on purpose: Chinese stands in. */
export const dictionary: Record<string, Record<string, string>> = {
  zh: {
    'jux.119399': '我的学习',
    'jux.support': '技术支持：help@oravel.example {工作日}',
  },
  en: {
    'jux.119399': 'My learning',
  },
}
