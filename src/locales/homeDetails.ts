/*
 * Registers the publishing label and the texts of the feedback form in both languages on import.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  homeStrings: {
    homeReleaseTime: '发布时间',
    feedback: {
      title: '意见反馈',
      send: '提交',
      sending: '提交中',
      placeholder: '请写下您遇到的问题或建议',
      picture: '添加图片',
      thanks: '提交成功，感谢您的反馈',
      failed: '提交失败，内容已保留，请重试',
      leave: '反馈还没有提交，离开后内容会丢失',
      discard: '离开',
    },
  },
})
// The two warnings say different things: after failed the text must still be in the form, while
// leave announces that it will be lost, so it has to be shown before the page closes.
i18n.mergeMessages('en', {
  homeStrings: {
    homeReleaseTime: 'Published',
    feedback: {
      title: 'Feedback',
      send: 'Send',
      sending: 'Sending',
      placeholder: 'Tell us what went wrong or what you would like',
      picture: 'Add picture',
      thanks: 'Thank you for your feedback',
      failed: 'Not sent. Your text is still here, please try again.',
      leave: 'Your feedback has not been sent. It will be lost if you leave.',
      discard: 'Leave',
    },
  },
})
