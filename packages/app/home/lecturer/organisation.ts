import type { LecturerRow } from '../../../service/training'

const clean = (name?: string) => name?.split('null').join('').trim() ?? ''

/** Where a lecturer comes from: the company above where it says more, then the own one. */
export function getOrgName({ lecturer = {} }: LecturerRow): string[] {
  const { lecturerType, company, organizationLevel, rootOrgShortName, rootOrgName, organizationName } = lecturer
  if (Number(lecturerType) === 1) return [clean(company)].filter(Boolean)
  return [
    clean(Number(organizationLevel) === 4 ? rootOrgShortName || rootOrgName : ''),
    clean(organizationName),
  ].filter(Boolean)
}
