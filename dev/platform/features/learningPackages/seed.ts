/*
 * Builds the packages the platform starts with, and the study that goes with them. Besides
 * returning the packages it writes to the state: studyToEnd marks sections as finished, and
 * matching entries go into centre.learned. Members, subordinates, courses, subjects, homework and
 * the study data must therefore be in the state before it runs. Times are counted back or forward
 * from now, so deadlines stay in the right relation to the day of the start.
 */
import type { PushAttachment } from '../../../../src/apis/course-study/packages'
import { ContentType } from '../../../../src/apis/course-study/types'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'
import { peopleBelow, type Person } from './people'
import { studyToEnd } from './progress'
import type { StoredPackage } from '.'

const day = 86_400_000

/** Packages in every state, sent by the two directors of the company. */
export function seedPackages(state: PlatformState): StoredPackage[] {
  const {
    members: { members },
    resources,
    subjects,
    homework,
  } = state
  // The accounts named here have to exist among the members; a missing one fails at once.
  const idOf = (account: string) => members.find(member => member.account === account)!.id
  const [wangqiang, gaoyuan, lina] = ['wangqiang', 'gaoyuan', 'lina'].map(idOf)
  const now = Date.now()
  const courses = resources.courses.filter(({ subjectType }) => subjectType === undefined)
  const subject = subjects.subjects.find(({ subjectType }) => !subjectType)!
  const task = homework.tasks.find(({ id }) => id === '82003')!

  // The index counts within the courses that have no subjectType. Indexes up to 3 are used below,
  // so at least four such courses are needed.
  const course = (index: number, isRequired = 1) => ({
    businessType: ContentType.course,
    businessId: courses[index].id,
    businessName: courses[index].name as string,
    isRequired,
  })
  const programme = {
    businessType: ContentType.subject,
    businessId: subject.id,
    businessName: subject.name,
    isRequired: 1,
  }
  const work = { businessType: ContentType.work, businessId: task.id, businessName: task.name, isRequired: 0 }
  const file = (
    attachmentId: string,
    name: string,
    attachmentType: number,
    contentType: number,
  ): Omit<PushAttachment, 'pushId' | 'sequence'> => ({ attachmentId, name, attachmentType, contentType })
  const files = [file('8811', '门店运营手册.pdf', 1, 1), file('8815', '把货架讲成故事.epub', 7, 5)]

  // Fills in what the packages have in common: sent, created six days ago and published five days
  // ago. Entries of contents are numbered from 1 behind the package id, so the first of 5101 is
  // 51011.
  const make = (
    id: string,
    name: string,
    senderId: string,
    contents: Omit<StoredPackage['pushObjects'][number], 'id'>[],
    people: Person[],
    more: Partial<StoredPackage> = {},
  ): StoredPackage => {
    // Attachments are taken out because they still need the package id and a sequence. The other
    // fields are spread last and replace the defaults, even with undefined, which is how the draft
    // loses its publishTime.
    const { attachments = [], ...fields } = more
    return {
      id,
      name,
      senderId,
      status: 2,
      shelves: '',
      coverPath: '',
      description: '',
      createTime: now - 6 * day,
      publishTime: now - 5 * day,
      pushObjects: contents.map((item, index) => ({
        ...item,
        id: `${id}${index + 1}`,
        sequence: index + 1,
        pushId: id,
      })),
      attachments: attachments.map((one, index) => ({ ...one, pushId: id, sequence: index + 1 })),
      audience: people.map((person, index) => ({
        id: `${id}-${index}`,
        joinType: '5',
        joinId: person.id,
        joinName: person.name,
        organizationName: person.organizationName,
      })),
      ...fields,
    }
  }
  const team = peopleBelow(state, wangqiang)
  // The first list holds lina alone, if she is in the team. The second holds those without an
  // account, who come from the director's noted subordinates.
  const [own, others] = [
    team.filter(({ id }) => id === lina),
    team.filter(({ id }) => !members.some(member => member.id === id)),
  ]

  // Some colleagues have begun, some are through: lists of progress have something to sort.
  others.slice(0, 25).forEach(({ id, name: colleague }, index) => {
    // The remainder by four sets how many courses are finished: none for 0, one for 1, two for 2
    // and 3. Colleagues 0 to 3 thus have 0, 1, 2 and 2.
    for (let done = 0; done < index % 4 && done < 2; done++) {
      const { id: courseId, name } = courses[done]
      studyToEnd(state, courseId, id)
      // Keeps the centre's list in step with the finished sections. The time is spread in eighths
      // of a day: colleague 1 with the first course gets 7/8 of a day, which is 21 hours ago.
      state.centre.learned.push({
        id: `learned-${colleague}-${done}`,
        memberId: id,
        at: now - ((2 + index * 5 + done * 3) * day) / 8,
        name,
        businessType: ContentType.course,
        minutes: 30,
        hours: 1,
        credit: 2,
      })
    }
  })

  // 5101 and 5102 are running, 5110 is a draft, 5111 is still stored as sent but its deadline
  // passed nine days ago, and 5112 is closed.
  return [
    make('5101', '新任主管必修包', wangqiang, [course(0), programme, work], [...own, ...others.slice(0, 11)], {
      createTime: now - 15 * day,
      publishTime: now - 14 * day,
      attachments: files as PushAttachment[],
      finishTime: now + 12 * day,
      coverPath: pictureAddress('new-leader'),
      description: '第一次带团队，先学会三件事：\n看懂门店数据、安排好班次、和伙伴好好谈话。',
    }),
    make('5102', '双旦大促冲刺包', gaoyuan, [course(1), course(0, 0)], [...own, ...others.slice(0, 25)], {
      createTime: now - 16 * day,
      publishTime: now - 15 * day,
      finishTime: now + 5 * day,
      description: '大促前一周完成，现场不慌。',
    }),
    make('5110', '春季陈列更新（草稿）', wangqiang, [course(2, 0)], others.slice(0, 3), {
      status: 1,
      createTime: now - day,
      publishTime: undefined,
    }),
    make('5111', '十一月服务复盘', wangqiang, [course(1), course(3, 0)], others.slice(4, 16), {
      createTime: now - 40 * day,
      publishTime: now - 39 * day,
      finishTime: now - 9 * day,
    }),
    make('5112', '旧版收银流程', wangqiang, [course(3)], others.slice(0, 8), {
      status: 4,
      createTime: now - 200 * day,
      publishTime: now - 199 * day,
    }),
  ]
}
