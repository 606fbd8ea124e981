/**
 * Makes a random id, 32 characters long unless told otherwise.
 */
const characters = 'abcde0123456789'

export const createHexRandomString = (length = 32) =>
  Array.from({ length }, () => characters[Math.floor(Math.random() * characters.length)]).join('')
