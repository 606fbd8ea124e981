import type { CityPoint } from './getCityGeo'

const places = [[], ['right'], ['top', 'bottom'], ['top', 'right', 'bottom']]

/** Where the name of each city stands, so that neighbours don't write over each other. In a crowd only the outer ones are named. */
export const labelPlaces = (cities: CityPoint[]) =>
  cities.map(city => {
    const [log, lat] = city.value
    const crowd = cities
      .filter(({ value }) => Math.abs(value[0] - log) < 6 && Math.abs(value[1] - lat) < 2.5)
      .sort((one, other) => other.value[1] - one.value[1])
    const index = crowd.indexOf(city)
    return places[crowd.length]?.[index] ?? (index ? (index === crowd.length - 1 ? 'bottom' : undefined) : 'top')
  })
