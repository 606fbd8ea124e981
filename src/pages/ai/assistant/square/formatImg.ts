import type { Assistant } from '@/apis/assistant'
import { getModuleCoverUrlNotCDN } from '@/commons/files/covers'

/** Who answers where nobody was chosen. */
export const generalAssistant = { id: '1', name: '', isSelfBuild: true }

/** The portrait of an assistant: the first six come with the client unless the company has its own. */
export function formatImg({ id, path = '', isSelfBuild }: Pick<Assistant, 'id' | 'path' | 'isSelfBuild'>): string {
  if (!/^[1-6]$/.test(String(id))) return path
  return isSelfBuild ? `static/engine/images/ai/expert-avator/avator_default_${id}.png` : getModuleCoverUrlNotCDN(path)
}
