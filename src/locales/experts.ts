import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', { askStrings: { kFollow: '关注', follow: '关注', askDiscuss: '讨论', askContentText: '内容', followed: '已关注', allTopics: '全部话题', noExperts: '还没有专家' } })
i18n.mergeMessages('en', { askStrings: { kFollow: 'Followers', follow: 'Follow', askDiscuss: 'Discussions', askContentText: 'Contents', followed: 'Following', allTopics: 'All topics', noExperts: 'No experts yet' } })
