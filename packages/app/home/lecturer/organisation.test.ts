// @vitest-environment node
import { expect, test } from 'vitest'
import { getOrgName } from './organisation'

/**
 * Without an argument lecturer is undefined, which brings in the default {} of getOrgName.
 */
const row = (lecturer?: object) => ({ id: '1', lecturerName: '赵明', lecturer })

// Type 1 gives the company alone. Level 4 puts the root name first, the short one if present; at
// level 2 it is left out. The text 'null' is cut out even inside a name.
test.each([
  [{ lecturerType: 1, company: '麦田咨询', organizationLevel: 4, rootOrgName: '奥瑞' }, ['麦田咨询']],
  [
    { organizationLevel: 4, rootOrgShortName: '奥瑞', rootOrgName: '奥瑞集团', organizationName: '培训中心' },
    ['奥瑞', '培训中心'],
  ],
  [{ organizationLevel: 4, rootOrgName: '奥瑞集团', organizationName: 'null' }, ['奥瑞集团']],
  [{ organizationLevel: 2, rootOrgName: '奥瑞集团', organizationName: '培训null中心' }, ['培训中心']],
  [undefined, []],
])('%o comes from %o', (lecturer, names) => {
  expect(getOrgName(row(lecturer))).toEqual(names)
})
