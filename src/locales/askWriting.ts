/*
 * Adds the texts for writing questions, articles, answers and shares, in Chinese and English, as
 * soon as the module is imported. They go to three branches: most to `askStrings`, one message
 * each to `profileStrings.myAsk` and `componentsStrings`, which other modules may fill too. The
 * numbers in names like `askWriteAritclTips12` follow no order of use, and `askWriteAritclTip20`
 * has no 's' before its number, so copy a key exactly rather than derive it from its neighbours.
 */
import { i18n } from '@/commons/texts/i18n'

/** Writing in the Q&A. */
i18n.mergeMessages('zh', { askStrings: {
  askPutQuestionsTo: '提问题', askWriteAritcl: '写文章', askWriteAritclTip20: '写回答', askWriteShare: '分享到问答', askEditShare: '编辑分享',
  askWriteAritclTips12: '编辑问题', askWriteAritclTips14: '编辑文章', askWriteAritclTips13: '编辑回答',
  askWriteAritclTips3: '添加话题，让更多人看到', askWriteAritclTips4: '标题', askWriteAritclTips5: '写下你的经验和做法', askWriteAritclTips7: '标题（选填）',
  askWriteAritclTips8: '一句话说清你的问题', askWriteAritclTips9: '写下你的回答', askWriteAritclTips10: '说说推荐的理由', askWriteAritclTips11: '分享的内容', askWriteAritclTips15: '补充说明（选填）：你遇到了什么，试过什么',
  askWriteAritclTips16: '最多选择 5 个话题', askChangeCover: '更换封面', askAddCover: '添加封面', askRemoveCover: '移除封面', askAddPicture: '图片', askAddMedia: '图片 / 视频', askRemoveVideo: '移除视频', askVideo: '视频',
  askTopicsTitle: '话题', askMoreTopics: '更多话题', askChooseTopics: '选择话题', askChosenTopics: '已选 {count}/5', askFindTopic: '搜索话题', askNoTopicFound: '没有找到这个话题', askNewTopic: '新建话题', askDone: '完成',
  askTagsInputPlace: '话题名称，最多 10 个字', askSubmit: '提交', askOther: '其他', askTagFailed: '新建失败，请重试',
  askTitleMissing: '请先写下标题', askContentMissing: '请先写下内容', askPublished: '发布成功', askChanged: '已保存', askPublishFailed: '发布失败，内容已保留，请重试', askDraftKept: '草稿已自动保存',
  askLeaveText: '修改还没有发布，确定离开吗？', askLeave: '离开', askNothingShared: '没有要分享的内容',
  askReplyTitle: '写回复',
}, profileStrings: { myAsk: { ShareSuccess: '提交成功，审核通过后显示' } }, componentsStrings: { componentsShareSuccess: '分享成功' } })
// The keys must match the Chinese ones above; nothing compares them at compile time. The limit of
// 5 topics is written out in `askWriteAritclTips16` and `askChosenTopics`, in both languages, so a
// new limit means four changes here besides the code that enforces it. With `count` 3 the second
// one reads '已选 3/5' and '3 of 5 chosen'. The 10 characters for a topic's name stand in
// `askTagsInputPlace` in the same way: these texts only tell of a limit, they don't set it.
i18n.mergeMessages('en', { askStrings: {
  askPutQuestionsTo: 'Ask a question', askWriteAritcl: 'Write an article', askWriteAritclTip20: 'Write an answer', askWriteShare: 'Share in the Q&A', askEditShare: 'Edit your share',
  askWriteAritclTips12: 'Edit your question', askWriteAritclTips14: 'Edit your article', askWriteAritclTips13: 'Edit your answer',
  askWriteAritclTips3: 'Add topics so that more people see it', askWriteAritclTips4: 'Title', askWriteAritclTips5: 'What did you try, and what worked?', askWriteAritclTips7: 'Title (optional)',
  askWriteAritclTips8: 'Your question in one sentence', askWriteAritclTips9: 'Your answer', askWriteAritclTips10: 'Why do you recommend it?', askWriteAritclTips11: 'What you share', askWriteAritclTips15: 'More about it (optional): what happened, what have you tried?',
  askWriteAritclTips16: 'Choose up to 5 topics', askChangeCover: 'Change cover', askAddCover: 'Add a cover', askRemoveCover: 'Remove the cover', askAddPicture: 'Picture', askAddMedia: 'Picture or video', askRemoveVideo: 'Remove the video', askVideo: 'Video',
  askTopicsTitle: 'Topics', askMoreTopics: 'More topics', askChooseTopics: 'Choose topics', askChosenTopics: '{count} of 5 chosen', askFindTopic: 'Search topics', askNoTopicFound: 'There is no such topic', askNewTopic: 'New topic', askDone: 'Done',
  askTagsInputPlace: 'Name, up to 10 characters', askSubmit: 'Submit', askOther: 'Other', askTagFailed: 'Not added. Please try again',
  askTitleMissing: 'Please write a title first', askContentMissing: 'Please write something first', askPublished: 'Published', askChanged: 'Saved', askPublishFailed: 'Not published. Your text is still here, please try again', askDraftKept: 'Saved as a draft',
  askLeaveText: 'Your changes aren’t published. Leave anyway?', askLeave: 'Leave', askNothingShared: 'There is nothing to share',
  askReplyTitle: 'Write a reply',
}, profileStrings: { myAsk: { ShareSuccess: 'Sent. It shows once it has been reviewed' } }, componentsStrings: { componentsShareSuccess: 'Shared' } })
