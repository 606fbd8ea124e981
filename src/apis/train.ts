import { trainAPI } from '@/api/train'
import { http } from '@/commons/network/http'

export interface ClassSignIn { signId: string, classId: string, timeStamp: string }

/** The record has no id when the member had signed in before. */
export const signInToClass = (signIn: ClassSignIn) => http.post<{ id?: string }>(trainAPI.signIn, signIn, { emulateJSON: true }).then(({ body }) => body)
/** 1: the member's arrival is recorded. */
export const reportToClass = (classId: string) => http.post<number>(trainAPI.report, { classId }, { emulateJSON: true }).then(({ body }) => Number(body))
