/*
 * Answers with the file behind a section's id. A name stored under the id wins; otherwise the file
 * is made up from the section's renditions, as mp3 for audio and mp4 for the rest.
 */
import type { FileInfo } from '../../../../src/apis/course-study/types'
import type { PlatformState } from '../../platform'
import { clipPath, partsOf, renditionsOf } from '../media/renditions'
import { findSection } from './content'
import { fileInfo } from './studyFiles'

/** What a section shows, by the section's ids; a video's definitions have ids of their own. */
export function sectionFile(state: PlatformState, id: string): FileInfo {
  // An id such as '12-hd' splits into the attachment '12' and the definition 'hd'; a plain '12'
  // has no definition. The name is looked up by the whole id, the section by its first part.
  const [attachmentId, definition] = id.split('-')
  const { section } = findSection(state, attachmentId)
  const name = state.courseStudy.files.get(id)
  if (name) return fileInfo(id, name)
  const [standard, , , sound] = renditionsOf(section.attachmentId!)
  const file = { id, configId: 'default', translateFlag: 0 } as const
  if (definition)
    return {
      ...file,
      filename: `${section.name}.mp4`,
      path: clipPath(attachmentId, partsOf(id).name),
      extention: 'mp4',
      contentType: 'video/mp4',
      size: standard.size,
    }
  return section.sectionType === 5
    ? {
        ...file,
        filename: `${section.name}.mp3`,
        path: sound.path.replace('.mp4', '.mp3'),
        extention: 'mp3',
        contentType: 'audio/mp3',
        size: 362_601,
      }
    : {
        ...file,
        filename: `${section.name}.mp4`,
        path: standard.path,
        extention: 'mp4',
        contentType: 'video/mp4',
        size: standard.size,
      }
}
