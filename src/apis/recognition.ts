/*
 * Finds a company's platform, logs in by face, and reads, stores or deletes the member's face.
 * Photos come in as data addresses and are cut to their Base64 part before they leave.
 */
import { asLogin, type LoginResult } from './login'
import { recognitionAPI } from '@/api/recognition'
import { http } from '@/commons/network/http'

/** 0: done, or there. */
interface FaceAnswer {
  error_code: number
}
/**
 * The code may come as 0 or "0"; as a number it can be compared strictly.
 */
const readFace = ({ data }: { data: FaceAnswer }): FaceAnswer => ({ ...data, error_code: Number(data.error_code) })

/** Photos travel as the Base64 part of their data address. */
const imageOf = (photo: string) => photo.slice(photo.indexOf(',') + 1)

export const findPlatform = async (companyName: string) =>
  (await http.get<{ result: boolean }>(recognitionAPI.platform, { params: { companyName } })).data.result
/**
 * `data:image/png;base64,AAAA` leaves as `AAAA`. Text without a comma goes whole, since `indexOf`
 * gives -1 and the slice then starts at 0.
 */
export const faceLogin = async (companyName: string, photo: string) =>
  asLogin(
    (await http.post<LoginResult>(recognitionAPI.login, { companyName, imageStr: imageOf(photo), encrypt: true })).data,
  )

export const getFace = async () => readFace(await http.get<FaceAnswer>(recognitionAPI.face))
export const addUpdateFace = async (photo: string, operateType = '') =>
  readFace(await http.post<FaceAnswer>(recognitionAPI.face, { operateType, imageStr: imageOf(photo) }))
export const deleteFace = async () => readFace(await http.delete<FaceAnswer>(recognitionAPI.face))

/** The server takes a new face only soon after this. `status` 0: wrong password. */
export const validatePassword = async (accessSecret: string) =>
  (await http.post<{ status: number }>(recognitionAPI.validatePassword, { accessSecret, encrypt: true })).data
