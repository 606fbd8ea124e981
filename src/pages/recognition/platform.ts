/** The platform that face logins on this phone belong to, once it was confirmed. */
export const companyNameKey = 'recognition_companyName'

/** Wrong names that may still be typed in this launch. */
export const tries = { left: 3 }
