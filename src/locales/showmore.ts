import { i18n } from '@/commons/texts/i18n'

/** What can be done with an entry that a list offers by itself. */
i18n.mergeMessages('zh', { showmore: { more: '更多操作', notInterested: '不感兴趣', report: '举报' } })
i18n.mergeMessages('en', { showmore: { more: 'More', notInterested: 'Not interested', report: 'Report' } })
