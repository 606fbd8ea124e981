/** Raw sound (16 kHz, 16 bit, mono), as speech services take it, in the form that players read. */
export function wavOf(sound: ArrayBuffer): ArrayBuffer {
  const rate = 16_000
  const file = new Uint8Array(44 + sound.byteLength)
  const view = new DataView(file.buffer)
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, index) => view.setUint8(at + index, letter.charCodeAt(0)))
  text(0, 'RIFF')
  view.setUint32(4, 36 + sound.byteLength, true)
  text(8, 'WAVEfmt ')
  view.setUint32(16, 16, true)
  view.setUint16(20, 1, true)
  view.setUint16(22, 1, true)
  view.setUint32(24, rate, true)
  view.setUint32(28, rate * 2, true)
  view.setUint16(32, 2, true)
  view.setUint16(34, 16, true)
  text(36, 'data')
  view.setUint32(40, sound.byteLength, true)
  file.set(new Uint8Array(sound), 44)
  return file.buffer
}
