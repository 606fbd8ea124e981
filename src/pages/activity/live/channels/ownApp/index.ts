/*
 * Describes the kind of channel that `openAppRoom` opens and the native stage shows, with a
 * whiteboard as its one tab.
 */
import { $t } from '@/commons/texts/i18n'
import type { ChannelKind } from '../../channel'
import NativeStage from '../genseeApp/NativeStage.vue'
import WhiteBoard from '../own/WhiteBoard.vue'
import { openAppRoom, type AppRoom } from './room'

/** The platform's own rooms, played by the shell. */
export const ownApp: ChannelKind = {
  always: true,
  Stage: NativeStage,
  panels: [
    {
      key: 'doc',
      title: () => $t('activityStrings.gensee.tabs.doc'),
      panel: WhiteBoard,
      // The uuid arrives with events of the shell, so the tab can appear in mid-visit.
      when: (_visit, channel) => Boolean((channel as AppRoom).roomParams?.uuid),
    },
  ],
  open: openAppRoom,
}
