/** Kinds that have a picture of their own: static/covers/<kind>.svg, and .jpg for other apps. */
export const drawnKinds = [
  'course', 'subject', 'news', 'match', 'trophy', 'job', 'research', 'subResearch', 'assess', 'url', 'person', 'userPC',
  'class', 'topic', 'banner', 'bigBanner', 'navigation', 'gradeImg', 'activity', 'gensee', 'newLive', 'exam', 'subExam',
  'knowledge', 'knowledge-Mp4', 'knowledge-Mp3', 'knowledge-Pdf', 'knowledge-Xls', 'knowledge-Ppt', 'knowledge-Epub', 'knowledge-Txt',
  'mode_tip', 'cover_epub', 'cover_mp3', 'cover_mp4', 'cover_wps', 'cover_img', 'cover_pdf', 'cover_excel', 'cover_txt', 'cover_ppt', 'cover_word',
  'gameList', 'face', 'voice', 'voice_mp4', 'voice_mp3', 'voice_word', 'voice_pdf', 'voice_excel', 'voice_ppt', 'voice_epub', 'voice_txt', 'voice_img', 'voice_zip',
  'default_watermark', 'cover_external', 'nolBanner', 'vesBanner', 'studyBag', 'recommendImg', 'croomItemDef',
  'knowledgeEnjoy', 'knowledgeContent1', 'knowledgeContent2', 'knowledgeCircle1', 'knowledgeCircle2', 'column', 'branchShow', 'video', 'works',
  'testReport', 'ojt', 'knowledgeCase', 'knowledgeCircle', 'aiCoach', 'randomConnection', 'specialPractice', 'simulatedExam', 'AITopic', 'AISearchDefault',
]

/** Kinds that use the picture of another. */
export const sharedKinds: Record<string, string> = {
  contentAppImg1: 'knowledgeContent1',
  courseOther: 'course',
  spceial: 'subject',
  user: 'person',
  smallBanner: 'bigBanner',
  'knowledge-Default': 'navigation',
  live: 'gensee',
  'knowledge-Doc': 'knowledge',
}

/**
 * Holds the names a caller may ask for, so of the shared kinds the keys are added and not the
 * pictures they point to, which are drawn kinds already. `getCoverUrl` looks a shared kind up once
 * and doesn't check the result: 'live' becomes 'gensee' and so static/covers/gensee.svg. A new
 * shared kind must therefore name a drawn one directly, not another shared one. A kind in both
 * lists would appear twice here, and the shared picture would win.
 */
export const coverKinds = [...drawnKinds, ...Object.keys(sharedKinds)]
