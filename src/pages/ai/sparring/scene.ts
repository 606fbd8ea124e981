import type { SceneRelation, SparringScene } from '@/apis/sparring'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { tryJson } from '@/commons/network/json'
import coachPicture from './pictures/coach.svg?url'
import partnerPicture from './pictures/partner.svg?url'

/** Whom one talks to, or the coach. */
export interface Speaker {
  id: string
  name?: string
  role?: string
  mood?: string
  imagePath?: string
  avatarUrl: string
}

/** JSON that the server keeps as text. What can't be read counts as empty. */
export function readFields<T extends object>(text: string | undefined): Partial<T> {
  const value = tryJson<Partial<T> | undefined>(text || '{}', undefined)
  return value && typeof value === 'object' ? value : {}
}

const coachType = 2

function speakerOf({ id, type, config }: SceneRelation): Speaker {
  const fields = readFields<Speaker>(config)
  const { imagePath } = fields
  const own = type === coachType ? coachPicture : partnerPicture
  return {
    ...fields,
    id: String(id),
    avatarUrl: imagePath && Number(imagePath) !== 0 ? getModuleCoverUrl(imagePath) : own,
  }
}

const relationsOf = ({ sparringOpenRelationConfigDtoList }: SparringScene) => sparringOpenRelationConfigDtoList ?? []
export const partnersOf = (scene: SparringScene) =>
  relationsOf(scene)
    .filter(({ type }) => type !== coachType)
    .map(speakerOf)

/** The partner that the address names, and the coach: the last one that the scene has. */
export function setSparringInfo(
  scene: SparringScene,
  sparringId: string,
): { sparringInfo?: Speaker; coachInfo?: Speaker } {
  const relations = relationsOf(scene)
  const partner = relations.find(({ id }) => String(id) === sparringId)
  const coach = relations.filter(({ type }) => type === coachType).pop()
  return { sparringInfo: partner && speakerOf(partner), coachInfo: coach && speakerOf(coach) }
}

export interface EndRule {
  taskCompleted: string
  timeoutEndedFlag: number | boolean
  /** Seconds. */ timeoutEnded: number
  dialogRoundsLimit: number
}
export const endRuleOf = ({ endDialogRule }: SparringScene) => readFields<EndRule>(endDialogRule)

/** What one should know before speaking: title and text of each. */
export const taskRows = (scene: SparringScene): { title: string; text: string }[] =>
  [
    { title: 'jux.583522248191774720', text: scene.sceneDesc ?? '' },
    { title: 'jux.583522983230967808', text: scene.target ?? '' },
    { title: 'jux.583538581293895680', text: endRuleOf(scene).taskCompleted ?? '' },
  ].filter(({ text }) => text)

export const hasScore = (score?: number): score is number => typeof score === 'number' && score >= 0
