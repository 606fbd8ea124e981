import type { TabRecord } from '../home-list/microclass-list/tabs'

/** What the layout editor's panels need of the tabs of competitions and works. No phone loads this. */
type NewTab = TabRecord & { sort: number; ids: string; showVoteNum: boolean }

/** A new tab: competitions of the branch, with all that its cards can show. */
export const defaultTab = (translate: (key: string) => string): NewTab => ({
  key: `tab${Date.now()}`,
  name: translate('jux.204700'),
  dataType: '1',
  sort: 0,
  checked: true,
  dataSource: '1',
  ids: '',
  showJoinNum: true,
  showWorksNum: true,
  showStatus: true,
  showOganizer: true,
  showWorkFrom: true,
  showContestant: true,
  showWorkZanNum: true,
  showViewNum: true,
  showWinAwards: true,
  showVoteNum: true,
})

/** Columns of the table in which works are picked. */
export const worksColumns = [
  ['name', 'jux.274317432766730240'],
  ['competitionName', 'jux.274317435547553792'],
  ['topicName', 'jux.274317438550675456'],
  ['member', 'jux.274317441130172416'],
  ['createTime', 'jux.113457'],
].map(([field, title]) => ({ field, title, width: '20%' }))
