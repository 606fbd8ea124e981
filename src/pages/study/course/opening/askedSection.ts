/** A questionnaire reads here whose study record it begins. */
const key = '_dc_section_id'

export const noteAskedSection = (id: string) => sessionStorage.setItem(key, id)
export const forgetAskedSection = () => sessionStorage.removeItem(key)
