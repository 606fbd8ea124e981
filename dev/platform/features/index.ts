import { activityCentre } from './activityCentre'
import { addresses } from './addresses'
import { approvals } from './approvals'
import { ask } from './ask'
import { assistant } from './assistant'
import { courses } from './courses'
import { courseStudy } from './courseStudy'
import { dialoguePractice } from './dialoguePractice'
import { director } from './director'
import { documents } from './documents'
import { downloads } from './downloads'
import { exam } from './exam'
import { experts } from './experts'
import { favourites } from './favourites'
import { files } from './files'
import { competitions } from './competitions'
import { matches } from './competitions/matches'
import { comments } from './comments'
import { coach } from './coach'
import { community } from './community'
import { catalogue } from './catalogue'
import { boards } from './boards'
import { branchLists } from './branchLists'
import { centre } from './centre'
import { certificates } from './certificates'
import { classes } from './classes'
import { classWork } from './classes/work'
import { classLife } from './classes/life'
import { classTeaching } from './classes/teaching'
import { game } from './game'
import { goods } from './goods'
import { home } from './home'
import { homePages } from './homePages'
import { homework } from './homework'
import { knowledge } from './knowledge'
import { knowledgeMap } from './knowledgeMap'
import { knowledgePay } from './knowledgePay'
import { learningRecords } from './learningRecords'
import { learningPackages } from './learningPackages'
import { lecturing } from './lecturing'
import { lives, liveVisits } from './lives'
import { liveRooms } from './lives/ownRooms'
import { login } from './login'
import { lottery } from './lottery'
import { mall } from './mall'
import { medals } from './medals'
import { media } from './media'
import { members } from './members'
import { messages } from './messages'
import { news } from './news'
import { partner } from './partner'
import { personalInfo } from './personalInfo'
import { points } from './points'
import { practice } from './practice'
import { recommend } from './recommend'
import { research } from './research'
import { resources } from './resources'
import { readingClub } from './readingClub'
import { recognition } from './recognition'
import { registration } from './registration'
import { rules } from './rules'
import { search } from './search'
import { studyBill } from './studyBill'
import { subjects } from './subjects'
import { subordinates } from './subordinates'
import { signOn } from './signOn'
import { sparring } from './sparring'
import { texts } from './texts'
import { uploads } from './uploads'
import { vendorRooms } from './lives/vendorRooms'
import { voices } from './voices'
import { widgets } from './widgets'

/** In the order in which they are seeded: later ones may read what earlier ones made. */
export const features = [
  members,
  resources,
  ask,
  experts,
  community,
  classes,
  lives,
  liveVisits,
  liveRooms,
  vendorRooms,
  points,
  knowledgePay,
  goods,
  competitions,
  files,
  media,
  documents,
  courses,
  login,
  personalInfo,
  addresses,
  mall,
  lottery,
  comments,
  matches,
  subordinates,
  approvals,
  home,
  messages,
  news,
  rules,
  game,
  registration,
  recognition,
  texts,
  signOn,
  downloads,
  uploads,
  partner,
  courseStudy,
  readingClub,
  knowledge,
  favourites,
  knowledgeMap,
  exam,
  research,
  subjects,
  catalogue,
  activityCentre,
  practice,
  assistant,
  coach,
  voices,
  dialoguePractice,
  sparring,
  centre,
  learningRecords,
  homePages,
  recommend,
  medals,
  certificates,
  studyBill,
  widgets,
  search,
  homework,
  director,
  learningPackages,
  classWork,
  lecturing,
  classLife,
  classTeaching,
  branchLists,
  boards,
]
