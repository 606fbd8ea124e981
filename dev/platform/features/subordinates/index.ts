/*
 * Gives two managers a made-up staff and serves it as a paged list that can be searched by name,
 * and as a lookup by id. Names, shops and ids follow from positions alone, so the lookup can build
 * the same people again instead of reading the state.
 */
import { profileAPI } from '../../../../src/api/profile'
import type { ApprovalMember, Subordinate } from '../../../../src/apis/profile'
import { memberOf, pageOf, type Feature } from '../../platform'

declare module '../../platform' {
  /** People under a manager, by the manager's id. */
  interface PlatformState {
    subordinates: Record<string, Person[]>
  }
}

/**
 * The id stays inside: the list route strips it before answering.
 */
type Person = Subordinate & { id: string }

const families = [...'张王李赵陈刘杨黄周吴徐']
const given = ['晓燕', '志强', '雨桐', '文博']
/**
 * The shop shifts by one with each family name: person 4204, the first of the second family,
 * starts at the second shop.
 */
const stores = ['上海南京东路旗舰店', '上海徐家汇店', '杭州湖滨银泰店', '市场部']

/** 44 people: three pages. */
const people = (): Person[] =>
  families.flatMap((family, row) =>
    given.map((name, index) => ({
      id: String(4200 + row * 4 + index),
      memberName: family + name,
      organizationName: stores[(row + index) % stores.length],
    })),
  )

export const subordinates: Feature<'subordinates'> = {
  key: 'subordinates',
  seed({ members: { members } }) {
    // Both accounts must already be among the seeded members, or seeding fails here.
    const idOf = (name: string) => members.find(({ account }) => account === name)!.id
    return { [idOf('wangqiang')]: people(), [idOf('gaoyuan')]: people().slice(0, 15) }
  },
  routes(api, { state }) {
    api.get(`/${profileAPI.subordinates}`, (request, response) => {
      // Without a name the filter lets everybody through.
      const name = String(request.query.name ?? '')
      response.json(
        pageOf(
          request,
          (state.subordinates[memberOf(request)] ?? [])
            .filter(({ memberName }) => memberName.includes(name))
            .map(({ memberName, organizationName }): Subordinate => ({ memberName, organizationName })),
        ),
      )
    })
    api.get(`/${profileAPI.approvalMembers}`, (request, response) => {
      const ids = String(request.query.ids ?? '').split(',')
      memberOf(request)
      // The answer follows the order of the people, not of the ids asked for, and ids that match
      // nobody are dropped silently.
      const members = people().filter(({ id }) => ids.includes(id))
      response.json(
        members.map(({ memberName, organizationName }): ApprovalMember => ({
          fullName: memberName,
          organization: { companyName: organizationName },
        })),
      )
    })
  },
}
