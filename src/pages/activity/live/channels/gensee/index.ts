import type { ChannelKind } from '../../channel'
import GenseeStage from './GenseeStage.vue'
import { openGensee } from './room'

/** Rooms of the older vendor in a web view. */
export const gensee: ChannelKind = { Stage: GenseeStage, open: openGensee }
