/*
 * Turns the sentences of a lesson into clips: speech and a picture for each sentence, joined into
 * a video per definition, a sound clip, a short upright clip and two files of subtitles. The steps
 * run from top to bottom and build on each other. Speech comes first, since its measured length
 * decides how long a slide stands and when a subtitle shows. Half-done files lie in a temporary
 * folder under the number of their sentence, and only results go to the target folder.
 */
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { chromiumPath } from '../chromium'
import { lesson } from './lesson'

/**
 * Makes the clips of the stand-in server from the text in lesson.ts: npx tsx dev/media/make.ts
 * Needs ffmpeg, espeak-ng and a Chinese font; the results are part of the repository.
 */
const target = fileURLToPath(new URL('../platform/features/media/files/', import.meta.url))
const work = mkdtempSync(join(tmpdir(), 'media-'))
const at = (name: string) => join(work, name)
/**
 * Runs inside the work folder, so plain names mean files there, and results for the target need
 * their full path. A failing ffmpeg throws and ends the script.
 */
const ffmpeg = (...args: string[]) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...args], { cwd: work })
mkdirSync(target, { recursive: true })

/**
 * Name, height, label in the picture and crf, where a lower number means better quality. Slides
 * are 1280 by 720, so a height of 360 gives a width of 640.
 */
const definitions = [
  ['sd', 360, '标清', 37],
  ['hd', 540, '高清', 36],
  ['od', 720, '原画', 35],
] as const

/** Seconds of silence after each sentence, in which a listener can follow. */
const pause = 2.1

/**
 * One entry per sentence. `index` starts anew under each heading, while the place in this list
 * numbers the files: the first sentence of the second heading has index 0 and place 3.
 */
const spoken = lesson.flatMap(({ heading, sentences }, page) =>
  sentences.map(([zh, en], index) => ({ heading, page, index, count: sentences.length, zh, en })),
)
/**
 * The length of each sentence with its silence, measured on the finished file, because the voice
 * decides how long it speaks.
 */
const seconds = spoken.map(({ zh }, index) => {
  execFileSync('espeak-ng', ['-v', 'cmn-latn-pinyin', '-s', '165', '-w', at(`${index}.raw.wav`), zh])
  ffmpeg('-i', `${index}.raw.wav`, '-af', `apad=pad_dur=${pause}`, '-ar', '16000', `${index}.wav`)
  // ffprobe answers with bytes that end in a line break; Number() reads them as text and ignores
  // the break.
  return Number(
    execFileSync('ffprobe', ['-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', at(`${index}.wav`)]),
  )
})

let clock = 0
/**
 * A subtitle ends where the silence begins. Sentences of 5.1 and 6.1 seconds give 0 to 3000 and
 * 5100 to 9100. The clock itself is never rounded, so errors don't add up.
 */
const cues = spoken.map(({ zh, en }, index) => {
  const start = Math.round(clock * 1000)
  clock += seconds[index]
  return { start, end: Math.round((clock - pause) * 1000), zh, en }
})
console.log(`${spoken.length} sentences, ${clock.toFixed(1)} s`)

/**
 * Sizes follow the width, so the narrow upright slide needs larger shares of it. The list of hues
 * has one entry per heading: a seventh heading needs a seventh hue. The dots are lit up to the
 * current sentence.
 */
const slide = ({ heading, page, index, count, zh }: (typeof spoken)[number], upright: boolean) => `<style>
  body { display: flex; flex-direction: column; justify-content: center; box-sizing: border-box; height: 100vh; margin: 0; padding: 0 9vw; background: hsl(${[212, 152, 350, 22, 262, 190][page]} 42% 30%); color: #fff; font-family: 'Noto Sans CJK SC', sans-serif }
  h1 { margin: 0 0 3vw; font-size: ${upright ? 10 : 6.4}vw } p { margin: 0; font-size: ${upright ? 6.4 : 3.6}vw; line-height: 1.6; opacity: .9 }
  i { display: inline-block; width: 2vw; height: 2vw; margin: 5vw 1.4vw 0 0; border-radius: 50%; background: #fff; opacity: .3 } i.on { opacity: 1 }
</style><h1>${heading}</h1><p>${zh}</p><div>${Array.from({ length: count }, (_, dot) => `<i class="${dot <= index ? 'on' : ''}"></i>`).join('')}</div>`

const browser = await chromium.launch({ executablePath: chromiumPath(), args: ['--no-sandbox'] })
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } })
for (const [index, sentence] of spoken.entries()) {
  await page.setContent(slide(sentence, false))
  await page.screenshot({ path: at(`${index}.png`) })
}
await page.setViewportSize({ width: 360, height: 640 })
// Sentence 13 is the second one about putting out a fire. The upright clip below takes its sound
// from the start of cues[13], so both numbers have to change together.
await page.setContent(slide(spoken[13], true))
await page.screenshot({ path: at('upright.png') })
await browser.close()

