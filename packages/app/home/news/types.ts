export interface NewsItem {
  id: string
  title: string
  coverPath?: string
  summary?: string
  categoryName?: string
  createTime?: number
  sort?: number
  status?: number
}

/** What a look shows of its items. */
export interface NewsLook {
  list: NewsItem[]
  compAttr: Record<string, any>
  image: { type: 'news'; clientType?: number | string; preview?: boolean }
}

/** In the order that the editors set; news without a place come last. */
export const inOrder = (news: NewsItem[]) => [...news].sort((a, b) => (a.sort ?? Infinity) - (b.sort ?? Infinity) || 0)
