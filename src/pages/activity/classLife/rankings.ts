export interface RankingTab {
  name: string
  listType: number
  unit: string
  isOfGroups: boolean
}

/** Whose rankings a class shows (`listType`) and of what (`listDataIndex`), in their given order. */
export function rankingTabs(listType: number, listDataIndex: number, names: string[]): RankingTab[] {
  const shows = (own: number, chosen: number) => chosen === own || chosen === 4
  return [
    [2, 2],
    [2, 3],
    [3, 2],
    [3, 3],
  ].flatMap(([people, data], index) =>
    shows(people, listType) && shows(data, listDataIndex)
      ? {
          name: names[index],
          listType: index + 1,
          unit: data === 2 ? 'rankStrings.an' : 'classLifeStrings.pieces',
          isOfGroups: people === 3,
        }
      : [],
  )
}
