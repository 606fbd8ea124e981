/*
 * Implements the message actions declared in the neighbouring index, which imports this module on
 * demand. Each one passes its request to an API function and returns the answer without a commit,
 * so storing rows is left to the caller.
 */
import * as homework from '@/apis/homework'
import * as service from '@/apis/message'
import { fetchApprovals, ifExistTask } from '@/apis/profile'
import type { Implemented } from '@/store/later'
import type { MessageActions, MessageState } from '.'

export const messageActions: Implemented<MessageActions, MessageState> = {
  messageNoticeMessageNumber: () => service.getNoticeCount(),
  messageAtMyMessageNumber: () => service.getMentionCount(),
  getMessageDetails: (_, { id }) => service.getMessage(id),
  getMessageSatisfiedResearchs: (_, request) => service.getSatisfiedResearchs(request),
  getMessageMarkPapers: (_, request) => service.getMarkPapers(request),
  getMessageAuditWorks: (_, request) => service.getAuditWorks(request),
  getMessageReport: (_, request) => service.getReports(request),
  // The type comes after the spread, so a type in the request can't replace it.
  getMessageApproval: (_, request) => fetchApprovals({ ...request, type: 'unApproved' }),
  ifExistTask: (_, payload) => ifExistTask(payload),
  messageStudyTask: (_, taskId) => homework.getStudyTask(taskId),
  messageStudyTaskStudent: (_, workId) => homework.getStudentWork(workId),
  messageStudyTaskStudentOther: (_, work) => homework.findStudentWork(work),
}
