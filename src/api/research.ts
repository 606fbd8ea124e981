const research = 'api/v1/exam/research-activity/front/'
const evaluation = 'api/v1/exam/research-evaluation/front/'

/** Questionnaires: those of the activity area, and those with which the members of a training class evaluate it. */
export const res = {
  /** Whether the member may take a questionnaire now. */
  access: `${research}access`,
  list: `${research}list`,
  researchDetail: `${research}detail`,
  detail: `${research}record`,
  submit: `${research}submit`,
  /** One questionnaire for several lecturers. */
  batchSubmit: `${research}batch-submit`,
}

export const tran = {
  access: `${evaluation}access`,
  researchDetail: `${evaluation}detail`,
  researchView: `${evaluation}record`,
  researchSubmit: `${evaluation}submit`,
}
