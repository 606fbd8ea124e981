/*
 * Lets members store a photo of their face and log in by face. Storing takes two steps in order:
 * confirming the password opens a window of five minutes, and within it a photo is accepted.
 * Photos are kept by member, and the routes to ask for and delete one work on the same map that
 * the login consults.
 */
import { recognitionAPI } from '../../../../src/api/recognition'
import { memberOf, needSealed, refuse, type Feature, type Platform } from '../../platform'
import { answerLogin, knowsCompany } from '../login'
import { findMember } from '../members'

interface RecognitionState {
  /** Stored photos by member. */
  faces: Map<string, string>
  /** Until when a member may store a face after the password. */
  allowed: Map<string, number>
  /** This server can't see: it takes whoever stored a face last for the person before the camera. Nobody known: nothing. */
  inFront?: string
}

declare module '../../platform' {
  interface PlatformState {
    recognition: RecognitionState
  }
}

/**
 * The Base64 text of a JPEG begins with /9j/, from the bytes FF D8 FF. The length bound sorts out
 * tiny images.
 */
const isPhoto = (image: unknown) => typeof image === 'string' && image.startsWith('/9j/') && image.length > 2000

/** Whoever confirms the password may store a face for some minutes. */
export function passesPassword(platform: Platform, memberId: string, password: unknown) {
  const isRight = findMember(platform, memberId)?.password === password
  // A new confirmation starts the five minutes afresh; a wrong password leaves a running window as
  // it is.
  if (isRight) platform.state.recognition.allowed.set(memberId, Date.now() + 5 * 60_000)
  return isRight
}

export const recognition: Feature<'recognition'> = {
  key: 'recognition',
  seed: () => ({ faces: new Map(), allowed: new Map() }),
  routes(api, platform) {
    const { state } = platform
    api.get(recognitionAPI.platform, ({ query }, response) => {
      response.json({ result: knowsCompany(platform, query.companyName) })
    })
    api.post(recognitionAPI.login, (request, response) => {
      needSealed(request)
      const { companyName, imageStr } = request.body
      const { faces, inFront } = state.recognition
      if (!knowsCompany(platform, companyName)) refuse(400, 90123, 'unknown company')
      // `faces.has` matters after a deletion: `inFront` still holds the member's id then, and
      // without this check the deleted face would still log in.
      if (!isPhoto(imageStr) || !inFront || !faces.has(inFront)) return refuse(400, 90160, 'no such face')
      response.json(answerLogin(platform, findMember(platform, inFront)!))
    })

    api.get(recognitionAPI.face, (request, response) => {
      response.json({ error_code: state.recognition.faces.has(memberOf(request)) ? 0 : 1 })
    })
    api.post(recognitionAPI.face, (request, response) => {
      const id = memberOf(request)
      // No entry counts as time 0, so a member who never confirmed the password is refused like
      // one whose minutes ran out.
      if ((state.recognition.allowed.get(id) ?? 0) < Date.now()) refuse(400, 20100, 'password first')
      // Answered with a code of its own instead of a refusal; a face stored before stays.
      if (!isPhoto(request.body.imageStr)) return void response.json({ error_code: 2 })
      state.recognition.faces.set(id, request.body.imageStr)
      state.recognition.inFront = id
      response.json({ error_code: 0 })
    })
    api.delete(recognitionAPI.face, (request, response) => {
      // `delete` tells whether there was a face, so a second deletion answers 1.
      response.json({ error_code: state.recognition.faces.delete(memberOf(request)) ? 0 : 1 })
    })
    api.post(recognitionAPI.validatePassword, (request, response) => {
      const id = memberOf(request)
      needSealed(request)
      response.json({ status: Number(passesPassword(platform, id, request.body.accessSecret)) })
    })
  },
}
