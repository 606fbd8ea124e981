import { provinces } from './provinces.json'

export interface RegionEntry {
  province?: string
  city?: string
  totalVisitors?: number
}

/** Longitude, latitude and what was counted there. */
export interface CityPoint {
  name: string
  value: [log: number, lat: number, total: number]
}

/** Finds the cities of a list on the map. Those without a city, or with an unknown one, give no point. */
export function getCityGeo(regions: RegionEntry[]) {
  const seriesData = provinces.flatMap(({ name, children }) =>
    regions.flatMap(({ province, city, totalVisitors = 0 }): CityPoint[] => {
      const found = province && city && name.includes(province) && children.find(child => child.name.includes(city))
      return found ? [{ name: found.name, value: [found.log, found.lat, totalVisitors] }] : []
    }),
  )
  const totals = seriesData.map(({ value }) => value[2])
  return {
    seriesData,
    minMaxData: totals.length ? { min: Math.min(...totals), max: Math.max(...totals) } : { min: 0, max: 0 },
  }
}
