/*
 * Covers learning packages from both sides: the learner who opens one and sees how far others are,
 * and the sender who writes, saves and publishes it. Both languages are merged under
 * packageStrings as soon as the module is imported. The texts follow the sender's work through
 * choosing contents and learners, the checks before publishing, the notice to learners, and the
 * cases where saving is refused or its outcome is unknown.
 */
import { i18n } from '@/commons/texts/i18n'

// States count from 1 (draft) to 4 (closed), so they are an object with numeric keys rather than
// an array starting at 0. The limits of 10 attachments, 100 items and 200 learners are written
// into the sentences, without placeholders: a changed limit needs a change here, in both
// languages. noticeText is a whole message with the package's {name} in it, so a package called
// “Safety” is announced as “Safety” in quotation marks.
i18n.mergeMessages('zh', {
  packageStrings: {
    detail: '学习包', by: '{name} 推送', deadline: '{time} 截止', ended: '已于 {time} 截止', noDeadline: '不限时间', done: '已完成 {done}/{all} 项', contents: '学习内容', goOn: '继续学习', begin: '开始学习',
    alsoLearning: 'TA也在学', audience: '共 {all} 名学员，{done} 人已完成', followers: '学员进度', edit: '编辑', noContents: '学习包里还没有内容', noLearners: '还没有其他学员',
    mine: '我推送的学习包', states: { 1: '草稿', 2: '进行中', 3: '已截止', 4: '已下架' }, create: '新建学习包', search: '请输入学习包名称', none: '还没有推送过学习包', members: '{count} 名学员',
    send: '推送学习包', name: '名称', needName: '请输入学习包名称', cover: '封面', addCover: '添加封面', description: '简介', optional: '选填', finishTime: '截止时间', anyTime: '不限', clear: '清除', learners: '学员',
    chosen: '已选 {count} 人', chooseContents: '课程、专题、作业', items: '已选 {count} 项', attachments: '附件', addAttachment: '添加附件', remove: '移除', save: '保存', publish: '去发布', saved: '保存成功', closed: '学习包已下架，只能查看',
    incomplete: '必填项未填写', noneRequired: '发布内容至少有一个是必修', deadlineOver: '截止时间应大于当前时间', maxAttachments: '最多允许添加 10 个附件', maxContents: '最多可配置100条内容', maxMembers: '最多可添加200个学员',
    leave: { message: '还没有保存，确定离开吗？', confirm: '离开', cancel: '继续编辑' },
    requiredOrNot: '必/选修', added: '已添加', searchCourse: '请输入课程名称', searchSubject: '请输入专题名称', searchWork: '请输入作业名称', addWork: '添加作业', nothingToAdd: '没有可添加的内容', addFirst: '点击上方按钮，添加学习内容',
    searchMember: '请输入学员名称', noCandidates: '没有可添加的学员', chosenMembers: '已添加学员', noneChosen: '还没有添加学员',
    notify: '是否通知学员', notice: '通知内容', noticeText: '您收到了新的学习包“{name}”，请及时学习。', gone: '编辑的内容已不在，请重新打开学习包', lost: '网络中断，暂时无法确认是否成功，请先在学习包列表中查看',
  },
})
// chosen and items read the same in English, “3 chosen”, yet both keys are needed because Chinese
// counts people and things with different words. In audience the value all is used twice, once as
// the number and once to pick the word: all 1 gives “1 learner”, all 12 gives “12 learners”. The
// text lost doesn't ask for another try, as the package may already have been saved or sent; the
// list of packages shows which.
i18n.mergeMessages('en', {
  packageStrings: {
    detail: 'Learning package', by: 'Sent by {name}', deadline: 'Due {time}', ended: 'Was due {time}', noDeadline: 'No deadline', done: '{done} of {all} done', contents: 'Contents', goOn: 'Continue', begin: 'Start learning',
    alsoLearning: 'Also learning', audience: '{all} {all:learner|learners}, {done} finished', followers: 'Learners’ progress', edit: 'Edit', noContents: 'Nothing in this package yet', noLearners: 'No other learners yet',
    mine: 'My learning packages', states: { 1: 'Draft', 2: 'In progress', 3: 'Past due', 4: 'Closed' }, create: 'New package', search: 'Name of the package', none: 'You haven’t sent a package yet', members: '{count} {count:learner|learners}',
    send: 'Send a learning package', name: 'Name', needName: 'Name the package', cover: 'Cover', addCover: 'Add a cover', description: 'Description', optional: 'Optional', finishTime: 'Deadline', anyTime: 'None', clear: 'Clear', learners: 'Learners',
    chosen: '{count} chosen', chooseContents: 'Courses, programmes, homework', items: '{count} chosen', attachments: 'Attachments', addAttachment: 'Add a file', remove: 'Remove', save: 'Save', publish: 'Publish', saved: 'Saved', closed: 'This package is closed: you can only read it',
    incomplete: 'Please fill in what is required', noneRequired: 'At least one item must be required', deadlineOver: 'The deadline must be later than now', maxAttachments: 'Up to 10 attachments', maxContents: 'Up to 100 items', maxMembers: 'Up to 200 learners',
    leave: { message: 'This isn’t saved yet. Leave it?', confirm: 'Leave', cancel: 'Go on editing' },
    requiredOrNot: 'Kind', added: 'Added', searchCourse: 'Name of the course', searchSubject: 'Name of the programme', searchWork: 'Name of the homework', addWork: 'Add homework', nothingToAdd: 'Nothing to add', addFirst: 'Add contents with the buttons above',
    searchMember: 'Name of the learner', noCandidates: 'No learners to add', chosenMembers: 'Chosen learners', noneChosen: 'Nobody chosen yet',
    notify: 'Notify the learners?', notice: 'Message', noticeText: 'You have a new learning package, “{name}”. Please study it in time.', gone: 'What you edited is gone. Please open the package again.', lost: 'The network broke off, so we can’t tell whether it worked. Please look at your list of packages first.',
  },
})
