import { getFilePreviewUrlForReview } from '../commonMethods'
import { getResourceUrl } from '../globalMethods'
import { rootVm } from '../root'

/** Address at which the stored file is viewed. The one by its path needs a login: visitors get the reviewers'. */
export const viewAddress = (
  id: string,
  { configId, path }: { configId?: string; path?: string },
  mode?: Parameters<typeof getResourceUrl>[3],
) =>
  rootVm.$store.state.login.isLogin ? getResourceUrl(configId, 'viewUrl', path, mode) : getFilePreviewUrlForReview(id)
