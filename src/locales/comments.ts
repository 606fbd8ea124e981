/*
 * Adds the texts for comments and their replies to the shared i18n object in both languages when
 * the module is loaded. They go to two branches: componentsStrings for the labels and messages,
 * and errorCodeStrings for a text found by its error number. The community texts add to
 * errorCodeStrings as well, so a number must not be used twice with different meanings.
 */
import { i18n } from '@/commons/texts/i18n'

/** Comments and replies, wherever they stand. */
i18n.mergeMessages('zh', {
  componentsStrings: {
    componentsDiscussLimit1: '请输入内容', componentsDiscussLimit2: '最多输入 3000 个字', componentsDiscussLimit3: '内容里不能有表情符号',
    componentsDiscussTips1: '删除', componentsDiscussTips2: '删除后不能恢复，确定删除吗？', componentsResult: '删除',
    comments: {
      none: '还没有评论，来说说您的看法', noReplies: '还没有回复', reply: '回复', replies: '回复 {count}', answerTo: '回复 {name}', praise: '赞', praised: '已赞', more: '更多', report: '举报', delete: '删除',
      title: '评论详情', loadMore: '查看更多', notSent: '发送失败，内容已保留，请重试', notDeleted: '删除失败，请重试', deleted: '已删除', reported: '举报已提交，我们会尽快处理', notReported: '举报提交失败，请重试', gone: '评论不存在或已删除', someone: '同事', back: '返回',
    },
  },
  errorCodeStrings: { 20302: '内容含有敏感词，请修改后再发送' },
})
// `replies` puts the word before the number, so 12 gives 'Replies 12' and no plural form is
// needed. The code 20302 is written as a number, but JavaScript turns it into a string key, so a
// lookup by 20302 or by '20302' finds the same text. The 3000 characters apply to these texts
// only; the community's own comments name 500.
i18n.mergeMessages('en', {
  componentsStrings: {
    componentsDiscussLimit1: 'Write something first', componentsDiscussLimit2: 'At most 3000 characters', componentsDiscussLimit3: 'Emojis can’t be sent here',
    componentsDiscussTips1: 'Delete', componentsDiscussTips2: 'This can’t be undone. Delete it?', componentsResult: 'Delete',
    comments: {
      none: 'No comments yet. What do you think?', noReplies: 'No replies yet', reply: 'Reply', replies: 'Replies {count}', answerTo: 'Reply to {name}', praise: 'Like', praised: 'Liked', more: 'More', report: 'Report', delete: 'Delete',
      title: 'Comment', loadMore: 'Show more', notSent: 'Not sent. Your text is still here, please try again.', notDeleted: 'Not deleted. Please try again.', deleted: 'Deleted', reported: 'Thank you. We will look into it.', notReported: 'Your report was not sent. Please try again.', gone: 'This comment is no longer there', someone: 'A colleague', back: 'Back',
    },
  },
  errorCodeStrings: { 20302: 'This text holds a blocked word. Please change it and send again' },
})
