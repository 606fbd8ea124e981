const aigc = 'api/v1/aigc/'

/** Addresses of the AI service's assistant, and of what the coach shares with it. */
export const assistantAPI = {
  voiceSession: `${aigc}voice/session`,
  pdfContent: `${aigc}source/pdf-content`,

  /** Answers with a stream. */
  ask: `${aigc}chat/ask`,
  extension: `${aigc}chat/extension`,
  studyTasks: `${aigc}chat/study-tasks`,
  todoTasks: `${aigc}chat/todo-tasks`,
  publicSearch: `${aigc}chat/public-search`,
  searchResources: `${aigc}chat/search-resources`,
  recommend: `${aigc}chat/recommend`,
  pinned: `${aigc}chat/pinned-resources`,
  resources: `${aigc}chat/resources`,
  rating: `${aigc}chat/rating`,
  favorite: `${aigc}chat/favorite`,
  sourceConfig: `${aigc}config/source`,
  sourceFile: `${aigc}source/file`,

  /** Followed by the id of one to delete it. */
  sessions: `${aigc}session/page/`,
  sessionsOfKnowledge: `${aigc}session/of-knowledge`,
  sessionDetail: `${aigc}session/detail`,

  menu: `${aigc}assistant/menu`,
  scenes: `${aigc}assistant/scenes`,
  experts: `${aigc}assistant/experts`,
  creations: `${aigc}assistant/creations`,
  tags: `${aigc}assistant/tags`,
  score: `${aigc}assistant/score`,
  questions: `${aigc}question/assistant`,
  teachingQuestions: `${aigc}question/teaching`,
  /** Followed by the id of a scene or menu entry. */
  sceneQuestions: `${aigc}question/scene/`,

  teachingResources: `${aigc}knowledge/resources`,
  tutors: `${aigc}knowledge/tutors`,
  examAnswers: `${aigc}knowledge/exam-answers`,
  knowledgeOf: `${aigc}knowledge/of-business`,
  files: `${aigc}knowledge/files`,
  reanalyse: `${aigc}knowledge/files/analyse`,
  /** Look-ups by ids of what no other service looks up. */
  details: {
    knowledge: `${aigc}details/knowledge`,
    questions: `${aigc}details/questions`,
    packages: `${aigc}details/packages`,
    articles: `${aigc}details/articles`,
  },
}

/** What a voice session is for. */
export const voiceServices = { voiceInput: 100, dialoguePractice: 101, sparring: 110, voiceCall: 120, speech: 121 }

/** Kinds of chats; also the business type of a turn unless it names another one. */
export const ChatType = {
  COURSE_TEACHING: 2,
  TRAIN_TEACHING: 3,
  EXAM_TEACHING: 4,
  EXPERT: 6,
  ASSISTANT: 11,
  CREATION: 12,
  SEARCH: 13,
  TASK_ASSISTANT: 14,
  EXAM_MISTAKES: 41,
  TASK_COACH: 227,
  COACH_MISTAKES: 228,
} as const

/** The chat that an entry of the assistant's menu opens, by the entry's code. */
export const AssistantType: Record<string, number | undefined> & { AI_RECOMMEND: number } = {
  AI_RECOMMEND: ChatType.ASSISTANT,
  TEACHING: ChatType.COURSE_TEACHING,
  EXAM: ChatType.EXAM_TEACHING,
  DOMAIN_EXPERT: ChatType.EXPERT,
  CREATION: ChatType.CREATION,
  SEARCH: ChatType.SEARCH,
  TASK_ASSISTANT: ChatType.TASK_ASSISTANT,
}

/** May the public domain be searched? Sent as it is. */
export const publicConfirmEnum = { YES: 1, NO: 0 } as const
export const publicQueryStatusEnum = { NO_SEARCH_CONFIRM: 1, END: 2 } as const
