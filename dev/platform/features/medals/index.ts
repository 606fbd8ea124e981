/*
 * Keeps the medals that members have earned and answers the requests about them. Nothing tells
 * this feature when a member makes progress: the lists, the wall and the ranking go through
 * `look`, which first compares the current counts with the thresholds and adds any level that is
 * new. `shown` then turns a stored record into what the client gets. The wearing and popping
 * routes work on records that are stored already, and the special medal enters through the seed or
 * an action.
 */
import { medalAPI } from '../../../../src/api/medal'
import type { GrowthRank, MedalSummary, ObtainedMedal, WallMedal } from '../../../../src/apis/medal'
import { findMember, organizationOf } from '../members'
import { recordOf } from '../personalInfo'
import { memberOf, pageOf, refuse, type Feature, type PlatformState } from '../../platform'
import { conditions, growthOf, special, specialName } from './conditions'
import { medalPicture } from './picture'

/** One level that a member has earned. */
export interface EarnedMedal {
  /**
   * Handed out as 76001 plus the length of the list at that moment, which stays unique as long as
   * records are only added and not removed.
   */
  id: string
  memberId: string
  /**
   * Counted from 1, so its entry in `conditions` is at condition - 1.
   */
  condition: number
  level: number
  time: number
  /** The member has been shown it. */ isPop: boolean
}

declare module '../../platform' {
  interface PlatformState {
    /**
     * `worn` holds the id of one earned record per member, or undefined when none is worn.
     */
    medals: { earned: EarnedMedal[]; /** Records by member. */ worn: Record<string, string | undefined> }
  }
}

const day = 86_400_000

/** Notes what a member has earned since the last look. */
function award(
  state: PlatformState,
  earned: EarnedMedal[],
  memberId: string,
  about: (index: number) => Pick<EarnedMedal, 'time' | 'isPop'>,
) {
  conditions.forEach(({ levels, count }, index) => {
    const condition = index + 1
    // Levels ascend, so the number of thresholds met is also the highest level reached: a count of
    // 7 against 2, 6 and 20 gives 2.
    const reached = levels.filter(level => level <= count(state, memberId)).length
    // Goes through the lower levels too, so a jump from nothing to level 2 leaves two records. A
    // level already noted is skipped, which makes repeated calls harmless, and one that was earned
    // stays when the count falls later.
    for (let level = 1; level <= reached; level++) {
      if (!earned.some(one => one.memberId === memberId && one.condition === condition && one.level === level))
        earned.push({ id: String(76_001 + earned.length), memberId, condition, level, ...about(earned.length) })
    }
  })
}

