/** Names under which the server's content review knows uploads of members. */
export const RISK_BUSINESSTYE = {
  student_konwledge: 'student_knowledge',
  student_share: 'student_share',
} as const
