/*
 * Adds the texts for job, duty and group learning and for reviewing what a member submitted. The
 * bare import of ./jobs loads that module for its effects, and it is evaluated before the merges
 * below.
 */
import { i18n } from '@/commons/texts/i18n'
import './jobs'

// states goes by position: 1 is waiting, 2 accepted, 3 returned. Removing an entry would shift the
// ones after it.
i18n.mergeMessages('zh', {
  studyPlanStrings: {
    position: '岗位学习',
    duty: '履职学习',
    group: '小组学习',
    until: '{time} 截止',
    courses: '学习内容',
    none: '这里还没有学习内容',
    audit: '岗位学习审核',
    member: '提交人',
    submitted: '提交时间',
    pass: '通过',
    return: '退回',
    reason: '退回原因',
    reasonHint: '请写明需要补充的内容',
    missing: '请填写退回原因',
    states: ['', '待审核', '已通过', '已退回'],
    sent: '审核结果已提交',
  },
})
i18n.mergeMessages('en', {
  studyPlanStrings: {
    position: 'Job learning',
    duty: 'Duty learning',
    group: 'Group learning',
    until: 'Until {time}',
    courses: 'Courses',
    none: 'Nothing to study here yet',
    audit: 'Review',
    member: 'By',
    submitted: 'Sent',
    pass: 'Accept',
    return: 'Return',
    reason: 'Why it is returned',
    reasonHint: 'Say what is still missing',
    missing: 'Please say why',
    states: ['', 'Waiting', 'Accepted', 'Returned'],
    sent: 'Your decision is sent',
  },
})
