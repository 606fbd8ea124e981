import { getModuleCoverUrlNotCDN } from '@/commons/files/covers'

/** Portraits and medals of a class lie on the company's file server; without one the default cover of its kind stands in. */
export const ownPicture = (path?: string) => (path ? getModuleCoverUrlNotCDN(path) : '')
