import MD5 from 'crypto-js/md5'
import { config } from '@/commons/config'
import { tryJson } from '@/commons/network/json'
import { serverNow } from '@/commons/utils/serverClock'

/** An account of the room's vendor. The secrets stay out of logs and screens. */
export interface KeySet {
  appKey: string
  secretKey: string
  appSecretKey: string
}

export interface JoinRequest {
  roomid: string | number
  account: string | number
  username: string
  email?: string
}

/** A message as the vendor's script delivers it; all but its text may be missing. */
export interface VhallMessage {
  id?: string
  account_id?: string
  /** 1: a line of the room itself. */
  msgType?: number
  content?: string
  avatar?: string
  nick_name?: string
  user_role?: string | number
  date_time?: string
  created_at?: string
  img_urls?: string[]
  answer?: unknown
  subs?: VhallAnswer[]
  is_cancelled?: number
  /** The question's long list of answers is folded. */
  viewAll?: boolean
}
export interface VhallAnswer {
  nick_name?: string
  role_name?: string | number
  created_at?: string
  /** 1: for everybody. */ is_open?: number
  content?: string
}
export interface SignNotice {
  title: string
  /** Seconds. */ sign_show_time: number
  sign_id: string
}

export interface VhallDocument {
  zoomIn: () => void
  zoomOut: () => void
}

export interface VhallEvents {
  ready: {
    online: number
    /** Questions are open. */ question: boolean
    chats: VhallMessage[]
    questions: VhallMessage[]
  }
  error: { code: number }
  chat: VhallMessage
  question: VhallMessage
  online: number
  announcement: { content: string }
  sign: SignNotice
  signed: void
  signFailed: void
  /** 1: everybody is muted; otherwise only this member. */
  disableChat: number
  permitChat: void
  over: void
}

/** The members of the vendor's room that the client uses. */
export interface VhallInstance {
  doc?: VhallDocument
  on: <K extends keyof VhallEvents>(event: K, listener: (data: VhallEvents[K]) => void) => void
  sendChat: (text: string, answered: (error?: number) => void) => void
  sendQuestion: (text: string, answered: (error?: number) => void) => void
  sendSign: (id: string) => void
  destroy: () => void
}

declare global {
  interface Window {
    VhallSDK?: new (options: object) => VhallInstance
  }
}

/** The environment is named by the first label of the company's host. */
function chosenKeys(): KeySet {
  const sets = tryJson<Partial<Record<string, KeySet>>>(config.vhallKeys, {})
  const label = /^https:\/\/([^./:]+)/.exec(window._domain_ ?? '')?.[1] ?? ''
  return (
    Object.entries(sets).find(([name]) => name === label)?.[1] ??
    sets.production ?? { appKey: '', secretKey: '', appSecretKey: '' }
  )
}

/** The key set of this start of the client. */
export const sdkKey: Readonly<KeySet> = chosenKeys()

/** Enters a room: a new instance of the vendor's script, with parameters signed for this moment. */
export function VHSDKInstance({ roomid, account, username, email = '' }: JoinRequest): VhallInstance {
  // The order is that of the signature.
  const signed = {
    account,
    app_key: sdkKey.appKey,
    email,
    roomid,
    signedat: Math.floor(serverNow() / 1000) * 1000,
    username,
  }
  const text = Object.entries(signed)
    .map(([name, value]) => `${name}${value}`)
    .join('')
  return new window.VhallSDK!({
    ...signed,
    sign: MD5(sdkKey.secretKey + text + sdkKey.secretKey).toString(),
    docContent: '#eVhallDocument',
    videoContent: '#eVhallVideo',
    plugins: ['chat', 'doc', 'player', 'interactTools'],
    x5_video_fullscreen: true,
    x5_video_type: true,
    sign_type: 0,
  })
}
