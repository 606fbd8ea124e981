/*
 * Listens on the root bus for entries to be shared, as long as the component is mounted, and opens
 * the share sheet once it is known whether the member is muted.
 */
import { onBeforeUnmount } from 'vue'
import { forbiddenKeyApi } from '@/apis/system'
import { rootBus } from '@/commons/bus'
import { openShareSheet } from '@/components/SocialSharing/openShareSheet'
import { useIsActive } from '@/composables/useIsActive'
import { useStillHere } from '@/composables/useStillHere'

/** Entries of the expert's panels are shared by the screen that shows them. */
export function useEntryShare() {
  const { hereNow } = useStillHere()
  const isActive = useIsActive()
  onBeforeUnmount(
    rootBus.on('EXPREATSHARE', async entry => {
      // Kept screens listen as well: without this, several could answer one event.
      if (!isActive.value) return
      const here = hereNow()
      // A failed request counts as not muted, so sharing still works.
      const { estoppelBool } = await forbiddenKeyApi(7).catch(() => ({ estoppelBool: false }))
      // The member may have left during the request.
      if (here())
        void openShareSheet({
          params: { ...entry, expertManage: true },
          isForbidden: Boolean(estoppelBool),
          myDiscuss: entry.subjectType === 2,
        })
    }),
  )
}
