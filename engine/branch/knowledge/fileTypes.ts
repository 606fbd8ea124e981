/** In the order in which the filter offers them. */
export const fileTypes = [
  ['2', 'Word'],
  ['4', 'Excel'],
  ['5', 'PPT'],
  ['3', 'PDF'],
  ['1', 'MP3'],
  ['0', 'MP4'],
  ['9', 'H5'],
  ['10', 'branchListStrings.picture'],
  ['8', 'branchListStrings.other'],
]

/** Opens on a computer only. */
export const notForPhones = 11
