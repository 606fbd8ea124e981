/**
 * Turns a status name into what is drawn for it: a skeleton or a picture, a text key and perhaps a
 * retry control. Several spellings share one view object, and statusView falls back to the empty
 * view for a name the table lacks.
 */
export type PictureKind = 'empty' | 'offline' | 'locked' | 'servicing'

interface StatusView {
  skeleton?: 'list' | 'detail'
  picture: PictureKind
  text: string
  retry?: boolean
}

/**
 * The type demands a picture and a text even here; loadingDetail copies both and changes only the
 * skeleton.
 */
const loading: StatusView = { skeleton: 'list', picture: 'empty', text: '' }
const loadError: StatusView = { picture: 'offline', text: 'componentsStrings.loadError', retry: true }
export const empty: StatusView = { picture: 'empty', text: 'componentsStrings.notDatas' }

/** What a skeleton gives way to after `slowAfter`. */
export const slow: StatusView = { picture: 'offline', text: 'componentsStrings.slowNetwork', retry: true }

/** Screens write some states in more than one way. */
const views: Record<string, StatusView> = {
  loading,
  loadingOld: loading,
  loadingDetail: { ...loading, skeleton: 'detail' },
  loadError,
  loadErorr: loadError,
  slow,
  noPower: { picture: 'locked', text: 'componentsStrings.noPower' },
  noResources: { picture: 'empty', text: 'componentsStrings.noResources' },
}

export const statusView = (status: string): StatusView => views[status] ?? empty
