import type { Server } from 'node:http'
import type { Request, Response, Router } from 'express'

/** Everything the stand-in remembers, by feature. Features extend it. */
export interface PlatformState {}

/** What a request tells about who asks. */
declare module 'express-serve-static-core' {
  interface Request {
    /** Id of the signed-in member. */
    memberId?: string
    /** The body or query came encrypted and has been opened. */
    sealed?: boolean
  }
}

export interface LoggedRequest {
  method: string
  path: string
  query: Record<string, unknown>
  body: unknown
  headers: Record<string, string | string[] | undefined>
  companyName?: string
  status?: number
}

/** Lets a test spoil the next calls whose path contains `path`, or ends with it where a "$" follows. */
export interface Disturbance {
  path: string
  method?: string
  times?: number
  delay?: number
  status?: number
  errorCode?: number
  /** Nobody hears the request. */ drop?: boolean
  /** The server does it, but its answer gets lost. */ lose?: boolean
  /** Lists hold rows that can't be shown. */ broken?: boolean
}

export interface Platform {
  state: PlatformState
  origin: string
  requests: LoggedRequest[]
  unhandled: string[]
  /** Builds the state anew. */
  reset: () => void
  disturb: (disturbance: Disturbance) => void
  env: Record<string, string>
}

export interface Feature<Key extends keyof PlatformState = keyof PlatformState> {
  key: Key
  /** `state` holds what the features before this one seeded. */
  seed: (state: PlatformState) => PlatformState[Key]
  routes?: (api: Router, platform: Platform) => void
  /** Addresses outside the API, before the client's own files. */
  site?: (site: Router, platform: Platform) => void
  sockets?: (server: Server, platform: Platform) => void
  /** What a test may ask of this feature through `/__dev/do`. */
  actions?: Record<string, (platform: Platform, payload: any) => unknown>
}

/** Answered with its status and code; anything else that a route throws is a 500. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly errorCode: number,
    message = '',
  ) {
    super(message)
  }
}

export const refuse = (status: number, errorCode: number, message?: string): never => {
  throw new ApiError(status, errorCode, message)
}

/** The signed-in member's id, or a 401. */
export const memberOf = (request: Request): string => request.memberId ?? refuse(401, 401, 'not signed in')

/** What is sent again under its key, after an answer got lost, is there once. */
export const isNew = (sent: { sendKey?: string }[], key?: string) =>
  !key || !sent.some(({ sendKey }) => sendKey === key)

/** Refuses a payload that had to be encrypted and was not. */
export const needSealed = (request: Request) => {
  if (!request.sealed) refuse(400, 40010, 'payload must be encrypted')
}

/** One page of a list, in the form that all lists answer. */
export function pageOf<T>(request: Request, rows: T[]) {
  const page = Math.max(1, Number(request.query.page) || 1)
  const pageSize = Math.max(1, Number(request.query.pageSize) || 10)
  return { items: rows.slice((page - 1) * pageSize, page * pageSize), recordCount: rows.length, page, pageSize }
}

/** Sends what lies under "/files/". The client's pages turn redirects into https, which this server doesn't speak. */
export async function sendStored(request: Request, response: Response, path: string) {
  const file = await fetch(`http://${request.get('host')}/files/${path}`)
  sendUploaded(
    request,
    response.status(file.status),
    file.headers.get('Content-Type') ?? '',
    Buffer.from(await file.arrayBuffer()),
  )
}

/**
 * What people have handed in never acts in the name of who opens it: a page among it runs in an origin of its own, and not
 * at all where its address holds a login. A playlist could send that login to any host.
 */
export function sendUploaded({ query }: Request, response: Response, contentType: string, content?: Buffer) {
  const holdsLogin = 'access_token' in query
  if (holdsLogin && /^\uFEFF?#EXTM3U/.test(String(content?.subarray(0, 10)))) refuse(403, 403, 'no playlists')
  response.type(contentType || 'application/octet-stream').set('X-Content-Type-Options', 'nosniff')
  const type = String(response.get('Content-Type'))
  if (/html|[/+]x[ms]l\b/i.test(type))
    response.set('Content-Security-Policy', holdsLogin ? 'sandbox' : 'sandbox allow-scripts')
  // Framed in a text they have no origin.
  if (/^(video|audio|image)\//i.test(type)) response.set('Access-Control-Allow-Origin', '*')
  response.send(content)
}

export type { Request, Response, Router }
