/*
 * Works out what is shown of stored practices: their status, scores, rows, reports and ranking.
 * None of this is kept; it is computed afresh from the records, the scene scripts and the clock,
 * and the functions here read the world without changing it. A scene id leads through placesOf to
 * its script, scoresOf measures the answers against that script, and codeOf tells from the time
 * passed whether a score may be shown. Averages and rankings count just the practices whose report
 * has succeeded.
 */
import { REPORT_LOADING, REPORT_STATUS } from '../../../../src/api/sparring'
import type { ReportData, Scored, SparringRecord, SparringScene, TextEnd } from '../../../../src/apis/sparring'
import { refuse } from '../../platform'
import { abilities, type AbilityScript, type SceneScript } from './scenes'

type StoredText = TextEnd & { content: string }

export interface StoredAnswer {
  id: string
  /** The utterance that it answers; empty for the first words of a trainee who begins. */
  questionId: string
  text: string
  duration: number
  useTime: number
  /** A question to the coach. */
  isHelp?: boolean
  evaluate?: StoredText
  /** What was said to it. */
  reply?: StoredText & { id: string; step: number }
}

export interface StoredRecord {
  id: string
  sceneId: string
  /**
   * Matched as a string against the ids of the scene's partners, see partnerOf.
   */
  manId: string
  memberId: string
  time: number
  endedAt?: number
  /** The report is written from then on. */
  writtenFrom?: number
  isFailed?: boolean
  isTakenOver?: boolean
  opening?: StoredText & { id: string; step: number }
  /**
   * In the order spoken, questions to the coach included. Scores go through spokenTo to leave
   * those out, while useTimeOf counts them.
   */
  answers: StoredAnswer[]
}

export interface StoredProject {
  id: string
  name: string
  description: string
  endTime: number
  /**
   * Keys of ability scripts, not full ids. Their order sets the order of the places.
   */
  abilities: string[]
}

export interface SparringWorld {
  projects: StoredProject[]
  records: StoredRecord[]
  next: number
  /** Ms that a report takes to be written. */
  reportTime: number
  /** Ms between the pieces of a streamed text. */
  pace: number
  failsNextReport?: boolean
  /** Lies over what all scenes say of themselves. */
  scene?: Partial<SparringScene>
  /** When a report of several practices was asked for anew, by member, level and id. */
  rewritten: Record<string, number>
}

/**
 * Declaration merging adds the field to the platform's own state type, so that state.sparring is
 * typed wherever that state is used.
 */
declare module '../../platform' {
  interface PlatformState {
    sparring: SparringWorld
  }
}

const missing = (): never => refuse(404, 404, 'nothing there')
const found = <T>(thing: T | undefined): T => thing ?? missing()

export interface Place {
  project: StoredProject
  ability: AbilityScript & { id: string }
  scene: SceneScript & { id: string }
}

/** Ids tell where things belong: "<project>.<ability>.<scene>". */
export function placesOf({ projects }: SparringWorld, id: string): Place[] {
  // The dot after the id keeps siblings apart: "p.sell" finds "p.sell.price" but not
  // "p.seller.price". An id may name a project, an ability or a scene, and an unknown one gives an
  // empty list rather than a refusal.
  return projects
    .flatMap(project =>
      project.abilities.flatMap(key => {
        // Scripts are looked up before the filter runs, so a key without a script refuses every
        // lookup, whichever id was asked for.
        const ability = found(abilities.find(one => one.key === key))
        return ability.scenes.map(scene => ({
          project,
          ability: { ...ability, id: `${project.id}.${key}` },
          scene: { ...scene, id: `${project.id}.${key}.${scene.key}` },
        }))
      }),
    )
    .filter(({ scene }) => scene.id === id || scene.id.startsWith(`${id}.`))
}
/**
 * Wants the full id of a scene. That of an ability or a project finds places but equals none of
 * their scene ids, so it is refused with 404.
 */
