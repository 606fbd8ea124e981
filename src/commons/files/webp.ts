/** True once the web view has shown that it can draw WebP pictures. */
export let isSupportWebp = false

const probe = new Image()
probe.onload = () => {
  isSupportWebp = probe.width > 0 && probe.height > 0
}
probe.src = 'data:image/webp;base64,UklGRiIAAABXRUJQVlA4IBYAAAAwAQCdASoBAAEADsD+JaQAA3AAAAAA'

/** The server keeps the source picture beside its WebP copy. */
export const setImgWebp = (address: string): string =>
  !isSupportWebp && /\.webp(\?|$)/.test(address) ? address.replace('.webp', '') : address
