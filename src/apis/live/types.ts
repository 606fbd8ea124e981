/** 1 not started, 2 running, 3 ended, 4 in lists: ended, with recordings; 5 a visitor's room that is open and waits for its lecturer. The newer kind also has 0: not started. */
export type LiveStatus = 0 | 1 | 2 | 3 | 4 | 5

/** Which service carries the room. */
export type RoomKind = 'own' | 'vendor' | 'newer'

export interface LiveLecturer {
  lecturerId?: string
  lecturerName: string
  lecturerType?: string
}

export interface LiveDetail {
  id: string
  subject: string
  status: LiveStatus
  startTime: number
  endTime?: number
  /** Under which the own room is joined. */
  webCastId?: string
  /** 1: the platform's own room. Where it is missing, such a room is known by its `webCastId`. */
  roomType?: number
  coverPath?: string
  genseeDesc?: string
  /** Minutes. */
  estimateDuration?: number
  businessTopics?: { topicId: string }[]
  /** 1: recorded, to be seen again. */
  isRecord?: 0 | 1
  /** Address of a live class that lies outside. */
  url?: string
  /** Rating out of 100. */
  avgScore?: number
  csOldGensee?: boolean
  lecturers?: LiveLecturer[]
  courseHour?: number | string
  credit?: number | string
  /** The asking member's id in the live system. */
  genseeUid?: string
  viewPerson?: 0 | 1
  viewPersonExternal?: 0 | 1
  isDisplaySystem?: 0 | 1
  audienceItems?: { joinId: string; joinType: string; joinName: string }[]
  organizationId?: string
  releaseUserId?: string
  releaseOrgId?: string
}

/** A live class of the newer kind. */
export interface NewLiveDetail extends Pick<
  LiveDetail,
  'id' | 'subject' | 'status' | 'startTime' | 'endTime' | 'avgScore' | 'businessTopics'
> {
  lecturers?: LiveLecturer[]
  /** Rich text. */
  desc?: string
  cover?: string
  coverUrl?: string
  releaseOrg?: { name: string }
  /** 3 follows the replay rule. */
  supplyType?: number
  /** 1 none, 2 until `ruleTime`, 3 for good. */
  newLiveReplayRule?: { rule: 1 | 2 | 3; ruleTime?: number }
  isRecord?: 0 | 1
  /** Id of the vendor's room. */
  roomId?: string
}

/** One recording of a live class. */
export interface LiveReplay {
  id?: string
  subject?: string
  url?: string
  /** Seconds. */ duration?: number
  createTime?: number
}

/** What the own room hands to whoever may come in. */
export interface LiveJoinAnswer {
  userId: string
  /** The live class on the live server: room of the socket, key of the member list. */
  liveId: string
  chatroomId: string
  rongcloudToken: string
  hlsPlayUrl: string
  /** Room of the whiteboard. */
  uuid?: string
  whiteToken?: string
  /** 1: this user is muted. */
  userBanned?: 0 | 1
  /** 1: everybody is. */
  bannedTalk?: 0 | 1
  /** 3 and 4 running, 5 over. */
  status?: number
  /** 0: the presenter's camera is off. */
  isOpenCamera?: number
}

/** A question in an own room, or an answer to one, as the live server tells it. */
export interface LiveQuestion {
  questionId: string
  isQuestion: 0 | 1
  /** 1: withdrawn. */
  isCanceled: 0 | 1
  /** Seconds. */
  time: number
  ownerName: string
  qContent: string
  /** Who answers. */
  resName?: string
  rContent?: string
}

export interface RoomMember {
  userId: string
  nickname: string
}

/** What belongs to a live class: 0 exam, 1 questionnaire, 2 evaluation, 3 course. */
export interface LinkedBusiness extends Partial<Omit<ExamStanding, 'id'>> {
  genseeBusiness: { businessType: 0 | 1 | 2 | 3; businessId: string; name?: string }
  /** Above 0: done. */
  finishStatus?: number
}

export interface ExamStanding {
  id: string
  topScore?: number
  examTimes?: number
  isReset?: boolean
  passStatus?: number
  allowExamTimes?: number
  isOverByPassExam?: boolean | number
  showAnswerRule?: number
}

export interface LiveReview {
  id: string
  name: string
  content?: string
  score?: number
  createTime?: number
}

/** The form of a live class, as it is created and saved. */
export interface LiveForm {
  id?: string
  subject: string
  coverPath: string
  estimateDuration: number | string
  genseeDesc: string
  startTime: string
  viewPerson: 0 | 1
  viewPersonExternal: 0 | 1
  isDisplaySystem: 0 | 1
  organizationId?: string
  /** JSON texts. */
  audienceItems?: string
  lecturers?: string
  releaseUserId?: string
  releaseOrgId?: string
}
