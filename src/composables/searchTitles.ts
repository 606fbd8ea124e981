import type { LocationQuery } from 'vue-router'
import type { FooterTab } from '@/apis/home'
import { $t } from '@/commons/texts/i18n'

type Titles = Record<string, string>

/** Search type, text of its tab, and the footer tab whose name stands in for a missing text. */
const kinds: [type: string, key: string, tab?: string][] = [
  ['course', 'jux.105055', '/home/course'],
  ['shop', 'jux.107742'],
  ['special', 'jux.105075', '/home/subject'],
  ['gensee', 'jux.105059', '/home/gensee/0'],
  ['exam', 'jux.105054', '/home/exam'],
  ['class', 'jux.105076', '/home/classlist'],
  ['activity', 'jux.105051', '/home/research'],
  ['knowledge', 'jux.114314', '/home/knowledge'],
  ['competition', 'jux.125011', '/home/match/index'],
  ['knowledgeOperation', 'jux.105081', '/home/knowledge-operation'],
  ['question', 'jux.105086'],
  ['topic', 'jux.105179'],
  ['expert', 'jux.105102'],
  ['identify', 'jux.387018776274669568'],
]

/** A key that the dictionary lacks is no title. */
const text = (key: string): string => {
  const found = $t(key)
  return found === key ? '' : found
}

export const homeSearchTitles = (tabs: FooterTab[]): Titles =>
  Object.fromEntries(
    kinds.map(([type, key, url]) => [type, text(key) || (url && tabs.find(tab => tab.url === url)?.name) || '']),
  )

/** The first word that the path holds decides. */
const features: [word: string, type: string][] = [
  ['course', 'course'],
  ['subject', 'subject'],
  ['class', 'class'],
  ['gensee', 'gensee'],
  ['knowledge-operation', 'knowledgeOperation'],
  ['knowledge', 'knowledge'],
  ['exam', 'exam'],
  ['ask', 'ask'],
  ['research', 'research'],
  ['match', 'match'],
  ['live', 'live'],
]
const titleKeys: Titles = { subject: 'special', research: 'activity', match: 'competition' }

/** The page lists one feature, which has a search of its own. */
export const searchCheck = (path: string) => /course|subject|class|gensee|knowledge|exam|research|match|ask/.test(path)

export function featureSearch({ path, query }: { path: string; query: LocationQuery }): {
  type: string
  titles: Titles
} {
  const type = features.find(([word]) => path.includes(word))?.[1] ?? 'all'
  if (type === 'ask') {
    const question = text('jux.105086')
    return { type, titles: { question, article: question, topic: text('jux.105179'), expert: text('jux.105102') } }
  }
  return { type, titles: query.name ? { [titleKeys[type] ?? type]: String(query.name) } : {} }
}
