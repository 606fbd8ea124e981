import { commentAPI } from '@/api/comment'
import type { Comment } from '@/apis/comment'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'
import { publishedOf } from './published'

/** Posts are comments on a home, with pictures; their answers are replies. */
export interface Post extends Comment {
  commentImage?: { imagePath: string }[] | null
  topStatus?: number
  essenceStatus?: number
  commentCount?: number
}

/** `businessType`: 10 the home of an organisation, 11 any other. */
export interface DiscussedHome {
  businessId: string
  businessType: number
}

/** Posts count their answers under another name than comments do. */
const postOf = <T extends Post>(post: T): T => ({ ...post, replyCount: post.replyCount ?? post.commentCount ?? 0 })

export async function fetchPosts(params: PageRequest & { businessId: string; memberId?: string }): Promise<Page<Post>> {
  const page = settled(
    (await http.get<Page<Post>>(commentAPI.posts, { params: { ...params, orderBy: 0, order: 2 } })).body,
  )
  return { ...page, items: (page.items ?? []).filter(Boolean).map(postOf) }
}
/** The home on which it stands comes along where the server tells it. */
export const fetchPost = async (id: string) =>
  postOf(settled((await http.get<Post & Partial<DiscussedHome>>(commentAPI.detail + encodeURIComponent(id))).body))
/** 21: everybody sees it, 22: it waits for its review, 23: it was refused. Where only its review is told, that counts. */
export async function publishPost(
  post: DiscussedHome & { content: string; commentImage: { imagePath: string }[]; sendKey: string },
): Promise<21 | 22 | 23> {
  const { body } = await http.post<{ result?: number | string; auditStatus?: number | string } | null>(
    commentAPI.posts,
    post,
  )
  const result = Number(body?.result)
  return result === 22 || result === 23 ? result : publishedOf(body).auditStatus === 0 ? 22 : 21
}
