const front = 'api/v1/exam/practice/front/'

/** Practice and mock tests, part of the activity address table. */
export const practice = {
  enter: `${front}enter`,
  submit: `${front}submit`,
  /** Answers to the questions of the wrong-question book. */
  submitError: `${front}submit-wrong`,
  mockTests: `${front}mock-tests`,
  own: `${front}own`,
  wrong: `${front}wrong`,
  practicelassifyChild: `${front}classify-children`,
}
