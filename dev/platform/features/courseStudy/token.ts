import type { Request } from '../../platform'

/** The login of the asking client: a member may have several. */
export const tokenOf = (request: Request) => (request.get('Authorization') ?? '').split('__')[1] ?? ''
