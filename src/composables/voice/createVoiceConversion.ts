/*
 * Picks the speech vendor's adapter by the number in the session data, gives it the caller's
 * options and starts it before handing it back.
 */
import { AliVoiceConversionAdapter } from './AliVoiceConversionAdapter'
import { VoiceConversionAdapter, type VoiceConversionOptions } from './VoiceConversionAdapter'
import { XunfeiVoiceConversionAdapter } from './XunfeiVoiceConversionAdapter'

export { createHexRandomString } from './createHexRandomString'
export { AliVoiceConversionAdapter, XunfeiVoiceConversionAdapter }
export type { Recording, RecordFailure, VoiceConversionAdapter, VoiceConversionOptions } from './VoiceConversionAdapter'

const vendors: Record<number, typeof VoiceConversionAdapter | undefined> = {
  1: XunfeiVoiceConversionAdapter,
  4: AliVoiceConversionAdapter,
}

/** Starts to listen: what is said comes as text through the callbacks. */
export default function createVoiceConversion(options: VoiceConversionOptions): VoiceConversionAdapter {
  // Number() makes '4' and 4 the same vendor. A type that isn't listed, such as 7, gets the base
  // class.
  const adapter = new (vendors[Number(options.wsData.type)] ?? VoiceConversionAdapter)(options)
  // Not awaited, so the caller can release the adapter while the permission is still pending.
  void adapter.startTranscription()
  return adapter
}
