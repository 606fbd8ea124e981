/*
 * Seeds the catalogue by which courses and subjects are found: channels with tags, a category
 * tree, extra courses and a map of facets by id. Building the tree also looks up or makes the
 * courses named in it and records their facets on the way. Courses outside the tree and then the
 * subjects are added afterwards, so resources and subjects have to be seeded first.
 */
import type { CourseCategory } from '../../../../src/apis/course-study/lists'
import { pictureAddress } from '../../pictures'
import type { Feature, PlatformState } from '../../platform'
import { channels, courseTree, coursesElsewhere, emptyTag } from './content'
import { catalogueRoutes } from './routes'

/** By what a course or subject is found. `companyType` 1: the group, 2: the own company, 3: others. */
export interface Facets {
  companyType: number
  categoryIds: string[]
  topicId: string
  topicTypeId: string
  releaseTime: number
}
interface Tag {
  id: string
  name: string
  channelId: string
}

declare module '../../platform' {
  interface PlatformState {
    catalogue: {
      categories: CourseCategory[]
      channels: { id: string; name: string }[]
      tags: Tag[]
      /** Courses that only these lists name. */
      courses: (Record<string, any> & { id: string })[]
      facets: Map<string, Facets>
    }
  }
}

const hour = 3_600_000
const latest = Date.now() - 6 * 24 * hour

function makeTags() {
  const named = Object.keys(channels).map((name, index) => ({ id: String(8300 + index), name }))
  // Each channel has a block of ten tag ids: the third tag of the second channel is 8310 + 10 + 2
  // = 8322. An eleventh tag would take an id of the next block.
  const tags = named.flatMap(({ id, name }, channel) =>
    channels[name].map((tag, index): Tag => ({ id: String(8310 + channel * 10 + index), name: tag, channelId: id })),
  )
  return { channels: named, tags }
}

/** Where and how courses and subjects are listed. */
export const catalogue: Feature<'catalogue'> = {
  key: 'catalogue',
  seed({ resources, subjects }): PlatformState['catalogue'] {
    const tagging = makeTags()
    // The tag named `emptyTag` stays in the list of tags but is given to nothing, so a search for
    // it has no result.
    const used = tagging.tags.filter(({ name }) => name !== emptyTag)
    const courses: PlatformState['catalogue']['courses'] = []
    const facets = new Map<string, Facets>()
    // Spreads release times in steps of 30 hours: index 8 gives 56 % 50 = 6, so 180 hours before
    // `latest`. Fifty indexes in a row get different times. Adding an id again replaces its
    // facets.
    const add = (id: string, index: number, companyType: number, categoryIds: string[] = []) => {
      const tag = used[index % used.length]
      facets.set(id, {
        companyType,
        categoryIds,
        topicId: tag.id,
        topicTypeId: tag.channelId,
        releaseTime: latest - ((index * 7) % 50) * 30 * hour,
      })
    }
    // Takes a stored course whose name begins with the text, or makes one. The index is read
    // before the push, so each made course gets its own id.
    const courseNamed = (start: string) => {
      const known = resources.courses.find(
        ({ name, subjectType }) => subjectType === undefined && name.startsWith(start),
      )
      if (known) return known.id
      const index = courses.length
      const id = `7412095538201670${String(400 + index)}`
      courses.push({
        id,
        name: start,
        coverPath: index % 9 === 4 ? '' : pictureAddress(start),
        visits: 90 + ((index * 373) % 4200),
        avgScore: index % 8 === 5 ? 0 : 72 + ((index * 5) % 27),
        courseHour: 1 + (index % 3),
        credit: index % 4,
        publishClient: 0,
        label: 2,
      })
      return id
    }

    let categories = 0
    const build = (tree: typeof courseTree, path: string[] = []): CourseCategory[] =>
      Object.entries(tree).map(([name, below]) => {
        const id = String(8500 + categories++)
        const ids = [...path, id]
        // A list is a leaf that holds course names; otherwise the entry holds more categories.
        // `facets.size` serves as running index and makes the company type alternate between 1 and
        // 2. Courses get the whole path of ids, so they are found under each category above them.
        if (Array.isArray(below))
          for (const course of below) add(courseNamed(course), facets.size, 1 + (facets.size % 2), ids)
        return {
          id,
          name,
          parentId: path.at(-1) ?? '',
          companyId: 'org-root',
          children: Array.isArray(below) ? [] : build(below, ids),
        }
      })
    const tree = build(courseTree)
    for (const name of coursesElsewhere) add(courseNamed(name), facets.size, 3)
    subjects.subjects.forEach(({ id, subjectType }, index) => {
      add(id, index, subjectType === 3 ? 3 : 1 + (index % 2))
    })
    // The last category has an empty id because it stands for a company, not a place in the tree;
    // code that needs real categories filters it out.
    return {
      ...tagging,
      courses,
      facets,
      categories: [...tree, { id: '', name: '其他公司', companyId: 'other', children: [] }],
    }
  },
  routes: catalogueRoutes,
}
