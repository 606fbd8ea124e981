/*
 * Registers store actions that pass their payload on to the certificate requests and return what
 * those return. The module keeps no state, so an answer lives only with the caller.
 */
import * as service from '@/apis/certificate'
import { register } from '../registry'

/**
 * The signatures come from the service, so they change along with it. A name listed here without
 * an action below fails to compile.
 */
interface CertificateActions {
  getCertlist: typeof service.getCertlist
  ImportCertTpye: typeof service.ImportCertTpye
  getCertName: typeof service.getCertName
  getCertTempById: typeof service.getCertTempById
  getclassCertificate: typeof service.getclassCertificate
  getexamCertificate: typeof service.getexamCertificate
  getsubjectCertificate: typeof service.getsubjectCertificate
  getcoursCertificate: typeof service.getcoursCertificate
}

declare module '@/commons/storeTypes' {
  interface Actions extends CertificateActions {}
}

/**
 * Vuex hands an action its context first; this drops it and keeps the types of query and result.
 */
const action =
  <Query, Result>(ask: (query: Query) => Result) =>
  (_: unknown, query: Query) =>
    ask(query)

/** Comes with the screens that show certificates. */
register('certificates', {
  actions: {
    getCertlist: action(service.getCertlist),
    ImportCertTpye: action(service.ImportCertTpye),
    getCertName: action(service.getCertName),
    getCertTempById: action(service.getCertTempById),
    getclassCertificate: action(service.getclassCertificate),
    getexamCertificate: action(service.getexamCertificate),
    getsubjectCertificate: action(service.getsubjectCertificate),
    getcoursCertificate: action(service.getcoursCertificate),
  } satisfies Record<keyof CertificateActions, unknown>,
})
