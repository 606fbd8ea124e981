/*
 * Adds the texts for writing an article or a video post, in both languages, when the module is
 * loaded. They have a top-level key of their own, so names such as `article`, `title` and `free`
 * can differ from those under `community`. The messages follow the stages of a post: choosing an
 * account and column, uploading the video, picking a cover, then publishing. Success has two
 * texts, `published` for a post that is out and `waits` for one that shows after its review.
 */
import { i18n } from '@/commons/texts/i18n'

/** Writing for the sharer community. */
i18n.mergeMessages('zh', { communityWriting: {
  article: '发文章', video: '发视频', publish: '发布', publishing: '发布中', title: '标题', introduction: '简介（选填）', body: '请输入文章内容', clear: '清空', over: '超过 {count} 字，请精简',
  account: '分享号', chooseAccount: '选择分享号', noAccount: '您还没有分享号，请联系管理员开通', column: '专栏', chooseColumn: '选择专栏（选填）', noColumn: '这个分享号还没有专栏', withoutColumn: '不放入专栏', free: '是否设为免费内容', freeColumn: '免费', paidColumn: '付费',
  cover: '封面', changeCover: '更换封面', addCover: '添加封面', addVideo: '拍摄或选择视频', changeVideo: '重新选择视频', uploading: '视频上传中 {percent}%', uploadFailed: '视频上传失败，请重新选择', processing: '封面正在生成，您可以先写标题', frames: '从视频中选封面', phoneCover: '用手机选封面', needsApp: '请在 APP 中拍摄和上传视频',
  leave: '已编辑内容，取消将不会保存，是否确定取消？', leaveYes: '确定', noTitle: '请先写下标题', noBody: '请先写下内容', noVideo: '请先上传视频', tooLong: '标题或简介太长，请精简', waitVideo: '视频还在上传，请稍候', failed: '发布失败，内容已保留，请重试', published: '发布成功', waits: '提交成功，审核通过后显示', noReview: '今天的视频名额已用完，请明天再来',
  album: '相册', preparing: '封面正在准备中...', preview: '预览', done: '完成', noFrames: '没有可用的视频，请先上传视频', framesFailed: '无法从这个视频中截取画面，请换一张图片作封面', frame: '画面 {count}', picture: '插入图片', clip: '插入视频', tooBig: '上传的文件不能大于3M!',
} })
// `{count}` has two meanings: in `over` it is the limit and not the length typed, so 100 gives
// 'More than 100 characters', while in `frame` it is the number of one frame. `{percent}` needs a
// whole percentage, as the sign is in the text: 45 gives 'Uploading: 45%', but 0.45 would give
// '0.45%'. `noVideo` means that none was chosen and `waitVideo` that one is still on its way.
// `noFrames` asks for a video, whereas `framesFailed` sends the writer to a picture instead.
i18n.mergeMessages('en', { communityWriting: {
  article: 'New article', video: 'New video', publish: 'Publish', publishing: 'Publishing', title: 'Title', introduction: 'Introduction (optional)', body: 'Write your article', clear: 'Clear', over: 'More than {count} characters. Please shorten it.',
  account: 'Account', chooseAccount: 'Choose an account', noAccount: 'You have no account to publish with yet. Please ask your administrator.', column: 'Column', chooseColumn: 'Choose a column (optional)', noColumn: 'This account has no columns yet', withoutColumn: 'No column', free: 'Free for everybody', freeColumn: 'Free', paidColumn: 'Paid',
  cover: 'Cover', changeCover: 'Change cover', addCover: 'Add a cover', addVideo: 'Film or choose a video', changeVideo: 'Choose another video', uploading: 'Uploading: {percent}%', uploadFailed: 'The video was not uploaded. Please choose it again.', processing: 'The cover is being made. You can write the title meanwhile.', frames: 'Choose a cover from the video', phoneCover: 'Choose a cover with the phone', needsApp: 'Please film and upload videos in the app',
  leave: 'What you have written will not be saved. Leave anyway?', leaveYes: 'Leave', noTitle: 'Please write a title first', noBody: 'Please write something first', noVideo: 'Please upload a video first', tooLong: 'Please shorten the title or the introduction', waitVideo: 'The video is still being uploaded', failed: 'Not published. Your text is still here, please try again', published: 'Published', waits: 'Sent. It shows once it has been reviewed', noReview: 'No more videos can be reviewed today. Please come back tomorrow.',
  album: 'Frames', preparing: 'Covers are being prepared...', preview: 'Preview', done: 'Done', noFrames: 'There is no video yet. Please upload one first.', framesFailed: 'No frame can be taken from this video. Please choose a picture as its cover.', frame: 'Frame {count}', picture: 'Insert a picture', clip: 'Insert a video', tooBig: 'Files may not be larger than 3 MB',
} })
