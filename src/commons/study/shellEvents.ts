import { rootVm } from '../root'
import { isBrowser } from '../utils/env'

interface ShellCallbacks {
  docPauseCallBack?: () => void
  docResumeCallBack?: () => void
  updateAndroidProgress?: () => void
}
interface Handlers {
  pause: () => void
  resume: () => void
  report: () => void
}

const outsidePlatform = 10
let stop = () => {}

/** Courses of an outside platform may have their study counted there. */
function isCountedElsewhere() {
  const { courseInfo, activeSectionData, resourceStudyConfig } = rootVm.$store.state.study
  return (
    Number(courseInfo.source) === outsidePlatform &&
    Number(activeSectionData.isCloud) === 2 &&
    Number(resourceStudyConfig.courseShowRule) === 2
  )
}

/** What a shell says while a section is open in a page of its own. One section listens at a time. */
export function listenToShell({ pause, resume, report }: Handlers): () => void {
  stop()
  if (isBrowser || isCountedElsewhere()) return () => {}
  const callbacks = window as ShellCallbacks
  document.addEventListener('pause', pause)
  document.addEventListener('resume', resume)
  Object.assign(callbacks, { docPauseCallBack: pause, docResumeCallBack: resume, updateAndroidProgress: report })
  const own = (stop = () => {
    document.removeEventListener('pause', pause)
    document.removeEventListener('resume', resume)
    for (const name of ['docPauseCallBack', 'docResumeCallBack', 'updateAndroidProgress'] as const)
      delete callbacks[name]
    stop = () => {}
  })
  return () => {
    if (stop === own) own()
  }
}
