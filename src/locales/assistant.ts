/*
 * Holds the assistant's texts in Chinese and English and merges both when the module is imported.
 * The Chinese object sets the shape and the English one is typed by it, so the compiler keeps
 * their keys alike. Besides the screen texts under `assistantStrings`, each brings messages under
 * `errorCodeStrings`, keyed by number; `askOwn.ts` adds to that same branch, so a number must not
 * be used twice with different meanings.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * Add a new key here first: this object is the pattern for `en`. Leave it without `as const`,
 * which would turn each text into its own type and make every translation an error. The limits of
 * 20 MB and 200 files are repeated in several places, under `files` and again in codes 130409 and
 * 130410, so change them together. Names in braces are filled in by the caller: a `score` of 80
 * and a `total` of 100 read '80/100分'.
 */
const zh = {
  assistantStrings: {
    title: 'AI助手', expert: '领域专家', creation: '创作助手', teaching: 'AI助教', exam: '考试分析', search: '智能搜索', tasks: '任务助手', recommend: '云推荐', mistakes: '错题分析',
    placeholder: '有问题尽管问我', send: '发送', stop: '停止', voice: '语音输入', call: '语音通话', close: '关闭', toEnd: '回到最新',
    noRight: '您还没有使用AI助手的权限，请联系管理员', cut: '回答中断了', stopped: '已停止回答', gone: '这段对话已经删除', again: '重新提问', retry: '重试', thinks: '正在思考', searches: '正在查找', searchesSource: '正在查找学习资源', course: '正在总结课程', courseware: '正在总结课件',
    copy: '复制', like: '有帮助', dislike: '没帮助', keep: '收藏', kept: '已收藏', notKept: '已取消收藏', sources: '参考资料', aiNote: '内容由AI生成',
    history: '历史对话', conversations: '对话', favorites: '收藏', noConversations: '还没有对话', noFavorites: '还没有收藏的回答', remove: '删除', removeAsk: '删除后不能恢复，确定删除这段对话吗？', fresh: '开始新对话',
    apps: 'AI应用', thinking: '深度思考', web: '联网搜索', next: '换一批', failedSearch: '资源查找失败', studyTasks: '您的学习任务', noStudyTasks: '目前没有学习任务', recommended: '没有找到相符的资源，看看这些推荐',
    all: '全部', searchPlace: '搜索助手', noAssistants: '没有找到助手', about: '了解助手', upload: '上传资料', advertising: '文案', official: '公文',
    chooseExam: '选择一场考试', noExams: '完成考试后，可以在这里分析错题', questions: '选择题目', yourAnswer: '您的答案', noAnswer: '未作答', ask: '分析', quote: '引用提问', scored: '{score}/{total}分',
    nothingHeard: '没有听到内容，请再说一次', mute: '关闭麦克风', unmute: '打开麦克风', text: '显示文字', hangUp: '挂断', connecting: '正在接通…',
    files: { add: '上传文件', limits: '支持格式：.doc、.docx、.pdf， 单个文件不超过20MB，全部最多支持上传200份文件。', none: '还没有资料，上传后助手会根据它们回答', kind: '{name}：仅支持 .doc、.docx、.pdf', size: '{name}：超过20MB', count: '最多上传200份文件', full: '{name}：已达到200份上限' },
    fileStatus: { waiting: '等待解析', loading: '解析中', success: '解析完成', error: '解析失败', uploading: '上传中', failed: '上传失败' },
    page: '第{page}页',
  },
  errorCodeStrings: { 130401: '您没有使用AI助手的权限', 130402: '这段对话不属于您，或已删除', 130403: '这条回答已删除', 130405: '上一个问题还在回答中，请稍候', 130406: 'AI额度已用完，请联系管理员', 130407: '内容包含敏感词，已停止回答', 130408: '您没有维护这个助手资料的权限', 130409: '仅支持 20MB 以内的 .doc、.docx、.pdf 文件', 130410: '最多上传200份文件' },
}

