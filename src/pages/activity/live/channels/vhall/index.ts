/*
 * Registers the vendor's room as a kind of channel, with a stage and tabs for document, chat and
 * questions. The tabs depend on the visit's room, the questions also on a flag that the channel
 * sets when the vendor reports ready.
 */
import { $t } from '@/commons/texts/i18n'
import type { ChannelKind, LiveChannel, LiveVisit } from '../../channel'
import { openVhall, type VhallRoom } from './channel'
import DocumentPanel from './DocumentPanel.vue'
import VhallChat from './VhallChat.vue'
import VhallQuestions from './VhallQuestions.vue'
import VhallStage from './VhallStage.vue'

/**
 * A known online count keeps the tabs after the phase has turned to ended.
 */
const isIn = ({ room }: LiveVisit) => room.phase === 'playing' || room.online !== undefined
const takesQuestions = (channel: LiveChannel) => (channel as VhallRoom).state.showQuestion

/** Rooms of the newer vendor. */
export const vhall: ChannelKind = {
  always: true,
  Stage: VhallStage,
  panels: [
    { key: 'document', title: () => $t('vhallStrings.tabs.document'), panel: DocumentPanel, when: isIn },
    { key: 'chat', title: () => $t('vhallStrings.tabs.chat'), panel: VhallChat, when: isIn },
    {
      key: 'questions',
      title: () => $t('vhallStrings.tabs.questions'),
      panel: VhallQuestions,
      when: (visit, channel) => isIn(visit) && takesQuestions(channel),
    },
  ],
  open: openVhall,
}
