/** Addresses of the boards of figures. */
export const dashboardAPI = {
  /** With "/" and a member's id. */
  ofMember: 'api/v1/bigdata/data-dashboard-info/member',
}