/**
 * `typeof zh` makes a missing, misspelt or extra key a compile error, error codes included. It
 * sees only that a value is a string, though: a placeholder such as `{name}` or `{page}` has to be
 * carried over by hand, or the file or page drops out of the sentence. With `name` 'a.txt',
 * `files.kind` reads 'a.txt: only .doc, .docx and .pdf'. The curly apostrophe in words like
 * 'isn’t' doesn't end the single-quoted string; a straight one would.
 */
const en: typeof zh = {
  assistantStrings: {
    title: 'AI assistant', expert: 'Experts', creation: 'Writing', teaching: 'AI teacher', exam: 'Exam analysis', search: 'Search', tasks: 'Tasks', recommend: 'For you', mistakes: 'Your mistake',
    placeholder: 'Ask me anything', send: 'Send', stop: 'Stop', voice: 'Speak', call: 'Call', close: 'Close', toEnd: 'Latest',
    noRight: 'You may not use the AI assistant. Please ask your administrator.', cut: 'The answer was cut off', stopped: 'Stopped', gone: 'This conversation is gone', again: 'Ask again', retry: 'Try again', thinks: 'Thinking', searches: 'Looking', searchesSource: 'Looking for resources', course: 'Summing up the course', courseware: 'Summing up the section',
    copy: 'Copy', like: 'Helpful', dislike: 'Not helpful', keep: 'Save', kept: 'Saved', notKept: 'No longer saved', sources: 'Sources', aiNote: 'Written by AI',
    history: 'History', conversations: 'Conversations', favorites: 'Favourites', noConversations: 'No conversations yet', noFavorites: 'No saved answers yet', remove: 'Delete', removeAsk: 'Delete this conversation for good?', fresh: 'New conversation',
    apps: 'AI apps', thinking: 'Think longer', web: 'Search the web', next: 'Others', failedSearch: 'The search failed', studyTasks: 'Your study tasks', noStudyTasks: 'You have no study tasks', recommended: 'Nothing matches. These may interest you',
    all: 'All', searchPlace: 'Find an assistant', noAssistants: 'No such assistant', about: 'About', upload: 'Add documents', advertising: 'Advertising', official: 'Official letters',
    chooseExam: 'Choose an exam', noExams: 'After an exam you can go through your mistakes here', questions: 'Questions', yourAnswer: 'Your answer', noAnswer: 'No answer', ask: 'Explain', quote: 'Ask about it', scored: '{score}/{total}',
    nothingHeard: 'Nothing heard. Please say it again.', mute: 'Microphone off', unmute: 'Microphone on', text: 'Show text', hangUp: 'Hang up', connecting: 'Connecting…',
    files: { add: 'Add files', limits: '.doc, .docx and .pdf, up to 20 MB each, 200 files in all.', none: 'No documents yet. The assistant will answer from what you add.', kind: '{name}: only .doc, .docx and .pdf', size: '{name}: more than 20 MB', count: 'No more than 200 files', full: '{name}: the limit of 200 files is reached' },
    fileStatus: { waiting: 'Waiting', loading: 'Being read', success: 'Ready', error: 'Couldn’t be read', uploading: 'Uploading', failed: 'Upload failed' },
    page: 'Page {page}',
  },
  errorCodeStrings: { 130401: 'You may not use the AI assistant', 130402: 'This conversation isn’t yours, or is gone', 130403: 'This answer is gone', 130405: 'The last question is still being answered', 130406: 'The AI credits are used up. Please tell your administrator.', 130407: 'Stopped: the text holds words that aren’t allowed', 130408: 'You don’t keep this assistant’s documents', 130409: 'Only .doc, .docx and .pdf up to 20 MB', 130410: 'No more than 200 files' },
}

// Runs on import, so the module has to be loaded before the assistant's screens ask for a text.
i18n.mergeMessages('zh', zh)
// Both languages are merged at once, so a change of language needs no further loading from here.
i18n.mergeMessages('en', en)
