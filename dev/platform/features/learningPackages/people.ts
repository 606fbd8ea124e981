/*
 * Works out whom a director may reach by joining member accounts in their part of the organization
 * tree with their noted subordinates, both in one shape. The seed, the candidates and the audience
 * check share this list.
 */
import type { PlatformState } from '../../platform'

export interface Person {
  id: string
  name: string
  organizationName: string
}

const organizationName = ({ members }: PlatformState, id: string) =>
  members.organizations.find(organization => organization.id === id)?.name ?? ''

/** Whom a director may send something to: the accounts of their departments, and the people who are noted as theirs. */
export function peopleBelow(state: PlatformState, directorId: string): Person[] {
  const { members, organizations } = state.members
  const top = members.find(({ id }) => id === directorId)!.organizationId
  // Climbs from a department through its parents until it meets the director's own, which counts
  // too. Running out of parents means the department lies elsewhere. The tree must have no
  // circles, or this wouldn't end.
  const isBelow = (id?: string): boolean =>
    Boolean(id) && (id === top || isBelow(organizations.find(one => one.id === id)?.parentId))
  const accounts = members.filter(member => member.id !== directorId && isBelow(member.organizationId))
  return [
    ...accounts.map(({ id, name, organizationId }) => ({
      id,
      name,
      organizationName: organizationName(state, organizationId),
    })),
    ...(state.subordinates[directorId] ?? []).map(({ id, memberName: name, organizationName }) => ({
      id,
      name,
      organizationName,
    })),
  ]
}
