const records = 'api/v1/operation-center/medal-record/'

/** Addresses of the medal service. */
export const medalAPI = {
  worn: `${records}find-worn`,
  obtained: `${records}find-obtained-medals`,
  /** With the ids of the records that the member has seen. */
  popped: `${records}update-pop/`,
}
