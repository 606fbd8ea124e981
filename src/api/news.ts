const system = 'api/v1/system/'

/** Addresses of published news. */
export const newsAPI = {
  categories: `${system}news-category/list`,
  /** With "/" and the id of a news item; counts a visit. */
  detail: `${system}home-news/detail`,
  /** News of an organisation's home. */
  organization: `${system}home-news/home-pages`,
  /** News of a business home. */
  business: `${system}home-news/business-home-home-pages`,
}
