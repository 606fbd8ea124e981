import { $t } from '@/commons/texts/i18n'
import type { ChannelKind, LiveChannel } from '../../channel'
import { openVhall, type VhallRoom } from './channel'
import DocumentPanel from './DocumentPanel.vue'
import VhallChat from './VhallChat.vue'
import VhallQuestions from './VhallQuestions.vue'
import VhallStage from './VhallStage.vue'

const takesQuestions = (channel: LiveChannel) => (channel as VhallRoom).state.showQuestion

/** Rooms of the newer vendor. */
export const vhall: ChannelKind = {
  Stage: VhallStage,
  panels: [
    { key: 'document', title: () => $t('vhallStrings.tabs.document'), panel: DocumentPanel },
    { key: 'chat', title: () => $t('vhallStrings.tabs.chat'), panel: VhallChat },
    { key: 'questions', title: () => $t('vhallStrings.tabs.questions'), panel: VhallQuestions, when: (_visit, channel) => takesQuestions(channel) },
  ],
  open: openVhall,
}
