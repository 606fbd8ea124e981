const unescaped = (text: string) =>
  text.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_match, wide, narrow) =>
    String.fromCharCode(parseInt(wide ?? narrow, 16)),
  )

/** The value of a key in an address's query, or null. A link into this client has its query behind the "#". */
export function getQueryStringByUrl(name: string, url: string): string | null {
  const [address, hash = ''] = url.split(/#(.*)/s)
  for (const part of [hash, address]) {
    const query = part.split('?')[1]
    const pair = query?.split('&').find(pair => pair.startsWith(`${name}=`))
    if (pair !== undefined) return unescaped(pair.slice(name.length + 1))
  }
  return null
}

type Unit = [from: number, unit: string]
const chineseUnits: Unit[] = [
  [100_000_000, '亿'],
  [10_000_000, '千万'],
  [10_000, '万'],
]
const otherUnits: Unit[] = [
  [1_000_000, 'M'],
  [10_000, 'k'],
]

/** The application names the chosen language there. */
export const isChinese = () => /^(zh|$)/.test(document.documentElement.lang)

/** A count as cards show it: 12345 is "1.2万", or "12.3k". */
export function bigNumberTransform(value?: number | string | null): number | string {
  const count = Number(value) || 0
  const [from, unit] = (isChinese() ? chineseUnits : otherUnits).find(([from]) => count >= from) ?? []
  if (!from) return value || 0
  return `${(Math.round((count / (unit === 'k' ? 1000 : from)) * 10) / 10).toFixed(1)}${unit}`
}

const loginWords = ['resource-auth/third-party/h5', 'resource-auth/third-party/yueke', 'content/resource-auth/yueke']

/** An outside resource that wants the member's login. The words count in its path only: any site could carry them in a query. */
export function checkIsOutLink(url: string): boolean {
  if (url.includes('/discover/') || !/^https?:\/\//i.test(url.trim())) return false
  const path = url.split(/[?#]/)[0]
  return loginWords.some(words => path.includes(words))
}
