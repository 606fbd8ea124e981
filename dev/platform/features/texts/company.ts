/** What this company calls things. English lacks one on purpose: Chinese stands in. */
export const companyTexts: Record<string, Record<string, string>> = {
  zh: {
    'jux.101945': '奥瑞学堂',
    'jux.scene.complaints': '客诉处理',
    'jux.support': '技术支持：help@oravel.example {工作日}',
  },
  en: { 'jux.101945': 'Oravel Academy', 'jux.scene.complaints': 'Complaints' },
}
