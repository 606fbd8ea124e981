/*
 * Supplies the Chinese and English texts for typed and spoken search, all under searchStrings.
 * Nothing is exported: importing the module runs the two merges at the end, so the import has to
 * come before a text is looked up. The Chinese object sets the shape, and the English one is
 * checked against it by the compiler.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * marks is looked up by number, 1 or 2. The name inside {word} is part of the contract with the
 * caller and has to be the same in both languages.
 */
const zh = {
  searchStrings: {
    placeholder: '请输入你要搜索的内容',
    all: '全部',
    history: '搜索历史',
    clear: '清空',
    start: '输入关键词，查找课程、考试、知识等',
    nothing: '没有找到“{word}”相关的内容',
    voice: '语音搜索',
    options: '你想找的是',
    tryVoice: '点击话筒，说出你想找的内容',
    sayIt: '请说出你想找的内容',
    example: '例如：找陈列课程',
    listening: '正在聆听，点击结束',
    speak: '点击说话',
    letGo: '松开取消',
    slideOn: '继续上滑取消',
    answering: ['来啦！', '在呢！', '啥事儿？', '咋了'],
    found: ['为您找到以下信息', '这些是为您查到的内容'],
    noAnswer: '网络异常，请稍后重试',
    notHeard: '语音识别失败',
    marks: { 1: '热', 2: '优' },
    noVoice: '当前环境不支持语音输入，请手动搜索',
    whole: '查看全部',
    end: '没有更多数据了',
    fold: '收起',
    notFound: ['~没找到你想要的内容，试试', '手动搜索', '吧~'],
  },
}

/**
 * The parts of notFound are read in a row, hence the spaces at their edges: “Nothing found. Try to
 * type it instead.”
 */
const en: typeof zh = {
  searchStrings: {
    placeholder: 'What are you looking for?',
    all: 'All',
    history: 'Recent searches',
    clear: 'Clear',
    start: 'Find courses, exams, knowledge and more',
    nothing: 'Nothing found for “{word}”',
    voice: 'Voice search',
    options: 'Did you mean',
    tryVoice: 'Tap the microphone and speak',
    sayIt: 'What are you looking for?',
    example: 'For example: Find a course',
    listening: 'Listening. Tap to finish.',
    speak: 'Tap to speak',
    letGo: 'Let go to cancel',
    slideOn: 'Slide up to cancel',
    answering: ['Coming!', 'Here I am!', 'What’s up?', 'Yes?'],
    found: ['This is what I found', 'Here are your results'],
    noAnswer: 'Network error. Please try again later.',
    notHeard: 'The speech wasn’t recognised',
    marks: { 1: 'Hot', 2: 'Good' },
    noVoice: 'There is no voice input here. Please type instead.',
    whole: 'Show all',
    end: 'That’s all',
    fold: 'Show less',
    notFound: ['Nothing found. Try to ', 'type it', ' instead.'],
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
