/** Covers of the file types, by the type's code. */
const covers: Record<number, string | undefined> = {
  0: 'cover_mp4', 1: 'cover_mp3', 2: 'cover_word', 3: 'cover_pdf', 4: 'cover_excel', 5: 'cover_ppt', 6: 'cover_epub', 7: 'cover_txt', 10: 'cover_img',
}
export const fileCover = (type: number) => covers[type] ?? 'knowledge'

/** In the order in which the filter offers them. */
export const fileTypes = [['2', 'Word'], ['4', 'Excel'], ['5', 'PPT'], ['3', 'PDF'], ['1', 'MP3'], ['0', 'MP4'], ['9', 'H5'], ['10', 'branchListStrings.picture'], ['8', 'branchListStrings.other']]

/** Opens on a computer only. */
export const notForPhones = 11
