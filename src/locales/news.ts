/*
 * Registers the texts of a news list and its detail page in both languages.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  newsStrings: {
    title: '资讯',
    list: '新闻资讯',
    none: '还没有新闻',
    all: '全部',
    newNotSummary: '暂无摘要',
    detail: '新闻详情',
  },
})

// The keys title, list and detail share one English word but differ in Chinese, so they can't be
// merged.
i18n.mergeMessages('en', {
  newsStrings: {
    title: 'News',
    list: 'News',
    none: 'No news yet',
    all: 'All',
    newNotSummary: 'No Content',
    detail: 'News',
  },
})
