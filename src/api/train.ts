const train = 'api/v1/train/'

/** Addresses of the training-class service. */
export const trainAPI = {
  signIn: `${train}sign/front/member-sign`,
  report: `${train}class-info/front/report`,
}
