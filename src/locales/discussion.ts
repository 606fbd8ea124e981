/*
 * Adds the texts for reading, writing and answering posts in a discussion, in Chinese and English,
 * as a side effect of being imported. Both languages fill the same discussionStrings group, so a
 * new key belongs in both calls.
 */
import { i18n } from '@/commons/texts/i18n'

/** The discussion of a home. */
i18n.mergeMessages('zh', { discussionStrings: {
  title: '讨论', publish: '发布讨论', send: '发布', sending: '发布中', place: '说说你的想法，或问大家一个问题', replyPlace: '写回复', answerTo: '回复 {name}', none: '还没有人发言，来开个头', noHome: '请从首页的讨论区进入', replies: '回复',
  pinned: '置顶', best: '精华', report: '举报', remove: '删除', picture: '图片', removePicture: '移除图片', empty: '请先写下内容', tooLong: '最多输入 3000 个字', barred: '本讨论区暂时不能发言',
  sent: '发布成功', waits: '提交成功，审核通过后显示', refused: '内容含有敏感词，请修改后再发布', failed: '发布失败，内容已保留，请重试', emoji: '表情', face: '表情 {number}', keyboard: '键盘', leave: '内容还没有发布，确定离开吗？',
} })
// {name} and {number} must be spelt as in Chinese: number 5 gives "Face 5" here and 表情 5 there.
// The 3000 in tooLong is fixed text, to be changed together with the limit it describes. The
// failed text promises that the writing is still there, so a page showing it must not clear the
// input first.
i18n.mergeMessages('en', { discussionStrings: {
  title: 'Discussion', publish: 'Start a discussion', send: 'Post', sending: 'Posting', place: 'Share a thought, or ask everybody a question', replyPlace: 'Write a reply', answerTo: 'Reply to {name}', none: 'Nobody has written yet. Begin!', noHome: 'Please open the discussion from a home page', replies: 'Replies',
  pinned: 'Pinned', best: 'Best', report: 'Report', remove: 'Delete', picture: 'Pictures', removePicture: 'Remove the picture', empty: 'Please write something first', tooLong: 'At most 3000 characters', barred: 'Nobody can post here for now',
  sent: 'Posted', waits: 'Sent. It shows once it has been reviewed', refused: 'This text holds a blocked word. Please change it', failed: 'Not posted. Your text is still here, please try again', emoji: 'Faces', face: 'Face {number}', keyboard: 'Keyboard', leave: 'Your text isn’t posted. Leave anyway?',
} })
