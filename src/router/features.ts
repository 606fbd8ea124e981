import '@/store/features'
import type { RouteRecordRaw } from 'vue-router'
import { activityRoutes } from './routes/activities'
import { examRoutes } from './routes/exam'
import { galleryRoutes } from './routes/gallery'
import { homeDetailRoutes } from './routes/homeDetails'
import { homeworkRoutes } from './routes/homework'
import { newsRouter } from './routes/news'
import { notThereYetRoutes } from './routes/notThereYet'
import { listeningRoutes } from './routes/listening'
import { searchRoutes } from './routes/search'
import { messageRoutes } from './routes/messages'
import { studyRoutes } from './routes/study'
import { studyListRoutes } from './routes/studyLists'
import { subjectRoutes } from './routes/subject'

/** The routes of a feature are added here, its store in `store/features.ts`. */
export const featureRoutes: RouteRecordRaw[] = [
  ...notThereYetRoutes,
  ...newsRouter(),
  ...homeDetailRoutes,
  ...activityRoutes,
  ...examRoutes,
  ...messageRoutes,
  ...studyRoutes,
  ...studyListRoutes,
  ...subjectRoutes,
  ...listeningRoutes,
  ...searchRoutes,
  ...homeworkRoutes,
  ...galleryRoutes,
]
