/*
 * Describes the platform's own rooms to the live page: their stage, how they are opened, and a
 * whiteboard tab.
 */
import { $t } from '@/commons/texts/i18n'
import type { ChannelKind } from '../../channel'
import OwnStage from './OwnStage.vue'
import { openOwnRoom, type OwnRoom } from './room'
import WhiteBoard from './WhiteBoard.vue'

/** The platform's own rooms. */
export const own: ChannelKind = {
  always: true,
  Stage: OwnStage,
  panels: [
    {
      key: 'doc',
      title: () => $t('activityStrings.gensee.tabs.doc'),
      panel: WhiteBoard,
      // A recording never joins, so it has no `roomParams` and no board.
      when: ({ room }, channel) => room.phase === 'playing' && Boolean((channel as OwnRoom).roomParams?.uuid),
    },
  ],
  open: openOwnRoom,
}