/** Medals follow what members do in the whole company: nobody hands them out, but for the special one. */
export const medals: Feature<'medals'> = {
  key: 'medals',
  // The counts read the state of other features, such as exams, points and competitions, so those
  // must be seeded before this one.
  seed(state) {
    const now = Date.now()
    const earned: EarnedMedal[] = []
    const { members } = state.members
    for (const { id } of members) {
      const first = earned.length
      // Spreads a member's medals over time: the first is dated 200 days back, the second 193, and
      // so on. They count as shown already, so the client does not announce them at the start.
      award(state, earned, id, index => ({ time: now - (200 - (index - first) * 7) * day, isPop: true }))
    }
    const [first] = members
    earned.push({
      id: String(76_001 + earned.length),
      memberId: first.id,
      condition: special,
      level: 1,
      time: now - day,
      isPop: true,
    })
    // The first member wears level 2 of condition 2 if the seeded learning reached it; otherwise
    // the value is undefined and nothing is worn.
    return {
      earned,
      worn: {
        [first.id]: earned.find(
          ({ memberId, condition, level }) => memberId === first.id && condition === 2 && level === 2,
        )?.id,
      },
    }
  },
  routes(api, platform) {
    const { state } = platform
    // Newest first. The filter makes a new array, so sorting it leaves the stored order alone.
    // Levels found here are new to the member and start with isPop false.
    const look = (memberId: string) => {
      award(state, state.medals.earned, memberId, () => ({ time: Date.now(), isPop: false }))
      return state.medals.earned.filter(one => one.memberId === memberId).sort((one, other) => other.time - one.time)
    }
    // The special medal has no condition to count, so its quantity is 0.
    const quantityOf = (condition: number, memberId: string) => conditions[condition - 1]?.count(state, memberId) ?? 0
    // One plus the number of members with a strictly higher count, so equals share a place: counts
    // of 9, 5 and 5 give 1, 2 and 2. For the special medal everybody is in place 1.
    const place = (condition: number, memberId: string) =>
      1 +
      state.members.members.filter(
        ({ id }) =>
          id !== memberId &&
          (condition === special ? false : quantityOf(condition, id) > quantityOf(condition, memberId)),
      ).length

    function shown({ id, memberId, condition, level, time }: EarnedMedal): ObtainedMedal {
      // The empty object covers the special medal: its name comes from the default, while unit and
      // threshold stay undefined and so drop out of the JSON.
      const { name = specialName, unit, levels } = conditions[condition - 1] ?? {}
      // Whoever keeps the medals has named some of them only in their list.
      const named = condition % 5 ? { name } : { name: '', medalName: name }
      return {
        id,
        memberId,
        condition,
        level,
        ...named,
        imagePath: `/files/medals/${condition}-${level}.svg`,
        levelQuantity: levels?.[level - 1],
        upperLimitUnit: unit,
        rankingPosition: place(condition, memberId),
        createTime: time,
      }
    }

    api.get(`/${medalAPI.wall}`, (request, response) => {
      const memberId = memberOf(request)
      const own = look(memberId)
      // The keys run from 0 to 11; special - 1 adds 12, so the special medal comes last on the
      // wall.
      const wall = [...conditions.keys(), special - 1].flatMap((index): WallMedal[] => {
        const condition = index + 1
        const highest = own.filter(one => one.condition === condition).sort((one, other) => other.level - one.level)[0]
        // The highest level, counted from 1, is also the index of the next threshold. With 7 hours
        // of learning, level 2 is reached and the next quantity is levels[2], 20. At the top level
        // there is none, and the field is left out.
        const progress = {
          quantity: quantityOf(condition, memberId),
          nextQuantity: conditions[index]?.levels[highest?.level ?? 0],
        }
        if (highest) return [{ ...shown(highest), ...progress }]
        // The special medal has no progress to show, so the wall leaves it out until it is given.
        if (condition === special) return []
        // A medal still to be earned is drawn as level 1 from a made-up record. Its id, time and
        // place mean nothing and are taken out before it is sent.
        const {
          id: _id,
          createTime: _time,
          rankingPosition: _place,
          ...open
        } = shown({ id: '', memberId, condition, level: 1, time: 0, isPop: true })
        return [{ ...open, ...progress }]
      })
      response.json(wall)
    })
    api.get(`/${medalAPI.obtained}`, (request, response) => {
      const own = look(memberOf(request))
      response.json(
        own
          .filter(({ isPop }) => request.query.isPop === undefined || isPop === (request.query.isPop === '1'))
          .map(shown),
      )
    })
    api.get(`/${medalAPI.ofPerson}`, (request, response) => {
      response.json(pageOf(request, look(memberOf(request)).map(shown)))
    })
    api.get(`/${medalAPI.ofMember}`, (request, response) => {
      memberOf(request)
      const member = findMember(platform, String(request.query.memberId)) ?? refuse(404, 404, 'no such member')
      response.json(pageOf(request, look(member.id).map(shown)))
    })
    api.get(`/${medalAPI.growth}`, (request, response) => {
      response.json(
        pageOf(
          request,
          look(memberOf(request)).map(medal => {
            // For conditions 5 and 10 `shown` leaves the name empty and fills medalName, hence the
            // fallback below.
            const { id, name, medalName, createTime } = shown(medal)
            return {
              id,
              name: `${name || medalName} Lv.${medal.level}`,
              growthValue: growthOf(medal.level),
              createTime,
            }
          }),
        ),
      )
    })

    const ranking = (): GrowthRank[] => {
      const rows = state.members.members
        .map(({ id, name, organizationId }) => {
          // Looking at each member brings their medals up to date first; otherwise somebody who
          // has not opened their medals would rank too low.
          const own = look(id)
          return {
            memberId: id,
            fullName: name,
            organizationName: organizationOf(platform, organizationId).name,
            headPortraitPath: recordOf(platform, id).memberDetail.headPortraitPath,
            growthValue: own.reduce((sum, { level }) => sum + growthOf(level), 0),
            medalNum: new Set(own.map(({ condition }) => condition)).size,
          }
        })
        .sort((one, other) => other.growthValue - one.growthValue)
      // Rows are sorted by now, so the first row with the same growth gives the shared place: 100,
      // 100 and 40 rank 1, 1 and 3. Growth adds up each level, so levels 1 and 2 of one condition
      // bring 40, but count as one medal.
      return rows.map(row => ({
        ...row,
        rankingPosition: 1 + rows.findIndex(({ growthValue }) => growthValue === row.growthValue),
      }))
    }
    api.get(`/${medalAPI.growthRanking}`, (request, response) => {
      memberOf(request)
      response.json(pageOf(request, ranking()))
    })
    api.get(`/${medalAPI.summary}`, (request, response) => {
      const { medalNum, growthValue, rankingPosition } = ranking().find(
        ({ memberId }) => memberId === memberOf(request),
      )!
      response.json({ medalNum, growthValue, rankingPosition } satisfies MedalSummary)
    })

    api.get(`/${medalAPI.worn}`, (request, response) => {
      // Undefined when nothing is worn; no record has that id, so the answer is an empty list.
      const worn = state.medals.worn[memberOf(request)]
      response.json(
        state.medals.earned
          .filter(({ id }) => id === worn)
          .map(medal => {
            const { id: _id, memberId: _owner, createTime: _time, ...record } = shown(medal)
            return record
          }),
      )
    })
    api.put(`/${medalAPI.wear}`, (request, response) => {
      const memberId = memberOf(request)
      const { id, isWear } = request.body
      if (!state.medals.earned.some(one => one.id === String(id) && one.memberId === memberId))
        refuse(403, 403, 'not earned')
      // Wearing replaces the medal worn before. A value of 0 or "0" takes off whatever is worn,
      // whichever of the member's medals was named.
      state.medals.worn[memberId] = Number(isWear) ? String(id) : undefined
      response.json({ result: 1 })
    })
    api.put(`/${medalAPI.popped}:ids`, (request, response) => {
      const memberId = memberOf(request)
      for (const one of state.medals.earned)
        if (one.memberId === memberId && request.params.ids.split(',').includes(one.id)) one.isPop = true
      response.json({ result: 1 })
    })
    api.get('/files/medals/:condition-:level.svg', ({ params: { condition, level } }, response) => {
      response.type('svg').send(medalPicture(Number(condition), Number(level)))
    })
  },
  actions: {
    /** A member gets the special medal. */
    giveMedal({ state }, { account }: { account: string }) {
      const memberId = state.members.members.find(member => member.account === account)!.id
      state.medals.earned.push({
        id: String(76_001 + state.medals.earned.length),
        memberId,
        condition: special,
        level: 1,
        time: Date.now(),
        isPop: false,
      })
    },
  },
}
