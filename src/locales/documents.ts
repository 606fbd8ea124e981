/*
 * Registers the Chinese and English texts of the document reader on import: hints for gestures,
 * page turning, playing clips and failures to open or download.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  documentStrings: {
    turnHint: '左右滑动翻页',
    zoomHint: '双指缩放',
    gotIt: '知道了',
    contents: '目录',
    goTo: '要看的页码',
    broken: '文档已损坏，无法打开',
    notWeb: '该地址无法打开',
    openFailed: '电子书无法打开',
    downloadFailed: '下载失败，请稍后再试',
    clip: '播放',
    rest: '暂停',
    clipFailed: '加载失败，点按重试',
    pages: '第 {page} 页，共 {count} 页',
    previous: '上一页',
    next: '下一页',
  },
})

// In pages the values are matched by name and not by position, so page 3 and count 12 give "Page 3
// of 12", and 第 3 页，共 12 页 in Chinese.
i18n.mergeMessages('en', {
  documentStrings: {
    turnHint: 'Swipe to turn the page',
    zoomHint: 'Pinch to zoom',
    gotIt: 'Got it',
    contents: 'Contents',
    goTo: 'Page to read',
    broken: 'This document is damaged and can’t be opened',
    notWeb: 'This address can’t be opened',
    openFailed: 'The book can’t be opened',
    downloadFailed: 'Download failed. Please try again later.',
    clip: 'Play',
    rest: 'Pause',
    clipFailed: 'Failed. Tap to try again.',
    pages: 'Page {page} of {count}',
    previous: 'Previous page',
    next: 'Next page',
  },
})
