/*
 * Converts the items of older home layouts so that the current widgets can draw them. An item that
 * has compAttr counts as current and passes through untouched; the others get a current name, a
 * key and one settings object. Names are settled before settings, because the additions are looked
 * up by the final name.
 */
import { itemOf, type CubeLayout, type LayoutItem } from '@engine/common/layout'

/** Widgets by the names that older layouts give them. */
const widgetRenameMap: Record<string, string | undefined> = {
  Custom: 'AppCustom',
  HomeBanner: 'AppHomeBanner',
  SmallBanner: 'AppSmallBanner',
  Newest: 'AppNewest',
  Hottest: 'AppHottest',
  News: 'AppNews',
  Lecturer: 'AppLecturer',
  BranchShow: 'AppBranchShow',
  QuickNav: 'quickNav',
}

/** Widgets by the module code of older branch homes. */
const secondCodeWidgetMap: Record<string, string | undefined> = {
  layout: 'AppCustom',
  newest: 'AppNewest',
  hottest: 'AppHottest',
  question: 'AppPopularPosts',
  topic: 'AppPopulartTopic',
  knowledge: 'AppPopularKnowledge',
}

type Settings = Record<string, any>

/**
 * These values are spread over the older settings, so the fixed ones win, and texts such as '2'
 * become numbers.
 */
const ranking = ({ dataRange, dataSource }: Settings) => ({
  dataRange: Number(dataRange),
  dataSource: Number(dataSource),
  configRanking: 10,
  showComponentName: true,
})

const courses = (settings: Settings) => ({
  ...ranking(settings),
  dataType: '1',
  showType: true,
  type: settings.type || '0',
  typeOption: {
    value: ['0'],
    options: [
      { value: '0', label: '课程' },
      { value: '2', label: '专题' },
    ],
  },
})

const popular = (settings: Settings) => ({ ...ranking(settings), style: 1 })

/** Settings that the current widgets need and older items lack. */
const additions: Record<string, ((settings: Settings) => Settings) | undefined> = {
  // Looks up string styles alone: '3' gives '2', while the number 3 or an unlisted '2' gives '1'.
  AppCustom: ({ style }) => ({
    style: ({ 1: '1', 3: '2', 5: '4' } as Settings)[typeof style === 'string' ? style : ''] ?? '1',
    showComponentName: true,
    showMore: true,
    moreName: '查看全部',
  }),
  AppPopularPosts: popular,
  AppPopulartTopic: popular,
  AppPopularKnowledge: popular,
  // Strings and numbers both match here, since object keys are strings: '3' and 3 give 2.
  AppNewest: settings => ({ ...courses(settings), style: ({ 1: 1, 3: 2, 2: 3 } as Settings)[settings.style] }),
  AppHottest: courses,
}

function renewed(item: LayoutItem, key: string): LayoutItem {
  let { name, oldName } = item
  let settings: Settings = { ...item.extraParam }
  if (item.secondCode) {
    name = widgetRenameMap[name] ?? name
    const current = secondCodeWidgetMap[item.secondCode]
    // The right side is read before either name is set: Block with module topic ends as
    // AppPopulartTopic, with Block as oldName.
    if (current) [oldName, name] = [name, current]
    settings = { ...settings, ...additions[name]?.(settings) }
  }
  // Both properties hold the same object, so a change through one shows in the other.
  return { ...item, name, oldName, key, client: 2, extraParam: settings, compAttr: settings }
}

/** Brings the items of older layouts into the current format. */
export const resetHomeData = ({
  renderList = [],
}: CubeLayout): { renderList: NonNullable<CubeLayout['renderList']> } => ({
  renderList: renderList.flatMap((entry, place) => {
    // The place also counts entries that are dropped: an AppCustom behind an empty entry gets the
    // key AppCustom-1.
    const found = itemOf(entry)
    if (!found) return []
    const [code, item] = found
    return [item.compAttr ? entry : { [code]: renewed(item, item.key ?? `${code}-${place}`) }]
  }),
})
