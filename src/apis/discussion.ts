import { commentAPI } from '@/api/comment'
import type { Comment } from '@/apis/comment'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** Posts are comments on a home, with pictures; their answers are replies. */
export interface Post extends Comment {
  commentImage?: { imagePath: string }[] | null
  topStatus?: number
  essenceStatus?: number
  commentCount?: number
}

/** `businessType`: 10 the home of an organisation, 11 any other. */
export interface DiscussedHome { businessId: string, businessType: number }

export const fetchPosts = (params: PageRequest & { businessId: string, memberId?: string }) =>
  http.get<Page<Post>>(commentAPI.posts, { params: { ...params, orderBy: 0, order: 2 } }).then(({ body }) => body)
export const fetchPost = (id: string) => http.get<Post & DiscussedHome>(commentAPI.detail + encodeURIComponent(id)).then(({ body }) => body)
/** 21: everybody sees it, 22: it waits for its review, 23: it was refused. */
export const publishPost = (post: DiscussedHome & { content: string, commentImage: { imagePath: string }[], sendKey: string }) =>
  http.post<{ result: 21 | 22 | 23 }>(commentAPI.posts, post).then(({ body }) => body)