export const placeOf = (world: SparringWorld, sceneId: string) =>
  found(placesOf(world, sceneId).find(({ scene }) => scene.id === sceneId))

/** What was said to the partner, not to the coach. */
export const spokenTo = ({ answers }: StoredRecord) => answers.filter(({ isHelp }) => !isHelp)

/**
 * Rounds to a whole number and gives 0 for an empty list instead of dividing by zero.
 */
const mean = (values: number[]) =>
  values.length ? Math.round(values.reduce((sum, value) => sum + value, 0) / values.length) : 0

/**
 * Needs no finished practice; callers check codeOf before they show the result. Without answers
 * each rule gets the base of 20.
 */
export function scoresOf(world: SparringWorld, record: StoredRecord) {
  const { scene } = placeOf(world, record.sceneId)
  const answers = spokenTo(record)
  // The furthest step of any reply counts, not the last one. The leading 0 keeps Math.max from
  // giving -Infinity when there are no answers.
  const reached = Math.max(0, ...answers.map(({ reply }) => reply?.step ?? 0)) / scene.steps.length
  const rules = scene.dimensions.map(({ name, words, advice }) => {
    // An answer counts once, however many of the words it holds.
    const share = answers.filter(({ text }) => words.test(text)).length / Math.max(1, answers.length)
    // With two of four answers matching and step 2 of 3 reached: 20 + 22.5 + 23.3 = 65.8, so 66.
    // Matching every time and reaching the last step gives exactly 100.
    return { name, advice, score: Math.min(100, Math.round(20 + 45 * share + 35 * reached)) }
  })
  return {
    rules,
    ruleScore: JSON.stringify(Object.fromEntries(rules.map(({ name, score }) => [name, score]))),
    score: mean(rules.map(({ score }) => score)),
  }
}

/**
 * The status follows from the clock alone, so no job has to finish a report. A practice that is
 * still open, or in which only the coach was spoken to, has none.
 */
export function codeOf({ reportTime }: SparringWorld, record: StoredRecord): number {
  // The default makes the wait start at the end of the practice unless writtenFrom sets a later
  // start, which puts the record back to GENERATING for another reportTime.
  const { endedAt, writtenFrom = endedAt, isFailed } = record
  if (!endedAt || !spokenTo(record).length) return REPORT_STATUS.NOT_GENERATED
  // Comes before the look at isFailed, so a failure shows only once the waiting time is over.
  if (Date.now() - writtenFrom! < reportTime) return REPORT_STATUS.GENERATING
  return isFailed ? REPORT_STATUS.GENERATED_FAILED : REPORT_STATUS.GENERATED_SUCCESS
}

/**
 * 1 or 0 rather than a boolean; exactly 60 passes.
 */
const pass = (score: number) => Number(score >= 60)
const partnerOf = ({ scene }: Place, manId: string) =>
  scene.sparringOpenRelationConfigDtoList?.find(({ id }) => String(id) === manId)?.config
/**
 * The config is a JSON string. An unknown partner falls back to an empty object, so the name is
 * undefined and nothing throws.
 */
const partnerName = (place: Place, manId: string) =>
  (JSON.parse(partnerOf(place, manId) ?? '{}') as { name?: string }).name
const useTimeOf = (record: StoredRecord) => record.answers.reduce((sum, { useTime }) => sum + useTime, 0)

/**
 * Score, pass mark and rule scores are left out until the report has succeeded. practiceReport
 * relies on that: an undefined score tells it that there is no report yet.
 */
export function rowOf(world: SparringWorld, record: StoredRecord): SparringRecord & Scored {
  const place = placeOf(world, record.sceneId)
  const code = codeOf(world, record)
  const { score, ruleScore } = scoresOf(world, record)
  return {
    id: record.id,
    code,
    sceneName: place.scene.sceneName,
    abilityName: place.ability.abilityName,
    config: partnerOf(place, record.manId),
    createTime: record.time,
    name: partnerName(place, record.manId),
    ...(code === REPORT_STATUS.GENERATED_SUCCESS ? { score, isPass: pass(score), ruleScore } : {}),
  }
}

