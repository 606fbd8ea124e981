/**
 * Turns the type code or the extension of a file into the path of its picture, with the zip
 * picture standing in for a key that its table lacks.
 */
const picture = (name: string) => `static/images/home/${name}`

const zip = picture('zip_pic.png')

/** Pictures by the type code of a knowledge item. */
const byCode: Record<string, string> = {
  0: picture('mp4_pic.png'),
  1: picture('mp3_pic.png'),
  2: picture('word_pic.png'),
  3: picture('pdf_pic.png'),
  4: picture('excel_pic.png'),
  5: picture('ppt_pic.png'),
  6: picture('epub_pic.png'),
  7: picture('txt_pic.png'),
  9: zip,
  10: picture('cover_img2.png'),
}

/** Pictures by extension. */
export const knowledgeType: Record<string, string> = {
  mp3: byCode[1],
  excel: byCode[4],
  xlsx: byCode[4],
  mp4: byCode[0],
  pdf: byCode[3],
  doc: byCode[2],
  word: byCode[2],
  ppt: byCode[5],
  epub: byCode[6],
  h5: picture('h5_pic.png'),
  zip,
  txt: byCode[7],
}

/**
 * Keys are looked up as text, so 3 and "3" agree. An undefined key becomes "undefined" and gets
 * the zip picture.
 */
const from = (table: Record<string, string>, key: unknown) => table[String(key)] ?? zip

export const getKnowledgeType = (type?: string | number) => from(byCode, type)
export const getTypeFile = (extension?: string) => from(knowledgeType, extension)
