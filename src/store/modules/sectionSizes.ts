/** How many rows a section of a template home can show, by its kind. */
export const sectionSizes = {
  'big-banner': 10,
  'small-banner': 10,
  navigation: 40,
  news: 10,
  guess: 20,
  hot: 10,
  newest: 10,
  rank: 6,
  lecturer: 10,
  'branch-show': 10,
  layout: 5,
  'knowledge-enjoy': 10,
  'knowledge-content': 4,
  'knowledge-circle': 4,
}

/** Sections at the top of a home: their rows come before all others. */
export const onFirstScreen = 4
