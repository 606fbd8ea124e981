import { watermarkKey } from '@/apis/watermarks'
import { tryJson } from '@/commons/network/json'
import { storage } from '@/commons/storage'

type Flag = boolean | string | number

/** How one kind of content is marked. Transparencies are percentages: 0 is opaque. */
export interface WatermarkGroup {
  open?: Flag
  /** 1 image, 2 text. */
  type?: string | number
  text?: string
  file?: string
  opacityImg?: string | number
  opacityText?: string | number
}

export interface WatermarkConfig {
  /** Scopes that are marked: "course", "knowledge", "exam", "knowledgeShare". */
  influence?: string | string[]
  fileBookImag?: WatermarkGroup
  examPaper?: WatermarkGroup
  knowledgeShare?: WatermarkGroup
  video?: {
    open?: Flag
    imageWatermark?: { select?: Flag; file?: string; opacity?: string | number }
    barrage?: { select?: Flag; text?: string }
    horseRaceLamp?: { select?: Flag; text?: string }
  }
}

/** The company's watermarks; nothing when it has none. */
export const watermarkConfig = () => tryJson<WatermarkConfig | undefined>(storage.get(watermarkKey), undefined)

export const isOn = (flag?: Flag) => !!flag && flag !== 'false' && flag !== '0'

/** Whether the company marks the documents of a scope: "course", "knowledge". */
export function isMarked(scope: string): boolean {
  const { influence, fileBookImag } = watermarkConfig() ?? {}
  return Boolean(influence?.includes(scope)) && isOn(fileBookImag?.open)
}

/** Whether players lay the video watermark over the videos and files of study. Documents have a switch of their own. */
export const isVideoMarked = () => Boolean(watermarkConfig()?.influence?.includes('course'))

/** Drawn opacity of a transparency in percent. */
export function opacityOf(transparency?: string | number) {
  const value = transparency === undefined || transparency === '' ? 50 : Number(transparency)
  return Number.isFinite(value) ? 1 - Math.min(Math.max(value, 0), 100) / 100 : 0.5
}

const isText = ({ type }: WatermarkGroup) => String(type) === '2'

/** What the tiles of a group hold. */
export const tileOf = (group: WatermarkGroup, address: (path?: string, kind?: string) => string) =>
  isText(group)
    ? { text1: group.text?.replace('...', '') ?? '', alpha: opacityOf(group.opacityText) }
    : { img: address(group.file, 'default_watermark'), alpha: opacityOf(group.opacityImg) }
