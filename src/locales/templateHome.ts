/*
 * Adds the texts for following a home page and for its counts of followers and posts, in Chinese
 * and English.
 */
import { i18n } from '@/commons/texts/i18n'

const zh = {
  templateHome: { follow: '关注', followed: '已关注', followers: '{count} 关注', contents: '{count} 内容' },
}

/**
 * followers is meant to read “1 follower” for 1 and “2 followers” for 2.
 */
const en: typeof zh = {
  templateHome: {
    follow: 'Follow',
    followed: 'Following',
    followers: '{count} {count:follower|followers}',
    contents: '{count} {count:post|posts}',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
