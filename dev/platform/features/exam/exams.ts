/*
 * Defines what an exam is and builds the exams that the state starts with. Each is made from
 * common defaults plus the few settings that set it apart, so that together they cover codes,
 * sign-ups, time windows, limits and face checks. All times are ms counted from the moment of
 * seeding. The exams that the home pages name are added at the end from the resources, which must
 * be seeded first, as must the members.
 */
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'
import { foodSafetyPaper, productPaper, storePaper, type BankQuestion } from './questions'

/**
 * Optional fields switch a rule on by being there: without signUp, face or audience, the matching
 * check is skipped.
 */
export interface Exam {
  id: string
  name: string
  coverIdPath: string
  examNotes: string
  startTime: number
  endTime: number
  /** Length in minutes. */
  duration: number
  /**
   * In whole units; director tasks multiply it by 100 before sending it.
   */
  credit: number
  joinNumber: number
  /**
   * In the same unit as the questions' scores, hundredths of a point, as attempts are compared
   * with it directly.
   */
  passScore: number
  questions: BankQuestion[]
  /** 1: on a PC only. */
  clientType: 0 | 1
  /**
   * Stops new attempts only; one that is running can go on.
   */
  isClosed?: boolean
  /** The exam's record says only what no client does without. */
  isTerse?: boolean
  /** Markers don't learn whose paper it is. */
  isAnonymous?: boolean
  /** Members who may see it; missing: everybody. */
  audience?: string[]
  /**
   * One code for everybody. An exam with this or personalCodes lets nobody in before the codes
   * were checked.
   */
  accessSecret?: string
  /**
   * Codes by member id.
   */
  personalCodes?: Record<string, string>
  signUp?: { needsForm: boolean; needsAudit: boolean }
  /** 0: as often as they like. */
  allowExamTimes: number
  /** How often an examinee may leave the app. */
  switchTimes?: number
  /**
   * A moment in ms, not a length.
   */
  unifiedSubmitTime?: number
  /** 1: one question per page, 2: the whole paper. */
  paperShowRule: 1 | 2
  /** 1: as it was written, 2: shuffled for each examinee. */
  paperSortRule: 1 | 2
  showAnswerRule: -1 | 1 | 2 | 3 | 10
  /** -1: examinees never see their paper again. */
  paperViewRule: -1 | 0
  errorAnalysisOpen?: boolean
  /** Mode 1 compares faces, 2 only keeps photos. */
  face?: { faceMode: 1 | 2; faceLimitTimes: number; faceFailedRule: 0 | 1 | 2 }
  /**
   * Names only. The routes form a topic's id from the exam's id and the position in this list, so
   * reordering changes the ids.
   */
  topics: string[]
}

const minute = 60_000
const day = 1440 * minute

/**
 * An empty audience shuts everybody out; only a missing one opens the exam to all.
 */
export const maySee = (exam: Exam, memberId: string) => !exam.audience || exam.audience.includes(memberId)

/**
 * Needs at least two members, since one exam is meant for the second of them alone.
 */
export function makeExams({ members: { members }, resources }: PlatformState, now: number): Exam[] {
  // The settings in `more` come last and override any default. The pass mark is 60 percent of the
  // paper: questions worth 10,000 together give 6,000, or 60 points. Changing a paper therefore
  // moves the mark unless `more` fixes it.
  const exam = (id: string, name: string, questions: BankQuestion[], more: Partial<Exam> = {}): Exam => ({
    id,
    name,
    questions,
    coverIdPath: pictureAddress(name),
    examNotes: '<p>请在网络稳定的环境下作答，中途断网不会丢失答案。</p><p>交卷后不能修改。</p>',
    startTime: now - day,
    endTime: now + 14 * day,
    duration: 60,
    credit: 2,
    joinNumber: 128 + name.length * 17,
    passScore: questions.reduce((sum, { score }) => sum + score, 0) * 0.6,
    clientType: 0,
    allowExamTimes: 0,
    paperShowRule: 2,
    paperSortRule: 1,
    showAnswerRule: 1,
    paperViewRule: 0,
    topics: [],
    ...more,
  })
  // Every member gets the same personal code, so whoever signs in can use it.
  const codes = Object.fromEntries(members.map(({ id }) => [id, '0421']))
  // Ids are referred to elsewhere: the director's assignments name exam-food, exam-personal,
  // exam-early and exam-over. Renaming one of these makes findExam refuse there.
  return [
    exam('exam-store-2026', '2026年度门店运营能力考试', storePaper('store'), {
      accessSecret: '8866',
      errorAnalysisOpen: true,
      topics: ['店长训练营', '门店运营'],
    }),
    exam('exam-makeup', '门店运营能力补考', foodSafetyPaper('makeup'), { accessSecret: '8866', personalCodes: codes }),
    exam('exam-personal', '内训师资格认证', foodSafetyPaper('personal'), { personalCodes: codes }),
    exam('exam-food', '食品安全月度测验', foodSafetyPaper('food'), { duration: 20, allowExamTimes: 3, isTerse: true }),
    exam('exam-sign-up', '区域经理竞聘笔试', storePaper('promotion'), {
      signUp: { needsForm: true, needsAudit: true },
      accessSecret: '2026',
    }),
    exam('exam-open-day', '开放日知识竞答', foodSafetyPaper('openDay'), {
      signUp: { needsForm: false, needsAudit: false },
    }),
    exam('exam-early', '春季新品上市考核', productPaper('spring', 4), { startTime: now + 2 * day }),
    exam('exam-early-sign-up', '店长晋级笔试', productPaper('promotion2', 4), {
      startTime: now + 3 * day,
      signUp: { needsForm: false, needsAudit: false },
    }),
    exam('exam-over', '第三季度产品知识考试', productPaper('autumn', 4), {
      startTime: now - 60 * day,
      endTime: now - 30 * day,
    }),
    exam('exam-closed', '收银系统切换培训考试', foodSafetyPaper('cashier'), { isClosed: true }),
    exam('exam-pc', '数据分析上机考试', foodSafetyPaper('data'), { clientType: 1 }),
    exam('exam-refused', '管理层年度述职测评', foodSafetyPaper('managers'), { audience: [members[1].id] }),
    exam('exam-products', '新品知识闯关', productPaper('products'), {
      paperShowRule: 1,
      paperSortRule: 2,
      duration: 30,
    }),
    exam('exam-all-types', '导购综合能力测评', storePaper('guide'), {
      paperShowRule: 1,
      paperSortRule: 2,
      switchTimes: 3,
    }),
    exam('exam-collected', '消防安全统一考试', foodSafetyPaper('fire'), {
      unifiedSubmitTime: now + 4 * minute,
      isTerse: true,
    }),
    exam('exam-once', '合规承诺考试', foodSafetyPaper('compliance'), {
      allowExamTimes: 1,
      showAnswerRule: -1,
      paperViewRule: -1,
    }),
    exam('exam-face', '店长上岗认证（人脸核验）', productPaper('face', 10), {
      paperShowRule: 1,
      face: { faceMode: 1, faceLimitTimes: 3, faceFailedRule: 1 },
    }),
    exam('exam-photo', '仓储安全考试（拍照留存）', productPaper('photo', 5), {
      paperShowRule: 1,
      face: { faceMode: 2, faceLimitTimes: 2, faceFailedRule: 0 },
    }),
    // What the home pages show is an exam like any other.
    ...resources.exams.map(({ id, name }) =>
      exam(id, name, foodSafetyPaper(`home${id.slice(-3)}`), { joinNumber: 640 }),
    ),
  ]
}
