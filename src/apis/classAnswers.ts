/*
 * Wraps get, post and put of the shared http client so that each successful answer passes through
 * one settling step before a caller sees it. That step is driven by a single list of field names,
 * shared by the modules that import classHttp. There is no delete here; those modules call http
 * directly for it.
 */
import { http } from '@/commons/network/http'
import { settledBody } from '@/commons/network/json'

/** Fields of the training-class services that are reckoned with or compared. */
const numbers = new Set([
  'status', 'classType', 'trainType', 'signType', 'assessmentType', 'chapterSortStudy', 'showRanking', 'rankingRule', 'listType', 'listDataIndex', 'startTime', 'endTime', 'createTime', 'beginTime',
  'isRegister', 'registerStartTime', 'registerEndTime', 'limitNum', 'studentTotalNum', 'activityCourseHour', 'activityCredit', 'payMode', 'success', 'recordCount',
  'businessType', 'required', 'isImport', 'finishStatus', 'activityScore', 'studentAssessment', 'isGet', 'progressFlag', 'requireNum', 'percent', 'level', 'signStatus', 'signTime',
  'num', 'memberCount', 'joinNumber', 'ismove', 'attachmentType', 'checkIn', 'checkInTime', 'type', 'maxChoice', 'count',
  'studentNum', 'signTotalNum', 'signNum', 'lateNum', 'leaveNum', 'signNotNum', 'auditNum', 'unAuditNum', 'reportNum', 'reportNumFinish', 'sex', 'sourceType',
  'viewNumber', 'reportCount', 'isReport', 'totalClassSignNum', 'totalNeedSignNum', 'totalSubmitReportNum', 'totalNeedSubmitReportNum', 'totalActivityNum', 'processActivityNum', 'finishActivityNum', 'startActivityNum',
  'studentFinishStartActivityNum', 'assessmentStudentNum', 'excellentStudentNum', 'studentGraduationNum', 'actualMoney', 'satisfaction', 'closeItemTime', 'waitAuditStudentNum', 'processAttendanceNum',
  'signUpTime', 'time', 'winnerNum', 'state', 'classNum', 'graduationNum', 'newliveType', 'side', 'isLeader',
  'prizeNum', 'isReceived', 'isLotteryAgain', 'lotteryTime',
])

/**
 * Built once, when the module loads. The set holds bare names without a service or path, so a name
 * added for one answer counts for the others too.
 */
const settled = settledBody(numbers)

/** The services of the training classes: whatever form their ids and numbers come in, screens get one. */
export const classHttp = {
  // Settling hangs on `then` alone, so a failed request rejects untouched.
  get: <T>(address: string, params: object = {}) => http.get<T>(address, { params }).then(settled),
  // `emulateJSON` is handed on to http and stays off unless a caller asks for it.
  post: <T>(address: string, body: object, emulateJSON = false) => http.post<T>(address, body, { emulateJSON }).then(settled),
  put: <T>(address: string, body: object) => http.put<T>(address, body).then(settled),
}
