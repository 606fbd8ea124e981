import { rootVm } from '../root'

/** Whether a business area shows its reduced pages. Previews always show the full ones. */
export const openSimplification = (businessType?: string): boolean =>
  Boolean(businessType) &&
  !/(authPreview|previewFront)=1/.test(location.href) &&
  Boolean(rootVm.$store.state.sys.moduleSimplificationSwitch[businessType!])
