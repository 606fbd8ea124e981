const ownKinds: Record<string, string> = { '5-0': 'nolBanner', '5-1': 'vesBanner' }

/** Kind of the cover for a banner without a picture. */
export const bannerKind = (id: unknown, type: string) => ownKinds[String(id)] ?? type
