/*
 * Registers the Chinese and English wording for a learner's positions, the learning each one
 * requires and the progress made on it. Both calls run once, when the module is first imported,
 * and add to profileStrings, a group that other modules fill as well.
 */
import { i18n } from '@/commons/texts/i18n'

// The entries of states are found by position: 0 is not started, 1 in progress, 2 finished. Both
// languages must keep that order.
i18n.mergeMessages('zh', {
  profileStrings: {
    myJobs: {
      job: '我的岗位',
      jobProgress: '岗位进度',
      jobInstructions: '岗位说明书',
      none: '您还没有设置岗位，请联系管理员',
      required: '必学内容',
      done: '{done} / {total} 门已完成',
      noCourses: '这个岗位还没有必学内容',
      go: '查看进度',
      states: ['未开始', '学习中', '已完成'],
      noOnline: '没有找到课程',
      learners: '{count}人学习',
      collected: '{count}人收藏',
      raters: '{count}人评分',
    },
  },
})
// English needs two word forms, so {total:course|courses} carries both for the value total: done 3
// and total 8 read “3 of 8 courses finished”.
i18n.mergeMessages('en', {
  profileStrings: {
    myJobs: {
      job: 'My position',
      jobProgress: 'Progress',
      jobInstructions: 'Job manual',
      none: 'You have no position yet. Please ask your administrator',
      required: 'Required',
      done: '{done} of {total} {total:course|courses} finished',
      noCourses: 'Nothing is required for this position yet',
      go: 'See my progress',
      states: ['Not started', 'In progress', 'Finished'],
      noOnline: 'No courses found',
      learners: '{count} {count:learner|learners}',
      collected: 'Saved by {count}',
      raters: '{count} {count:rating|ratings}',
    },
  },
})
