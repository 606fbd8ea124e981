/*
 * Words the form in which a live class is set up or changed, the invitations sent out afterwards
 * and the page on which a visitor enters with a name and a key. All of it lands in
 * activityStrings.gensee, the same group that lives.ts fills with the texts for watching. The two
 * files share no key inside that group, and a new key should be checked against both, since one
 * text would otherwise take the place of the other.
 */
import { i18n } from '@/commons/texts/i18n'

/** Creating a live class, and inviting others to it. */
i18n.mergeMessages('zh', {
  activityStrings: {
    gensee: {
      visitor: { title: '观看直播', running: '进行中', name: '请输入姓名', key: '请输入密钥', watch: '观看', needName: '请输入姓名', needKey: '请输入密钥', noLive: '邀请链接不完整，请向邀请人重新索取', hint: '姓名会显示在聊天中，密钥见邀请信息' },
      inner: '邀请您参加直播“{subject}”\n观看地址：{url}\n登录后即可观看。', outer: '邀请您参加直播“{subject}”\n观看地址：{url}\n观看密钥：{key}\n无需登录，输入姓名和密钥即可观看。',
      inviteTitle: '邀请您参加直播', inviteDesc: '一起来学习吧',
      createGenseeName: '直播名称', namePlace: '请输入直播名称', nameRule: '只能输入中文字母数字下划线', startTime: '开始时间', choose: '请选择', estimate: '预计时长（分钟）', estimatePlace: '请输入分钟数', descPlace: '介绍一下这场直播（选填）', cover: '直播封面', changeCover: '更换封面',
      viewers: '谁可以观看', viewPerson: '组织内成员', viewPersonExternal: '外部观众', viewExternalHint: '凭密钥观看，无需账号', displaySystem: '在直播列表中显示', createNow: '创建直播', saveNow: '保存',
      createGenseeNameReqi: '请输入直播名称', createGenseeStartTimeReqi: '请选择开始时间', createGenseeEstimateInputErr: '请输入正确的预计时长', createGenseeEstimateNmuErr: '预计时长须大于0', createGenseeViewerErr: '请至少选择一类观众',
      createGenseeSame: '直播名称在系统内已存在，不允许重名', createGenseeUpdateError: '保存失败，请重试', createGenseeSubmitError: '创建失败，请重试',
      created: '直播已创建', saved: '直播已保存', inviteInner: '邀请组织内成员', inviteOuter: '邀请外部观众', copy: '复制邀请', createGenseeCopySucc: '已复制', createGenseeCopyErr: '复制失败，请长按文字复制', urlsFailed: '邀请信息获取失败，点击重试', urlsLoading: '正在获取邀请信息…', toLives: '返回直播管理', leaveForm: '填写的内容还没有保存，确定离开吗？', leaveSure: '离开',
    },
  },
})

// The invitations are complete messages, with \n between their lines. inner has places for
// {subject} and {url} only, as members sign in; outer adds {key}, which visitors need instead of
// an account. nameRule starts with a space in English because it continues a label, as in “Name
// may hold Chinese characters…”, whereas the Chinese rule stands alone. The space at the end of
// inviteTitle likewise leaves room for what follows. Length has two messages: one for input that
// isn't a proper number of minutes, one for a number that isn't above 0.
i18n.mergeMessages('en', {
  activityStrings: {
    gensee: {
      visitor: { title: 'Watch a live class', running: 'Live now', name: 'Your name', key: 'Key', watch: 'Watch', needName: 'Please enter your name', needKey: 'Please enter the key', noLive: 'This invitation is not complete. Please ask for a new one.', hint: 'Your name is shown in the chat. The key is in your invitation.' },
      inner: 'You are invited to the live class “{subject}”\nWatch at: {url}\nSign in to join.', outer: 'You are invited to the live class “{subject}”\nWatch at: {url}\nKey: {key}\nNo account needed: enter your name and the key.',
      inviteTitle: 'Join the live class ', inviteDesc: 'Come and learn with us',
      createGenseeName: 'Name', namePlace: 'Name of the class', nameRule: ' may hold Chinese characters, letters, digits and “_” only', startTime: 'Starts at', choose: 'Choose', estimate: 'Length in minutes', estimatePlace: 'Minutes', descPlace: 'What is it about? (optional)', cover: 'Cover', changeCover: 'Change cover',
      viewers: 'Who may watch', viewPerson: 'Members', viewPersonExternal: 'Visitors', viewExternalHint: 'With a key, without an account', displaySystem: 'Show in the list of live classes', createNow: 'Create', saveNow: 'Save',
      createGenseeNameReqi: 'Please enter a name', createGenseeStartTimeReqi: 'Please choose when it starts', createGenseeEstimateInputErr: 'Please enter its length in minutes', createGenseeEstimateNmuErr: 'The length must be more than 0', createGenseeViewerErr: 'Please choose who may watch',
      createGenseeSame: 'There is a live class of this name already', createGenseeUpdateError: 'Not saved. Please try again.', createGenseeSubmitError: 'Not created. Please try again.',
      created: 'Your live class is ready', saved: 'Saved', inviteInner: 'Invite members', inviteOuter: 'Invite visitors', copy: 'Copy', createGenseeCopySucc: 'Copied', createGenseeCopyErr: 'Not copied. Please press the text to copy it.', urlsFailed: 'The invitations can’t be loaded. Tap to try again.', urlsLoading: 'Getting the invitations…', toLives: 'To my live classes', leaveForm: 'What you entered isn’t saved. Leave?', leaveSure: 'Leave',
    },
  },
})
