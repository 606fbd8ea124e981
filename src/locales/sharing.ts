/*
 * Adds the sharing texts in both languages when imported: the names of the places to share to, the
 * other actions beside them and the messages about the outcome.
 */
import { i18n } from '@/commons/texts/i18n'

// Keys are plain identifiers, spelling included: knowladge has to be written the same way here, in
// the English block and wherever it is looked up.
i18n.mergeMessages('zh', {
  sharingStrings: {
    title: '分享',
    pengyouquan: '朋友圈',
    weixin: '微信好友',
    qzone: 'QQ空间',
    xinlang: '微博',
    knowladge: '问答',
    copy: '复制链接',
    copied: '链接已复制',
    failed: '分享失败，请重试',
    needsApp: '请大家用手机访问',
    closed: '公司没有开放分享',
    toTeam: '推给团队',
    report: '举报',
  },
})
i18n.mergeMessages('en', {
  sharingStrings: {
    title: 'Share',
    pengyouquan: 'Moments',
    weixin: 'WeChat',
    qzone: 'QQ zone',
    xinlang: 'Weibo',
    knowladge: 'Q&A',
    copy: 'Copy link',
    copied: 'Link copied',
    failed: 'Sharing failed. Please try again.',
    needsApp: 'Please open this in the app to share it',
    closed: 'Your company has turned sharing off',
    toTeam: 'To my team',
    report: 'Report',
  },
})
