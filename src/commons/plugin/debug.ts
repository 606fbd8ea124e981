import { indexApi } from '@/api/home'
import { http } from '../network/http'
import type { PluginOptions } from './plugins'

export type PickerMode = 'android' | 'ios'

/** Answers for the shell's picker in a browser that has none, as the platform of `mode` would. For developers only. */
export function startPluginForDebug({ androidSuc, iosSuc, iosFailed }: PluginOptions, mode: PickerMode) {
  const input = Object.assign(document.createElement('input'), { type: 'file' })
  input.onchange = async () => {
    const form = new FormData()
    form.append('file', input.files![0])
    if (mode === 'android') androidSuc?.('1')
    else iosSuc?.('0')
    try {
      const { body } = await http.post<object[]>(indexApi().homeImgUpload_URL, form)
      if (mode === 'android') androidSuc?.(JSON.stringify([body]))
      else iosSuc?.(body[0])
    } catch {
      if (mode === 'android') androidSuc?.('0')
      else iosFailed?.('upload failed')
    }
  }
  input.click()
}
