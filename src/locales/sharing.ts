import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', { sharingStrings: { title: '分享', friend: '微信好友', moments: '朋友圈', weibo: '微博', qq: 'QQ', link: '复制链接', copied: '链接已复制', failed: '分享失败，请重试' } })
i18n.mergeMessages('en', { sharingStrings: { title: 'Share', friend: 'WeChat', moments: 'Moments', weibo: 'Weibo', qq: 'QQ', link: 'Copy link', copied: 'Link copied', failed: 'Sharing failed. Please try again.' } })