/** A record as lists show it. */
export function listedRow(world: SparringWorld, record: StoredRecord): SparringRecord {
  const { name: _name, ruleScore: _ruleScore, ...row } = rowOf(world, record)
  return row
}

/**
 * Curried, so that it can be handed straight to filter.
 */
const isReady = (world: SparringWorld) => (record: StoredRecord) =>
  codeOf(world, record) === REPORT_STATUS.GENERATED_SUCCESS

/** The member's practices of a project, an ability or a scene, the latest first. */
export const recordsOf = (world: SparringWorld, id: string, memberId?: string) =>
  world.records
    .filter(
      record =>
        (!memberId || record.memberId === memberId) && (record.sceneId === id || record.sceneId.startsWith(`${id}.`)),
    )
    .sort((one, other) => other.time - one.time)

/** The best of each practised scene, on average. */
export function reachedIn(world: SparringWorld, id: string, memberId: string) {
  // Keyed by scene id, so repeating one scene cannot outweigh the others. Scores of 70 and 90 in
  // one scene and 51 in another give the mean of 90 and 51, 70.5, rounded to 71.
  const best = new Map<string, number>()
  for (const record of recordsOf(world, id, memberId).filter(isReady(world)))
    best.set(record.sceneId, Math.max(best.get(record.sceneId) ?? 0, scoresOf(world, record).score))
  // An empty object lets callers spread the result without showing a score of 0 for something
  // never practised.
  if (!best.size) return {}
  const maxScore = mean([...best.values()])
  return { maxScore, isPass: pass(maxScore) }
}

const summary = (score: number) =>
  score >= 80
    ? '您能抓住对方真正关心的事，节奏也很稳。'
    : score >= 60
      ? '对话有来有往，能够回应对方的大部分问题。'
      : '您的回答比较简短，对方的几个问题没有得到回应。'
/**
 * Names the two weakest rules, weakest first. The copy keeps the caller's list in its order, and
 * equal scores stay in the order of the scene's dimensions.
 */
const advice = (rules: { name: string; score: number; advice: string }[]) =>
  [...rules]
    .sort((one, other) => one.score - other.score)
    .slice(0, 2)
    .map(({ name, advice: text }, index) => `${index + 1}. **${name}**：${text}。`)
    .join('\n')

export function practiceReport(world: SparringWorld, record: StoredRecord): ReportData {
  const place = placeOf(world, record.sceneId)
  // Score, pass mark and rule scores are taken out of the row so that they come back only in the
  // full report below; config and createTime are dropped for good.
  const { config: _config, createTime: _createTime, score, isPass, ruleScore, ...row } = rowOf(world, record)
  const { rules } = scoresOf(world, record)
  // All that an unfinished report shows. The key "again" appears only once the project's end time
  // has passed, and then as false.
  const common = {
    ...row,
    sceneId: record.sceneId,
    manId: record.manId,
    manName: partnerName(place, record.manId),
    ...(place.project.endTime > Date.now() ? {} : { again: false }),
  }
  if (score === undefined) return common
  return {
    ...common,
    ruleScore,
    isPass,
    maxScore: score,
    useTime: useTimeOf(record),
    recordCreateTime: record.writtenFrom ?? record.endedAt,
    analysis: `${summary(score)}\n\n本次共回答 ${spokenTo(record).length} 次。`,
    suggestion: advice(rules),
  }
}

