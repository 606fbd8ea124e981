/*
 * Derives a director's departments afresh from the people below them. The first entry holds
 * everybody, and the later ones split the same people by workplace, so counts must not be added
 * up. Callers rely on that first place.
 */
import type { PlatformState } from '../../platform'
import { peopleBelow, type Person } from '../learningPackages/people'

export interface StoredDepartment {
  id: string
  name: string
  people: Person[]
}

/** The director's own department with everybody below it, then each place of work. */
export function departmentsOf(state: PlatformState, directorId: string): StoredDepartment[] {
  const { members, organizations } = state.members
  const own = organizations.find(({ id }) => id === members.find(({ id }) => id === directorId)!.organizationId)!
  const people = peopleBelow(state, directorId)
  // The own department is already the first entry. Positions in this list also number the fallback
  // ids.
  const places = [...new Set(people.map(({ organizationName }) => organizationName))].filter(name => name !== own.name)
  return [
    { id: own.id, name: own.name, people },
    ...places.map((name, index) => ({
      id: organizations.find(one => one.name === name)?.id ?? `org-place-${index}`,
      name,
      people: people.filter(person => person.organizationName === name),
    })),
  ]
}
