/*
 * Holds the wording of a notes panel: writing, searching, publishing and the audit history of
 * notes. Chinese sets the shape, English has to match it, and both are registered when the module
 * loads.
 */
import { i18n } from '@/commons/texts/i18n'

const zh = {
  noteStrings: {
    all: '全部',
    mine: '我的笔记',
    unsaved: '有未保存的内容',
    search: '在笔记中查找',
    found: '{count} 处',
    closeSearch: '结束查找',
    none: '还没有公开的笔记',
    write: '写笔记',
    noSection: '打开一节内容后，可以在这里记笔记',
    notesOf: '这是“{name}”的笔记',
    toOpen: '看当前小节',
    noAudits: '还没有审核记录',
    placeholder: '记下要点，播放时可以插入标记',
    public: '公开',
    private: '仅自己可见',
    askPublic: '这条笔记要让其他同事也能看到吗？',
    save: '保存',
    saveFailed: '笔记没有保存，请重试',
    reason: '退回原因',
  },
}

/**
 * A key missing here fails to compile because of typeof zh. The placeholders {count} in found and
 * {name} in notesOf are plain text to the compiler, so they must be kept the same by hand in both
 * languages.
 */
const en: typeof zh = {
  noteStrings: {
    all: 'All',
    mine: 'My note',
    unsaved: 'Not saved yet',
    search: 'Find in notes',
    found: '{count} found',
    closeSearch: 'End search',
    none: 'No public notes yet',
    write: 'Write a note',
    noSection: 'Open a section to take notes here',
    notesOf: 'Notes on “{name}”',
    toOpen: 'Current section',
    noAudits: 'Nothing was reviewed yet',
    placeholder: 'Write down what matters. Add bookmarks while you watch.',
    public: 'Public',
    private: 'Only me',
    askPublic: 'Should your colleagues be able to read this note, too?',
    save: 'Save',
    saveFailed: 'Your note was not saved. Please try again.',
    reason: 'Why it was sent back',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
