/** A short tune that can go round: soft tones of a few chords, as a sound file of its own. */
const rate = 8000
const beat = 0.4
const chords = [
  [262, 330, 392, 523],
  [220, 262, 330, 440],
  [175, 220, 262, 349],
  [196, 247, 294, 392],
]

/**
 * Four chords of six notes make 24 notes of 0.4 seconds: 9.6 seconds, or 76,800 samples of one
 * byte.
 */
export function makeTune(): Buffer {
  const notes = chords.flatMap(([low, middle, high, top]) => [low, middle, high, top, high, middle])
  const sound = Buffer.alloc(Math.floor(notes.length * beat * rate))
  for (let index = 0; index < sound.length; index++) {
    const time = index / rate
    const within = time % beat
    // Unsigned 8-bit sound rests at 128, and a swing of 36 stays within 92 to 164. The ramp over
    // the first 10 ms keeps a note from starting with a click.
    sound[index] =
      128 +
      Math.round(
        36 *
          Math.sin(2 * Math.PI * notes[Math.floor(time / beat) % notes.length] * time) *
          Math.exp(-5 * within) *
          Math.min(1, within * 100),
      )
  }
  // The usual 44-byte WAV header: PCM, mono, 8 bits, so bytes per second equal the sample rate.
  const head = Buffer.alloc(44)
  head.write('RIFF', 0)
  head.writeUInt32LE(36 + sound.length, 4)
  head.write('WAVEfmt ', 8)
  head.writeUInt32LE(16, 16)
  head.writeUInt16LE(1, 20)
  head.writeUInt16LE(1, 22)
  head.writeUInt32LE(rate, 24)
  head.writeUInt32LE(rate, 28)
  head.writeUInt16LE(1, 32)
  head.writeUInt16LE(8, 34)
  head.write('data', 36)
  head.writeUInt32LE(sound.length, 40)
  return Buffer.concat([head, sound])
}
