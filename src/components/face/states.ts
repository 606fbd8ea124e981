/** What the dialog shows under the photo, by the number of its state. */
export type FaceState = number | '1-1'
export interface StateLine {
  text: string
  look: 'done' | 'failed' | 'busy'
}

const line = (text: string, look: StateLine['look']): StateLine => ({ text, look })

export const stateLines: Record<string, StateLine | undefined> = {
  0: line('faceVerifyFail', 'failed'),
  1: line('faceed', 'done'),
  '1-1': line('takePhotoFaceed', 'done'),
  2: line('faceVerifying', 'busy'),
  3: line('faceVerifyFail', 'failed'),
  4: line('serverBusy', 'failed'),
  5: line('faceVerifyError', 'failed'),
  6: line('faceVerifyError', 'failed'),
  7: line('faceVerifyError', 'failed'),
  8: line('faceVerifySuccess', 'done'),
  9: line('uploading', 'busy'),
  10: line('uploading', 'failed'),
  11: line('netOffline', 'failed'),
  12: line('faceVerifyError', 'failed'),
}

/** State of the dialog after a refused registration, by error code. */
export const refusedRegistration = (code: string): FaceState => ({ 20151: 3, 20100: 0, 90137: 12 })[code] ?? 4
