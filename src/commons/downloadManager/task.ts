/** One download: a section of a course, or a single file. */
export interface DownloadTask {
  userId: string
  parentId: string
  parentName?: string
  cover?: string
  type: string
  childId: string
  childName?: string
  url: string
  extention?: string
  /** Bytes of the whole file, and those that are on the phone. */
  total: number
  progress: number
  /** Byte at which the transfer begins. */
  start: number
  status: number
  resourceId?: string
  /** As the section has it: reports of its study say so. */
  isCloud?: string | number
  index?: number
  totalTime?: number
  /** Set when another download holds the name that the address gives. */
  fileName?: string
  /** Record of a single item, for its page without a network. */
  item?: { id: string; [field: string]: unknown }
}

export const taskKey = ({ type, parentId, childId }: Pick<DownloadTask, 'type' | 'parentId' | 'childId'>) =>
  `${type}${parentId}${childId}`
