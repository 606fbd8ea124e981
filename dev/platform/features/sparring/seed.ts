/*
 * Makes the practices that exist from the start, by playing written answers through the same judge
 * and utter that the talk module offers, instead of storing finished dialogues. Each text becomes
 * an answer to the partner's last utterance, and the reaction to it becomes the question for the
 * next.
 */
import type { PlatformState } from '../../platform'
import { placeOf, type SparringWorld, type StoredRecord } from './records'
import { judge, utter } from './talk'

/** Who has practised what: the partner and the coach react to it as they would to anybody. */
const spoken: { account: string; sceneId: string; manId: string; days: number; texts: string[]; isFailed?: boolean }[] =
  [
    {
      account: 'lina',
      sceneId: 'sp-store.sell.price',
      manId: 'man-calm',
      days: 6,
      texts: [
        '这件衣服现在有会员折扣，很划算的。',
        '您平时主要在什么场合穿？',
        '它的面料防风，骑车也很保暖。',
        '您穿上试一下吧。',
      ],
    },
    {
      account: 'lina',
      sceneId: 'sp-store.sell.price',
      manId: 'man-hasty',
      days: 3,
      texts: [
        '我理解，价格确实要比一比。请问您平时在什么场合穿？',
        '这款面料防风，袖口还有内收口，您骑车时冷风进不来。',
        '您现在可以试一下，我帮您拿一件中号的。',
      ],
    },
    {
      account: 'lina',
      sceneId: 'sp-store.serve.refund',
      manId: 'man-hasty',
      days: 2,
      texts: ['您好，请问有什么可以帮您？', '这个按规定不能退。', '吊牌都剪了。', '那您找厂家吧。'],
    },
    {
      account: 'lina',
      sceneId: 'sp-store.serve.refund',
      manId: 'man-calm',
      days: 1,
      texts: ['您好，请问需要什么？'],
      isFailed: true,
    },
    {
      account: 'wangqiang',
      sceneId: 'sp-store.sell.price',
      manId: 'man-calm',
      days: 5,
      texts: [
        '谢谢您告诉我。请问您平时在什么场合穿呢？',
        '我明白，骑车最怕漏风，这款面料防风又保暖，您看袖口。',
        '您可以现在试一试，我帮您拿。',
      ],
    },
    {
      account: 'chenjing',
      sceneId: 'sp-store.sell.price',
      manId: 'man-calm',
      days: 4,
      texts: ['一分钱一分货。', '我们不打折。', '您需要就试试。'],
    },
    {
      account: 'zhaoming',
      sceneId: 'sp-store.serve.refund',
      manId: 'man-calm',
      days: 4,
      texts: [
        '您好，欢迎光临，请问有什么可以帮您？',
        '非常抱歉，我理解您的心情。',
        '这属于质量问题，我今天就可以帮您换一件。',
      ],
    },
    {
      account: 'gaoyuan',
      sceneId: 'sp-store.sell.stock',
      manId: 'man-calm',
      days: 3,
      texts: ['请稍等，我查一下其他门店的库存。', '明天就可以到。', '到了我电话通知您。'],
    },
  ]

/**
 * Returns the records without adding them to the world. The projects must be in the world already,
 * as placeOf refuses unknown scenes, and each account needs its member, or reading the id throws.
 */
export function seedRecords(state: PlatformState, world: SparringWorld): StoredRecord[] {
  // A shallow copy, so judge and utter find this world under sparring whatever the given state
  // holds there, and that state keeps its own field.
  const whole: PlatformState = { ...state, sparring: world }
  return spoken.map(({ account, sceneId, manId, days, texts, isFailed }, index) => {
    // Counted back from now in days of 86,400,000 ms, so the practices keep their age whenever the
    // seed is made.
    const time = Date.now() - days * 86_400_000
    // Each practice ends five minutes after its start. With no writtenFrom the report counts from
    // that end, at least a day back less five minutes, so it is normally long finished.
    const record: StoredRecord = {
      id: `sr-seed-${index + 1}`,
      sceneId,
      manId,
      memberId: state.members.members.find(member => member.account === account)!.id,
      time,
      endedAt: time + 300_000,
      isFailed,
      answers: [],
    }
    // When the trainee begins there is no utterance yet, and the first answer gets an empty
    // questionId.
    let last = placeOf(world, sceneId).scene.firstSpeaker ? utter(whole, record) : undefined
    for (const [at, text] of texts.entries()) {
      // Texts left over after the partner has ended the talk are dropped.
      if (last?.isEnd) break
      // Times grow with the text: the seven characters of "明天就可以到。" give a duration of 5 + 2 = 7
      // and a useTime of 9 + 2 = 11, plus the index of the practice.
      const answer: StoredRecord['answers'][number] = {
        id: `sa-${record.id}-${at + 1}`,
        questionId: last?.id ?? '',
        text,
        duration: 5 + Math.round(text.length / 4),
        useTime: 9 + Math.round(text.length / 3) + index,
      }
      record.answers.push(answer)
      // Skips just the first words of a trainee who begins, since they answer nothing that could
      // be judged.
      if (at || last) judge(whole, record, answer)
      last = utter(whole, record, answer)
    }
    return record
  })
}
