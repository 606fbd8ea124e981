const service = 'api/v1/human/certificate/'

/** Addresses of the certificate service. Its lists are chosen by their names here. */
export const certificateAPI = {
  allCert: `${service}mine`,
  courseCertlist: `${service}mine/course`,
  subjectCertlist: `${service}mine/subject`,
  classCertlist: `${service}mine/class`,
  examCertlist: `${service}mine/exam`,
  importCert: `${service}imported`,
  /** What kinds of certificates were brought from elsewhere. */
  CertType: `${service}imported/types`,
  /** The kinds of some templates, by `ids`. */
  templateKinds: `${service}template/kinds`,
  template: `${service}template/`,
  classCertificate: `${service}class/`,
  examCertificate: `${service}exam/`,
  subjectCertificate: `${service}subject/`,
  courseCertificate: `${service}course/`,
}
