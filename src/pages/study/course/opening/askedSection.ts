import { tabStorage } from '@/commons/storage'

/** A questionnaire reads here whose study record it begins. */
const key = '_dc_section_id'

export const noteAskedSection = (id: string) => tabStorage.set(key, id)
export const forgetAskedSection = () => tabStorage.remove(key)
