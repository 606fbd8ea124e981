/*
 * Serves configuration rules, the path of an organization, the server's time and a few fixed
 * replies. Rules are kept as JSON texts by key, seeded from the table of settings and replaced
 * through `setRule`; the routes pass the texts on without parsing them. Which set of rules is read
 * depends on the organization that asks, and the ban on writing also depends on the member.
 */
import { sysAPI, systemAPI } from '../../../../src/api/system'
import type { Feature } from '../../platform'
import { organizationOf } from '../members'
import type { Organization } from '../members/organizations'

/**
 * `value` is a JSON text even for plain numbers: a setting of 1 is kept as "1".
 */
type Rules = Record<string, { value: string; organizationId: string }>

declare module '../../platform' {
  /** Rule configurations by key; a test changes them in place. */
  interface PlatformState {
    rules: Rules
  }
}

/** Settings that differ from "nothing configured". Values are JSON texts, as the real platform keeps them, with `null` for what nobody has filled in. */
const configured: Record<string, unknown> = {
  SETTING_LANGUAGE: { switchLanguage: 1 },
  LOGIN_PAGE_CONFIG: {
    style: 'style-1',
    switch: true,
    switch2: null,
    mobileValue: 1,
    accountValue: null,
    faceValue: 1,
    weChatLogin: 1,
    thirdOauth: null,
  },
  PSW_FORCE_UPDATE: { pswLevelRequired: 3 },
  PAGE_CHANGE_GREYED: 0,
  MEDAL_CONFIG: 1,
  COURSE_COMPLETION_RULE: { playSpeedSwitch: 1, coursePlaySpeedSwitch: 0 },
  COURSE_DETAIL_SPEED_RULE: { speed: { '1.0': 1, '1.25': 1, '1.5': 1, '2.0': 1, select: '1.0' } },
  HOME_FLOAT_WINDOW: { open: '1', showMore: '1' },
  FACE_CONFIG: { faceContrastCourse: 1, faceContrastCoursePickService: 1 },
  KNOWLEDGE_OPERATION_PAY_CONFIG: { paySwitch: 1 },
  PLAYER_PARAMETER_CONFIG: {
    autoCut: { open: 1, show: 1, time: 10 },
    autoPlay: { open: 1, show: 1 },
    definition: { select: 'sd', sd: 1, hd: 1, od: 1 },
  },
  REWARD_RULE_CONFIG: { askSwitch: 1 },
  SHARE_CONFIG: { switchOpen: 1, weChatFriend: 1, weChat: 1, qq: 1, blog: 1, ask: 1 },
  CURRENCY_RULE_CONFIG: { currencyName: '学币' },
  COMMUNITY_CONVENTION_CONFIG: {
    open: '0',
    convention: '<p>友善交流，分享真实经验；不发布客户资料、未公开的经营数据和广告。</p>',
  },
}

export const rules: Feature<'rules'> = {
  key: 'rules',
  // Wraps each setting anew, so a rule changed in one state doesn't touch the table.
  seed: () =>
    Object.fromEntries(
      Object.entries(configured).map(([key, value]) => [
        key,
        { value: JSON.stringify(value), organizationId: 'org-root' },
      ]),
    ),
  routes(api, { state }) {
    api.get(`/${systemAPI.rules}`, (request, response) => {
      const keys = String(request.query.keys ?? '').split(',')
      // The partner's organization has rules of its own, with no fallback to the common ones; any
      // other `orgId`, or none, reads the common set.
      const rules = request.query.orgId === state.partner.organization.id ? state.partner.rules : state.rules
      // The filter looks at the stored entry, not at its value, so a rule whose text is "0" is
      // still sent. Unknown keys are left out of the answer.
      response.json(Object.fromEntries(keys.filter(key => rules[key]).map(key => [key, { value: rules[key].value }])))
    })
    // Gives the whole entry with its organization, where the list above gives the value alone. An
    // unknown key yields an empty object.
    api.get('/api/v1/system/rule-config/key', ({ query }, response) => {
      response.json(state.rules[String(query.key)] ?? {})
    })
    api.get(`/${systemAPI.forbidden}`, ({ memberId = '' }, response) => {
      // Whoever has been muted may not write in the Q&A, whatever holds for others.
      response.json(
        state.ask.muted.has(memberId)
          ? { value: JSON.stringify({ open: 1, modules: [7], showHistory: 1 }) }
          : (state.rules.FORBIDDEN_WORDS ?? {}),
      )
    })
    api.get(`/${systemAPI.serverTime}`, (_request, response) => {
      // Taken from the exam feature's clock, so a change to that clock shows here too.
      response.json({ time: state.exam.now() })
    })
    api.get(`/${systemAPI.organizationPath}:id`, (request, response) => {
      const path: Organization[] = [organizationOf({ state }, request.params.id)]
      // Climbs to the top by putting each parent in front, so the path runs from the root down.
      // The chain has to end in an organization without a parent. For C in B in A the answer is C
      // with "A/B/C", then B with "A/B", then A.
      while (path[0].parentId) path.unshift(organizationOf({ state }, path[0].parentId))
      response.json(
        path
          .map(({ id, name }, index) => ({
            id,
            name,
            organizationName: path
              .slice(0, index + 1)
              .map(({ name }) => name)
              .join('/'),
          }))
          .reverse(),
      )
    })
    api.post(`/${sysAPI().inspectPoint}`, (_request, response) => {
      response.json({ result: 1 })
    })
    api.post(`/${systemAPI.errorReport}`, (_request, response) => {
      response.json({ result: 1 })
    })
    api.get(/\/api\/v1\/system\/custom-config\/front$/, (_request, response) => {
      response.json([])
    })
  },
  actions: {
    // Adds the key if it is new and replaces the whole entry otherwise; nothing of the old value
    // is merged in.
    setRule: ({ state }, { key, value }: { key: string; value: unknown }) => {
      state.rules[key] = { value: JSON.stringify(value), organizationId: 'org-root' }
    },
  },
}
