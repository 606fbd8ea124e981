import '@/store/features'
import './routes/homeTabPages'
import type { RouteRecordRaw } from 'vue-router'
import { accountRoutes } from './routes/account'
import { activityRoutes } from './routes/activities'
import { askRoutes } from './routes/ask'
import { askWritingRoutes } from './routes/askWriting'
import { assistantRoutes } from './routes/assistant'
import { dashboardRouter } from './routes/boards'
import { certificateRoutes } from './routes/certificates'
import { classRoutes } from './routes/classes'
import { classLifeRoutes } from './routes/classLife'
import { classTeacherRoutes } from './routes/classTeacher'
import { noPage } from './routes/errors'
import { expertRoutes } from './routes/experts'
import { coachRoutes } from './routes/coach'
import { knowledgeRoutes } from './routes/knowledge'
import { jobRoutes } from './routes/jobs'
import { communityRoutes } from './routes/community'
import { directorRoutes } from './routes/director'
import { discussionRoutes } from './routes/discussion'
import { gameRoutes } from './routes/game'
import { galleryRoutes } from './routes/gallery'
import { homeDetailRoutes } from './routes/homeDetails'
import { homeworkRoutes } from './routes/homework'
import { newsRouter } from './routes/news'
import { knowledgePayRoutes } from './routes/knowledgePay'
import { liveRoutes } from './routes/lives'
import { packageRoutes } from './routes/packages'
import { practiceRoutes } from './routes/practice'
import { listeningRoutes } from './routes/listening'
import { searchRoutes } from './routes/search'
import { lotteryRoutes } from './routes/lottery'
import { mallRoutes } from './routes/mall'
import { matchRoutes } from './routes/match'
import { medalRoutes } from './routes/medals'
import { profileLearningRoutes } from './routes/profileLearning'
import { profileOwnRoutes } from './routes/profileOwn'
import { messageRoutes } from './routes/messages'
import { sparringRoutes } from './routes/sparring'
import { studentCentreRoutes } from './routes/studentCentre'
import { studyListRoutes } from './routes/studyLists'
import { subjectRoutes } from './routes/subject'

/** The routes of a feature are added here, its store in `store/features.ts`. */
export const featureRoutes: RouteRecordRaw[] = [
  ...askRoutes,
  ...askWritingRoutes,
  ...expertRoutes,
  ...discussionRoutes,
  ...directorRoutes,
  ...communityRoutes,
  ...assistantRoutes,
  ...coachRoutes,
  ...dashboardRouter,
  ...newsRouter(),
  ...homeDetailRoutes,
  ...accountRoutes,
  ...mallRoutes,
  ...matchRoutes,
  ...lotteryRoutes,
  ...gameRoutes,
  ...activityRoutes,
  ...certificateRoutes,
  ...classRoutes,
  ...classLifeRoutes,
  ...classTeacherRoutes,
  ...jobRoutes,
  ...knowledgeRoutes,
  ...medalRoutes,
  ...messageRoutes,
  ...profileLearningRoutes,
  ...profileOwnRoutes,
  ...studentCentreRoutes,
  ...studyListRoutes,
  ...subjectRoutes,
  ...listeningRoutes,
  ...liveRoutes,
  ...searchRoutes,
  ...homeworkRoutes,
  ...knowledgePayRoutes,
  ...packageRoutes,
  ...practiceRoutes,
  ...sparringRoutes,
  ...galleryRoutes,
  noPage('/:page(.*)*', 'no-page'),
]
