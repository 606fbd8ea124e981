/** How editors embed a clip in a stem: a picture that names the file. */
const reference = /<img\b[^>]*\bmediaid\s*=\s*["']?([\w-]+)["']?[^>]*>/i
const kind = /\bmediatype\s*=\s*["']?(mp4|mp3)\b/i

/** The clip that a stem embeds; both fields are empty without one. */
export function setMediaData(content = ''): { mediaId: string; mediaType: string } {
  const [picture = '', mediaId = ''] = reference.exec(content) ?? []
  return mediaId
    ? { mediaId, mediaType: kind.exec(picture)?.[1].toLowerCase() ?? 'mp4' }
    : { mediaId: '', mediaType: '' }
}

/** The stem with a place for the player where the clip was named. */
export const deleteQueImg = (content = '', mediaId = '') =>
  mediaId ? content.replace(reference, () => `<div id="viode-slot-${mediaId}"></div>`) : content
