/*
 * Checks viewOf with a table of records, each row giving a kind, the fields added to a bare to-do
 * and the view expected from them. The rows cover name, member and time taken from nested records,
 * the masking of examinees, and the fallback to the to-do's own name and creation time.
 */
import { expect, test } from 'vitest'
import type { TodoRecord } from '../../service/human'
import { viewOf } from './todoView'

const member = { fullName: '李娜' }
const exam = { name: '店长考试' }

test.each<[string, number, Partial<TodoRecord>, object]>([
  [
    'the latest submission of a paper',
    1,
    { examRecord: { submitTime: 2, lastSubmitTime: 3, exam, member } },
    { name: '店长考试', memberName: '李娜', time: 3 },
  ],
  [
    'a paper without its examinee',
    1,
    { examRecord: { submitTime: 2, exam } },
    { name: '店长考试', memberName: '**', time: 2 },
  ],
  [
    'a paper of an anonymous exam',
    1,
    { examRecord: { submitTime: 2, exam: { ...exam, anonymityMark: 1 }, member } },
    { name: '店长考试', memberName: '**', time: 2 },
  ],
  [
    'homework',
    0,
    { studyTask: { name: '陈列' }, member, commitTime: 5 },
    { name: '陈列', memberName: '李娜', time: 5 },
  ],
  [
    'a class with its span',
    3,
    { classInfo: { className: '训练营' }, endTime: 9 },
    { name: '训练营', time: 1, endTime: 9 },
  ],
  [
    'works to be judged',
    6,
    { competitionInfo: { name: '技能赛' }, competitionProcess: { worksJuryBegin: 7 } },
    { name: '技能赛的作品', time: 7 },
  ],
  ['one that tells no more', 6, {}, { name: '待办', time: 1 }],
])('%s', (_what, businessType, more, view) => {
  // The defaults come before the spread, so a row can override them. A time of 1 in an expected
  // view therefore means that createTime was used.
  expect(viewOf({ businessType, name: '待办', createTime: 1, ...more })).toEqual(view)
})
