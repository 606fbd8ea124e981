import type { Feature, Platform } from '../../platform'
import { findByLogin } from '../login'
import { findSection, sectionsOf, findCourse } from './content'
import { courseRoutes } from './courseRoutes'
import { faceRoutes } from './faceRoutes'
import { logRoutes } from './logs'
import { guideRoutes } from './guide'
import { auditNotes, noteRoutes } from './notes'
import { personRoutes } from './personRoutes'
import { joinIntervals, progressOf, settle } from './progress'
import { sectionRoutes } from './sectionRoutes'
import { studySockets } from './sockets'
import { emptyState } from './state'
import { fileRoutes, servicePage } from './studyFiles'
import { superviseRoutes } from './superviseRoutes'

const memberId = ({ state }: Platform, account = 'lina') => findByLogin({ state }, account)!.id

/** Studying a course: what it holds, and what each member has studied of it. */
export const courseStudy: Feature<'courseStudy'> = {
  key: 'courseStudy',
  seed({ resources: { courses } }) {
    const study = emptyState()
    const [campSubject, digitalSubject] = courses.filter(({ subjectType }) => subjectType !== undefined)
    const idOf = (name: string) => courses.find(course => course.name.startsWith(name))!.id
    study.subjects.set(campSubject.id, ['新员工入职第一课', '消防与应急疏散演练', '商务邮件写作'].map(idOf))
    study.subjects.set(digitalSubject.id, ['数据看板入门', '财务报销十问十答'].map(idOf))
    study.supervised.set(digitalSubject.id, {
      videoOnHook: 1,
      videoStartFace: 0,
      videoPlayRecord: 0,
      triggerType: 0,
      triggerValue: 2,
      studyHourLimit: 8,
      recordVideoTime: 5,
    })
    return study
  },
  /** A partner's service: no stored file. */
  site: site => {
    site.get('/services/reports.html', (_request, response) => {
      response.type('html').send(servicePage)
    })
  },
  routes(api, platform) {
    courseRoutes(api, platform)
    logRoutes(api, platform.state)
    sectionRoutes(api, platform.state)
    noteRoutes(api, platform.state)
    guideRoutes(api, platform.state)
    faceRoutes(api, platform.state)
    superviseRoutes(api, platform.state)
    personRoutes(api, platform.state)
    fileRoutes(api)
  },
  sockets: studySockets,
  actions: {
    /** The course has been paid for elsewhere. */
    payCourse(platform, { courseId, account }) {
      platform.state.courseStudy.paid.add(`${memberId(platform, account)}/${courseId}`)
    },
    /** The next commit answers that more was studied than counts: 1 and 3 for the section, 2 and 4 for the day. */
    overflowStudy({ state }, { type = 1 }) {
      state.courseStudy.overflow.push(type)
    },
    /** The next commit names another log to go on with. */
    renewStudyLog({ state }) {
      state.courseStudy.renewals++
    },
    /** The next commit is counted, but its answer gets lost. */
    loseCommitAnswer({ state }) {
      state.courseStudy.lostAnswers++
    },
    refuseProgress({ state }, { sectionId }) {
      state.courseStudy.refused.add(sectionId)
    },
    /** Reviewers let the learner pass where a comparison of faces had failed. */
    approveFaces({ state }) {
      for (const point of [...state.courseStudy.faces.values()].flat())
        if (point.auditStatus === 1) point.auditStatus = 2
    },
    /** Public notes that wait are let through, or sent back with a reason. */
    auditNotes({ state }, { pass = true, reason }) {
      auditNotes(state, pass, reason)
    },
    /** Who is before the camera. */
    standInFront(platform, { account }) {
      platform.state.recognition.inFront = account && memberId(platform, account)
    },
    /** Somebody has studied before: all of a section, or up to a second of its medium. */
    studied(platform, { sectionId, seconds, account }) {
      const { section } = findSection(platform.state, sectionId)
      const progress = progressOf(platform.state, memberId(platform, account), section.id)
      const until = seconds ?? section.totalTime ?? 600
      Object.assign(progress, {
        studyTotalTime: until,
        lessonLocation: until,
        intervals: section.totalTime ? joinIntervals([[0, until]], section.totalTime) : [],
      })
      settle(section, progress)
    },
    /** What the server has counted for a member, by the names of the sections. */
    studyTimes(platform, { courseId, account }) {
      const id = memberId(platform, account)
      return Object.fromEntries(
        sectionsOf(findCourse(platform.state, courseId)).map(section => {
          const { studyTotalTime, lessonLocation, finishStatus, intervals } = progressOf(platform.state, id, section.id)
          return [
            section.name,
            { id: section.id, seconds: Math.round(studyTotalTime), lessonLocation, finishStatus, intervals },
          ]
        }),
      )
    },
  },
}
