import { nextTick, ref, watch } from 'vue'
import { getExamBasic, type ExamPaperData } from '@/apis/exam'
import type { Answer } from '@/commons/network/http'
import type ExamFace from './ExamFace.vue'
import type { ExamPage } from './library/page'

type Face = InstanceType<typeof ExamFace>
type FaceSettings = Pick<ExamPaperData, 'faceMode' | 'faceLimitTimes' | 'faceFailedRule'>

/** Brings the face checks to the page. Only exams that have them load the camera's part. */
export function useFaceChecks(page: ExamPage, examId: string, branchId?: string) {
  const examFace = ref<Face>()
  const faceSettings = ref<FaceSettings>()

  async function openFace(settings: FaceSettings) {
    faceSettings.value = settings
    await nextTick()
    if (examFace.value) return examFace.value
    return new Promise<Face>(resolve => {
      const stop = watch(examFace, face => {
        if (!face) return
        stop()
        resolve(face)
      })
    })
  }

  /** The paper is there: its checks are spread over the questions. */
  async function startFaceChecks(paper: ExamPaperData) {
    const face = await openFace(paper)
    const { count, status, nextCount, needCollect } = paper.examRecord.examFaceStatistics ?? {}
    const compares = paper.faceMode === 1
    // The first check was broken off: the examinee hears of it before going on.
    const isInterrupted =
      compares && paper.faceFailedRule === 0 && count === 1 && status === 5 && !nextCount && face.isOpen
    if (!isInterrupted) face.autoCloseFace()
    face.getSubjectIndexs(count)
    if (isInterrupted) face.showInterrupted()
    else if (compares && paper.faceFailedRule === 1 && needCollect) face.showCheck()
    else face.reachQuestion(page.onePages.active)
  }

  /** The server gives the paper out only to a face. */
  async function askForFace(failure: Answer) {
    const face = await openFace(faceSettings.value ?? (await getExamBasic(examId, branchId)).body)
    face.faceVerifyErrorHandle(failure)
  }

  watch(
    () => page.onePages.active,
    index => examFace.value?.reachQuestion(index),
  )

  return { examFace, faceSettings, startFaceChecks, askForFace }
}
