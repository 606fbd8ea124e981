import type { CityPoint } from './getCityGeo'

const places = [[], ['right'], ['left', 'right'], ['left', 'bottom', 'right']]

/** Where the name of each city stands, so that neighbours don't write over each other. In a crowd only the outer ones are named. */
export const labelPlaces = (cities: CityPoint[]) => cities.map(city => {
  const [log, lat] = city.value
  const crowd = cities.filter(({ value }) => Math.abs(value[0] - log) < 6 && Math.abs(value[1] - lat) < 2.5).sort((one, other) => one.value[0] - other.value[0])
  const index = crowd.indexOf(city)
  return places[crowd.length]?.[index] ?? (index ? index === crowd.length - 1 ? 'right' : undefined : 'left')
})
