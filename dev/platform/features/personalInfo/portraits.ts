import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

/** A person has one face, whoever shows it: the uploaded one, else a drawn one. A third of the company has none. It is a path on the file server. */
export function portraitOf({ personalInfo }: PlatformState, memberId: string, fullName = ''): string {
  return (
    personalInfo.details[memberId]?.headPortraitPath ??
    (fullName && Number(memberId.slice(-1)) % 3 ? pictureAddress(fullName).replace('/files/', '') : '')
  )
}

/** A portrait as the services of the Q&A send it: by its whole address. */
export function portraitAddress(...person: Parameters<typeof portraitOf>): string {
  const path = portraitOf(...person)
  return path && `/files/${path}`
}
