import type { TaskDetail } from '@/apis/dialoguePractice'
import { getModuleCoverUrlNotCDN } from '@/commons/files/covers'
import evening from '../backgrounds/evening.svg?url'
import office from '../backgrounds/office.svg?url'
import shop from '../backgrounds/shop.svg?url'

const pictures: Record<number, string | undefined> = { 1: office, 2: shop, 3: evening }

/** The company's own picture, or the built-in one of this number. */
export const dialogBackground = ({ fileType = 0, filePath }: Pick<TaskDetail, 'fileType' | 'filePath'>): string =>
  fileType === 1 && filePath ? getModuleCoverUrlNotCDN(filePath) : (pictures[fileType] ?? office)

/** Whether the background is dark: the header then needs a shadow and light signs. */
export const isDark = (detail?: Pick<TaskDetail, 'fileType'>) => Boolean(detail) && detail!.fileType !== 1
