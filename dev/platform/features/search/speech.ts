/**
 * Writes a mono 16-bit WAV clip in memory: a 44-byte header, then one short tone per character.
 */
const rate = 8000

/** A short clip in place of a voice: a soft tone for each character. */
export function speak(text: string): Buffer {
  const tone = 0.09
  // 720 samples a character, capped at 40 characters: at most 28,800 samples.
  const samples = Math.floor(rate * tone) * Math.min(text.length, 40)
  const clip = Buffer.alloc(44 + samples * 2)
  clip.write('RIFF', 0)
  clip.writeUInt32LE(36 + samples * 2, 4)
  clip.write('WAVEfmt ', 8)
  clip.writeUInt32LE(16, 16)
  clip.writeUInt16LE(1, 20)
  clip.writeUInt16LE(1, 22)
  clip.writeUInt32LE(rate, 24)
  clip.writeUInt32LE(rate * 2, 28)
  clip.writeUInt16LE(2, 32)
  clip.writeUInt16LE(16, 34)
  clip.write('data', 36)
  clip.writeUInt32LE(samples * 2, 40)
  for (let index = 0; index < samples; index++) {
    const character = Math.floor(index / (rate * tone))
    const within = (index % (rate * tone)) / (rate * tone)
    // Twelve pitches from 220 to 418 Hz, chosen by character code.
    const height = 220 + (text.charCodeAt(character) % 12) * 18
    // The second sine fades each tone in and out, so neighbours join without a click.
    clip.writeInt16LE(
      Math.round(Math.sin((2 * Math.PI * height * index) / rate) * Math.sin(Math.PI * within) * 6000),
      44 + index * 2,
    )
  }
  return clip
}
