import { onActivated, onBeforeUnmount, reactive, watch } from 'vue'
import { getCourseListProgress, type ListedStudy, type StudyKind } from '@/apis/course-study/lists'
import type { Page, PageRequest } from '@/commons/paging'
import type { FinishStatus } from '@/apis/course-study/types'
import { isFinished } from '@/commons/study/learningOrder'
import { usePagedList } from '@/composables/usePagedList'
import { store } from '@/store'

const mutations = { course: 'SET_COURSE_LIST', subject: 'SET_SUBJECT_LIST' } as const
/** The last report of what was studied is still on its way. */
const settling = 1000

/** Rows of a list of courses or subjects. The page of an opened one counts its visit in the store's list, and so in the row. */
export function useStudyList(
  kind: StudyKind,
  fetchPage: (request: PageRequest) => Promise<Page<ListedStudy>>,
  pageSize: number,
) {
  const paged = usePagedList<ListedStudy>(async request => {
    const { items, recordCount } = await fetchPage(request)
    return { items: (items ?? []).filter(row => row?.id).map(row => reactive(row)), recordCount }
  }, pageSize)
  let opened: ListedStudy | undefined
  let waiting: ReturnType<typeof setTimeout> | undefined

  const share = () => store.commit(mutations[kind], paged.list.value)
  watch(paged.list, share)

  /** What the page of the opened one has heard: the server may only tell how many of its parts are done. */
  function heard({ id }: ListedStudy): FinishStatus | undefined {
    const { courseInfo, course, registeredSubject } = store.state.study
    if (kind === 'subject') return registeredSubject === String(id) ? 1 : undefined
    if (String(courseInfo.id) !== String(id)) return
    return courseInfo.studyProgress?.finishStatus || (course.isRegisterCourse ? 1 : undefined)
  }

  async function renew(row: ListedStudy) {
    const [{ finishStatus }] = await getCourseListProgress(kind, [row]).catch(() => [row])
    row.finishStatus = isFinished(finishStatus) ? finishStatus : (heard(row) ?? finishStatus)
  }
  onActivated(() => {
    share()
    if (!opened || !store.state.login.isLogin) return
    const row = opened
    opened = undefined
    clearTimeout(waiting)
    waiting = setTimeout(() => {
      void renew(row)
    }, settling)
  })
  onBeforeUnmount(() => clearTimeout(waiting))

  return {
    ...paged,
    note: (row: ListedStudy) => {
      opened = row
    },
  }
}

export type StudyList = ReturnType<typeof useStudyList>
