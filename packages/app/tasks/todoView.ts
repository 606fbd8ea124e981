/*
 * Turns a to-do record into the few values its row shows. viewOf looks up the kind in views, lets
 * that function pick values from the nested record, and fills a missing name or time from the
 * to-do itself.
 */
import type { TodoRecord } from '../../service/human'
import { isChinese } from '../../utils'

/** What a to-do's row says: what it is about, whose it is, and its time or span. */
export interface TodoView {
  name?: string
  memberName?: string
  time?: number
  endTime?: number
}

/**
 * Stands for an examinee of an anonymous exam and equally for one whose name is missing or empty.
 */
const hidden = '**'

/** Kinds that tell more than their name and when they came. */
const views: Record<number, ((todo: TodoRecord) => TodoView | undefined) | undefined> = {
  0: ({ studyTask, title, member, submitMemberName, commitTime }) => ({
    name: studyTask ? studyTask.name : title,
    memberName: member?.fullName ?? submitMemberName,
    time: commitTime,
  }),
  // Without an examRecord the result is undefined, and viewOf shows the plain to-do. The last
  // submission wins: times 2 and 3 give 3.
  1: ({ examRecord }) =>
    examRecord && {
      name: examRecord.exam?.name,
      memberName: examRecord.exam?.anonymityMark ? hidden : examRecord.member?.fullName || hidden,
      time: examRecord.lastSubmitTime ?? examRecord.submitTime,
    },
  2: ({ approvalName: name, startTime: time }) => ({ name, time }),
  3: ({ classInfo, endTime }) => ({ name: classInfo?.className, endTime }),
  4: ({ businessName: name, endTime }) => ({ name, endTime }),
  5: ({ className: name, endTime }) => ({ name, endTime }),
  // The check on the name keeps "undefined" out of the phrase and lets viewOf fall back.
  6: ({ competitionInfo, competitionProcess }) => ({
    name: competitionInfo?.name && (isChinese() ? `${competitionInfo.name}的作品` : `Work for ${competitionInfo.name}`),
    time: competitionProcess?.worksJuryBegin,
  }),
  13: ({ endTime }) => ({ endTime }),
}

export function viewOf(todo: TodoRecord): TodoView {
  const { name, time, ...more } = views[todo.businessType]?.(todo) ?? {}
  // Because of ??, an empty name or a time of 0 is kept; only null and undefined fall back.
  return { name: name ?? todo.name, time: time ?? todo.createTime, ...more }
}
