/** Addresses of the medal service. */
export const medalAPI = { worn: 'api/v1/operation-center/medal-record/find-worn' }
