import type { ChannelKind } from '../../channel'
import NativeStage from './NativeStage.vue'
import { openGenseeApp } from './room'

/** Rooms of the older vendor, played by the shell. */
export const genseeApp: ChannelKind = { always: true, Stage: NativeStage, open: openGenseeApp }
