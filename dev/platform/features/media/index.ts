import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { courseAPI } from '../../../../src/api/study'
import { sysAPI } from '../../../../src/api/system'
import { refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { partsOf, spokenFile, subtitleFiles } from './renditions'

interface Grant {
  memberId?: string
  id: string
  until: number
}

declare module '../../platform' {
  interface PlatformState {
    media: { grants: Map<string, Grant>; tokenSeconds: number }
  }
}

const at = (name: string) => fileURLToPath(new URL(`files/${name}`, import.meta.url))
/** Clips in questions of exams and practice: no course has them. */
const questionClips = ['9801', '9802', 'AUDIOID']
const clips = ['sd', 'hd', 'od', 'audio']
const plain = [...clips.map(name => `${name}.mp4`), 'upright.mp4', 'audio.mp3', 'cues.zh.json', 'cues.en.vtt']

/** Players load pieces without the client's headers: the login travels as a cookie or in the address. */
function askedBy({ state }: { state: PlatformState }, request: Request) {
  const cookie = /(?:^|; )authorization=[^;]*?__([^;]*)/.exec(request.get('Cookie') ?? '')?.[1]
  return {
    token: String(request.query.access_token ?? ''),
    memberId: request.memberId ?? state.members.sessions.get(cookie ?? ''),
  }
}

/**
 * A playlist and its pieces play with a token that was made for this file: by this member, or by the guest who shows it.
 * A token for an attachment opens all its renditions, one for a rendition only that.
 */
function needGrant(platform: { state: PlatformState }, request: Request, file: string, name: string) {
  const { token, memberId } = askedBy(platform, request)
  if (questionClips.includes(file) && memberId) return
  const isOpen = [...platform.state.media.grants].some(
    ([key, grant]) =>
      grant.until > Date.now() &&
      (grant.memberId ? grant.memberId === memberId : key === token) &&
      (grant.id === file ||
        (grant.id.includes('-') && partsOf(grant.id).file === file && partsOf(grant.id).name === name)),
  )
  if (!isOpen) refuse(403, 403, 'no playback token for this file')
}

/** The lesson as video, as sound and as text, plain and in pieces. */
export const media: Feature<'media'> = {
  key: 'media',
  seed(state) {
    state.files.items.push(
      {
        id: subtitleFiles.origin,
        filename: '字幕.json',
        url: 'media/cues.zh.json',
        extention: 'json',
        contentType: 'application/json',
        size: 2404,
      },
      {
        id: subtitleFiles.en,
        filename: 'subtitles.vtt',
        url: 'media/cues.en.vtt',
        extention: 'vtt',
        contentType: 'text/vtt',
        size: 2237,
      },
      {
        id: spokenFile,
        filename: '朗读.mp3',
        url: 'media/spoken/audio.mp3',
        extention: 'mp3',
        contentType: 'audio/mp3',
        size: 362601,
      },
      // Clips in the questions of exams and of practice.
      {
        id: '9801',
        filename: '收银流程.mp4',
        url: 'media/9801/sd.mp4',
        extention: 'mp4',
        contentType: 'video/mp4',
        size: 626564,
      },
      // A film of the company's knowledge, which plays by a token as those of courses do.
      {
        id: '9804',
        filename: '收银流程.mp4',
        url: 'media/9804/sd.mp4',
        extention: 'mp4',
        contentType: 'video/mp4',
        size: 626564,
      },
      ...['9802', 'AUDIOID'].map(id => ({
        id,
        filename: '录音.mp3',
        url: `media/${id}/audio.mp3`,
        extention: 'mp3',
        contentType: 'audio/mp3',
        size: 362601,
      })),
    )
    return { grants: new Map(), tokenSeconds: 300 }
  },
  routes(api, platform) {
    const { state } = platform
    for (const path of [courseAPI().createM3u8Token, courseAPI().createCloudFileM3u8Token, sysAPI().createM3u8Token]) {
      api.get(`/${path}`, (request, response) => {
        const id = String(request.query.attachmentId ?? '') || refuse(400, 40003, 'no attachment')
        if (questionClips.includes(id)) refuse(422, 40003, 'no file of a course')
        const token = randomUUID()
        state.media.grants.set(token, {
          memberId: request.memberId,
          id,
          until: Date.now() + state.media.tokenSeconds * 1000,
        })
        response.json(token)
      })
    }

    const playlist = async (request: Request, name: string, pieces: string) => {
      if (!clips.includes(name)) refuse(404, 404, 'no such playlist')
      const token = request.query.access_token ? `?access_token=${String(request.query.access_token)}` : ''
      return (await readFile(at(`${name}.m3u8`), 'utf8')).replaceAll(`${name}.mp4`, pieces + token)
    }
    for (const path of [courseAPI().cloudFileM3u8Url, courseAPI().guestM3u8Url, sysAPI().m3u8Url]) {
      api.get(`/${path}`, async (request, response) => {
        const { file, name } = partsOf(String(request.query.attachmentId))
        needGrant(platform, request, file, name)
        response
          .type('application/vnd.apple.mpegurl')
          .send(await playlist(request, name, `/files/media/${file}/${name}/piece.mp4`))
      })
    }
    api.get('/files/media/:file/:name/index.m3u8', async (request, response) => {
      const { file, name } = request.params
      needGrant(platform, request, file, name)
      response.type('application/vnd.apple.mpegurl').send(await playlist(request, name, 'piece.mp4'))
    })
    api.get('/files/media/:file/:name/piece.mp4', (request, response) => {
      const { file, name } = request.params
      needGrant(platform, request, file, name)
      response.sendFile(clips.includes(name) ? at(`${name}.mp4`) : refuse(404, 404, 'no such clip'))
    })
    api.get('/files/media/*path', ({ params: { path } }, response) => {
      const name = String(path.at(-1))
      response.sendFile(plain.includes(name) ? at(name) : refuse(404, 404, 'no such clip'))
    })
    // Stands in for scripts that the player's maker serves.
    const scripts = {
      'aliplayer.js': '../../../vendor/aliplayer.js',
      'aliplayer.css': '../../../vendor/aliplayer.css',
      'hls.js': '../../../../node_modules/hls.js/dist/hls.light.min.js',
    }
    for (const [name, file] of Object.entries(scripts))
      api.get(`/files/vendor/${name}`, (_request, response) => {
        response.sendFile(fileURLToPath(new URL(file, import.meta.url)))
      })
  },
  /** A guest has no settings that name the file server: their client asks the backend itself. */
  site(site) {
    site.get('/media/*path', ({ params: { path } }, response) => {
      const name = String(path.at(-1))
      response.sendFile(plain.includes(name) ? at(name) : refuse(404, 404, 'no such clip'))
    })
  },
  actions: {
    /** Seconds that new playback tokens live; those that are out end at once. */
    shortenPlaybackTokens: ({ state }, { seconds = 1 }) => {
      state.media.tokenSeconds = seconds
      for (const grant of state.media.grants.values()) grant.until = Math.min(grant.until, Date.now() + seconds * 1000)
    },
  },
}
