/** Photos on their way to the server: a paper isn't handed in without them. */
export const photoUploads = new Set<Promise<void>>()
