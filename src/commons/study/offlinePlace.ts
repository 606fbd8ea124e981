import { rootVm } from '../root'
import type { MediaPosition } from './commits'
import type { StudiedSection } from './ledger'
import { readOfflineProgress, writeOfflineProgress } from './offlineProgress'

/** Where a downloaded section goes on without a network, and what of it was watched. */
export function keepOfflinePlace(
  section: StudiedSection,
  { lessonLocation, resourceTotalTime, completedLocation = '[]' }: MediaPosition,
  studyTime?: number,
) {
  const userId = String(rootVm.global.currentUser?.id ?? '')
  if (!userId) return
  writeOfflineProgress(
    section,
    { completedLocation, studyTime: studyTime ?? readOfflineProgress(section).studyTime ?? 0 },
    userId,
  )
  const { id, courseId, resourceId } = section
  import('../utils/dbUtils/offcs')
    .then(({ keepOffcsPlace }) =>
      keepOffcsPlace({ id, courseId, resourceId, userId, lessonLocation, resourceTotalTime }),
    )
    .catch(error => console.warn('offline place:', error))
}

/** Keeps the place also after study with a network, when the section lies on the phone. */
export function keepPlaceOfDownload(section: StudiedSection, position: MediaPosition) {
  if (readOfflineProgress(section).completedLocation !== undefined) keepOfflinePlace(section, position)
}
