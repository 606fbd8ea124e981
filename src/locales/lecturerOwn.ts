/*
 * Gives lecturers the wording for their own page: teaching hours, satisfaction, classes, teaching
 * record and the editing of their introduction. It adds to profileStrings, partly at the top of
 * that group and partly under myLecturer.
 */
import { i18n } from '@/commons/texts/i18n'

// There are two texts called noData: the outer one says that there is nothing, the one in
// myLecturer that a detail is still to be settled. In allStatus the draft is at index 1, so the
// entry before it must stay, or each status would shift by one.
i18n.mergeMessages('zh', { profileStrings: { noContent: '还没有简介', noData: '暂无', myLecturer: {
  pageTitle: '我的讲师主页', totalCourseTime: '累计授课时长', averSatisfaction: '平均满意度', class: '培训班授课', record: '授课记录',
  allStatus: ['', '草稿', '待发布', '报名中', '待开班', '进行中', '已结束', '已结项', '已取消'],
  className: '班级', address: '地点', time: '时间', orgName: '主办单位', implementOrgName: '实施单位', satisfaction: '满意度', noData: '待定', vote: '投票',
  noActivities: '还没有安排授课', noRecords: '还没有授课记录', notExpert: '您还不是专家',
  introduction: '简介', edit: '编辑', editTitle: '编辑简介', finish: '完成', leave: '简介还没有保存，确定离开吗？', leaveSure: '离开',
  placeholder: { desc: '介绍一下自己：擅长什么、教过什么' },
  toast: { editTipsV2: '简介不能超过 {0} 字', notNull: '简介不能为空', editSuccess: '保存成功' },
} } })
// editTipsV2 takes its limit by position, as {0}, unlike the named placeholders of most texts: 500
// gives “No more than 500 characters, please”.
i18n.mergeMessages('en', { profileStrings: { noContent: 'No introduction yet', noData: 'None yet', myLecturer: {
  pageTitle: 'My lecturer page', totalCourseTime: 'Hours taught', averSatisfaction: 'Satisfaction', class: 'Classes', record: 'Teaching record',
  allStatus: ['', 'Draft', 'Unpublished', 'Registration', 'Upcoming', 'In progress', 'Ended', 'Closed', 'Cancelled'],
  className: 'Class', address: 'Place', time: 'Time', orgName: 'Organised by', implementOrgName: 'Held by', satisfaction: 'Satisfaction', noData: 'To be announced', vote: 'Votes',
  noActivities: 'No classes to teach yet', noRecords: 'Nothing taught yet', notExpert: 'You aren’t an expert yet',
  introduction: 'Introduction', edit: 'Edit', editTitle: 'Edit introduction', finish: 'Done', leave: 'Your introduction isn’t saved. Leave all the same?', leaveSure: 'Leave',
  placeholder: { desc: 'Introduce yourself: what you know well, what you teach' },
  toast: { editTipsV2: 'No more than {0} characters, please', notNull: 'The introduction must not be empty', editSuccess: 'Saved' },
} } })