/** The report of a scene, an ability or a project sums up its practices. */
export function levelReport(world: SparringWorld, level: string, id: string, memberId: string): ReportData {
  // The id picks the practices, the level only the shape of the answer. An id without places is
  // refused, which makes places[0] below certain to exist.
  const places = placesOf(world, id)
  if (!places.length) missing()
  const records = recordsOf(world, id, memberId)
  const ready = records.filter(isReady(world))
  const codes = records.map(record => codeOf(world, record))
  const { scene, ability, project } = places[0]
  // Whoever fills rewritten must build the key in just this form. Without an entry the 0 lies so
  // far back that no rewriting seems to be under way.
  const asked = world.rewritten[`${memberId}/${level}/${id}`] ?? 0
  const about = {
    id,
    ...(level === 'scene' ? { sceneName: scene.sceneName, sceneDesc: scene.sceneDesc, target: scene.target } : {}),
  }
  const isWriting = codes.includes(REPORT_STATUS.GENERATING) || Date.now() - asked < world.reportTime
  // Without a finished practice, one being written outranks a failed one, and a failed one
  // outranks none at all.
  if (!ready.length)
    return {
      ...about,
      code: isWriting
        ? REPORT_STATUS.GENERATING
        : codes.includes(REPORT_STATUS.GENERATED_FAILED)
          ? REPORT_STATUS.GENERATED_FAILED
          : REPORT_STATUS.NOT_GENERATED,
    }
  const { maxScore = 0, isPass } = reachedIn(world, id, memberId)
  // Records come latest first, so the advice rests on the latest finished practice, while maxScore
  // rests on the best of each scene.
  const rules = scoresOf(world, ready[0]).rules
  const unique = (ids: string[]) => [...new Set(ids)]
  // Once one practice is finished the report stays a success; a newer one being written shows only
  // in reloading. Lists depend on the level: a project gets its abilities, an ability its scenes
  // with the rule scores of up to five latest finished practices, a scene all its practices,
  // unfinished ones too.
  return {
    ...about,
    code: REPORT_STATUS.GENERATED_SUCCESS,
    reloading: isWriting ? REPORT_LOADING.LOADING : 0,
    maxScore,
    isPass,
    recordCreateTime: Math.max(asked, ...ready.map(({ writtenFrom, endedAt }) => writtenFrom ?? endedAt!)),
    analysis: `${summary(maxScore)}\n\n共完成 ${ready.length} 次练习。`,
    suggestion: advice(rules),
    ...(level === 'project'
      ? {
          sparringOpenAbilityDtoList: unique(places.map(place => place.ability.id)).map(item => ({
            item,
            abilityName: placesOf(world, item)[0].ability.abilityName,
            ...reachedIn(world, item, memberId),
          })),
        }
      : {}),
    ...(level === 'ability'
      ? {
          sparringOpenSceneDtoList: places
            .filter(place => place.project === project && place.ability.id === ability.id)
            .map(place => ({
              id: place.scene.id,
              sceneName: place.scene.sceneName,
              ...reachedIn(world, place.scene.id, memberId),
              sparringOpenTraineeRegisterDtoList: recordsOf(world, place.scene.id, memberId)
                .filter(isReady(world))
                .slice(0, 5)
                .map(record => rowOf(world, record))
                .map(({ name, ruleScore }) => ({ name, ruleScore })),
            })),
        }
      : {}),
    ...(level === 'scene' ? { sparringOpenTraineeRegisterDtoList: records.map(record => rowOf(world, record)) } : {}),
  }
}

/**
 * Members without a finished practice don't appear. Equal scores are ordered by time used, the
 * shorter first, and that time sums all their finished practices, not just the best ones.
 */
export function rankingOf(world: SparringWorld, id: string) {
  const members = [
    ...new Set(
      recordsOf(world, id)
        .filter(isReady(world))
        .map(({ memberId }) => memberId),
    ),
  ]
  return members
    .map(memberId => ({
      memberId,
      score: reachedIn(world, id, memberId).maxScore ?? 0,
      useTime: recordsOf(world, id, memberId)
        .filter(isReady(world))
        .reduce((sum, record) => sum + useTimeOf(record), 0),
    }))
    .sort((one, other) => other.score - one.score || one.useTime - other.useTime)
}
