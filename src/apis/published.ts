/** What became of a text that was sent. `auditStatus` 0: others see it after a review; where nothing is said of one, they see it at once. */
export interface Published {
  id?: string
  auditStatus: number
}

export const publishedOf = (answer?: { id?: string | number; auditStatus?: number | string } | null): Published => ({
  id: answer?.id === undefined ? undefined : String(answer.id),
  auditStatus: Number(answer?.auditStatus ?? 1),
})
