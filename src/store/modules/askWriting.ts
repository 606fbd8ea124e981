import * as service from '@/apis/askWriting'
import type { Tag } from '@/apis/ask-bar'
import { register } from '../registry'

/** A share that was changed. `topicIds` are joined by ",". */
type ChangedShare = Pick<
  service.WrittenItem,
  'title' | 'content' | 'img' | 'topicIds' | 'shareObjectId' | 'shareType' | 'shareTitle'
> & { id: string }

declare module '@/commons/storeTypes' {
  interface Actions {
    updateShare: (share: ChangedShare) => Promise<service.Published>
    addArticleTag: (tag: service.NewTag) => Promise<Tag>
  }
}

/** Comes with the pages on which one writes. */
register('askWriting', {
  actions: {
    updateShare: (_, { id, ...share }: ChangedShare) => service.changeItem(id, share),
    addArticleTag: (_, tag: service.NewTag) => service.addTag(tag),
  },
})