// The last picture is named twice, because the concat format may otherwise drop the duration of
// the last entry.
writeFileSync(
  at('slides.txt'),
  spoken.map((_, index) => `file ${index}.png\nduration ${seconds[index]}\n`).join('') +
    `file ${spoken.length - 1}.png\n`,
)
writeFileSync(at('speech.txt'), spoken.map((_, index) => `file ${index}.wav\n`).join(''))
// Loudness is evened out over the whole speech, not per sentence. The filter can raise the sample
// rate, so it is set back to 16000.
ffmpeg('-f', 'concat', '-i', 'speech.txt', '-af', 'loudnorm', '-ar', '16000', 'speech.wav')
const speech = ['-c:a', 'aac', '-ac', '1', '-ar', '16000', '-b:a', '16k']
const font = 'font=Noto Sans CJK SC:fontcolor=white@0.8:fontsize=h/16'
/**
 * At 10 pictures a second, 60 pictures between key frames make 6 seconds, the length of a piece in
 * inPieces. Extra key frames at scene changes are off, so pieces can be cut evenly. Change these
 * numbers together.
 */
const picture = (crf: number) => [
  '-r',
  '10',
  '-c:v',
  'libx264',
  '-preset',
  'veryslow',
  '-tune',
  'stillimage',
  '-pix_fmt',
  'yuv420p',
  '-crf',
  String(crf),
  '-g',
  '60',
  '-keyint_min',
  '60',
  '-sc_threshold',
  '0',
]
/** One file serves both ways: as a plain clip, and in pieces by the byte ranges that its playlist names. */
const inPieces = [
  '-f',
  'hls',
  '-hls_time',
  '6',
  '-hls_playlist_type',
  'vod',
  '-hls_segment_type',
  'fmp4',
  '-hls_flags',
  'single_file',
]

/**
 * The playlist names its media file in the URI of the header and again for each piece, so the new
 * name has to replace all of them. Copying the content also works where the temporary folder is on
 * another disk, which a rename can't cross.
 */
function keep(name: string) {
  const list = readFileSync(at(`${name}.m3u8`), 'utf8')
  const file = /URI="([^"]+)"/.exec(list)![1]
  renameSync(at(file), at(`${name}.mp4`))
  writeFileSync(join(target, `${name}.m3u8`), list.replaceAll(file, `${name}.mp4`))
  writeFileSync(join(target, `${name}.mp4`), readFileSync(at(`${name}.mp4`)))
}

for (const [name, height, label, crf] of definitions) {
  // A clock and the definition in the picture show where a player really is, and what it really plays.
  const marks = `scale=-2:${height},drawtext=${font}:x=w*0.09:y=h*0.07:text='%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}',drawtext=${font}:x=w*0.91-tw:y=h*0.07:text='${label}'`
  ffmpeg(
    '-f',
    'concat',
    '-i',
    'slides.txt',
    '-i',
    'speech.wav',
    '-vf',
    `fps=10,${marks}`,
    ...picture(crf),
    ...speech,
    '-t',
    clock.toFixed(2),
    ...inPieces,
    `${name}.m3u8`,
  )
  keep(name)
}
ffmpeg('-i', 'speech.wav', '-vn', ...speech, ...inPieces, 'audio.m3u8')
keep('audio')
ffmpeg('-i', 'speech.wav', '-ac', '1', '-b:a', '16k', '-ar', '16000', join(target, 'audio.mp3'))
// The still picture loops without end, so `-t` has to stop it after 12 seconds. `-ss` stands
// before the speech and moves only that input. `+faststart` puts the index in front, so playing
// can begin before the file is complete.
ffmpeg(
  '-loop',
  '1',
  '-i',
  'upright.png',
  '-ss',
  String(cues[13].start / 1000),
  '-i',
  'speech.wav',
  '-vf',
  `fps=10,drawtext=${font}:x=w*0.09:y=h*0.07:text='%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}'`,
  ...picture(30),
  ...speech,
  '-t',
  '12',
  '-movflags',
  '+faststart',
  join(target, 'upright.mp4'),
)

const write = (name: string, rows: object[]) => {
  writeFileSync(join(target, name), `[\n${rows.map(row => `  ${JSON.stringify(row)}`).join(',\n')}\n]\n`)
}
write(
  'cues.zh.json',
  cues.map(({ start, end, zh }) => ({ text: zh, start, end })),
)
/**
 * Cuts the time out of an ISO date: 83500 becomes 00:01:23.500. This holds for less than 24 hours.
 */
const stamp = (ms: number) => new Date(ms).toISOString().slice(11, 23)
writeFileSync(
  join(target, 'cues.en.vtt'),
  `WEBVTT\n\n${cues.map(({ start, end, en }) => `${stamp(start)} --> ${stamp(end)}\n${en}\n`).join('\n')}`,
)
rmSync(work, { recursive: true })
