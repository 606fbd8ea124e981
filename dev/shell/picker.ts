/** The shell's media picker: the person chooses files, the shell uploads them under the login that `setCookie` gave it. */
interface Item { type: 'photo' | 'video' | 'file', url: string, num?: number, canSelNum?: number, videoNeedProgress?: boolean }

let cookie = ''
export const setCookie = (text: string) => { cookie = text }

const login = () => {
  const text = cookie || document.cookie.split('; ').find(pair => pair.startsWith('authorization=')) || ''
  const token = text.slice(text.indexOf('=') + 1)
  return token.includes('__') ? token : `Bearer__${token}`
}

const accepts = { photo: 'image/*', video: 'video/*', file: '*/*' }

const chooseFiles = (items: Item[]) => new Promise<File[]>(resolve => {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: items.map(({ type }) => accepts[type]).join(','),
    multiple: items.some(({ num, canSelNum }) => (num ?? canSelNum ?? 1) > 1),
  })
  input.onchange = () => resolve([...input.files!])
  input.oncancel = () => resolve([])
  input.click()
})

const upload = (file: File, url: string, progress?: (percent: number) => void) => new Promise<object[]>((resolve, reject) => {
  const form = new FormData()
  form.append('file', file)
  const request = new XMLHttpRequest()
  request.open('POST', url)
  request.setRequestHeader('Authorization', login())
  request.upload.onprogress = ({ loaded, total }) => progress?.(Math.floor(loaded / total * 100))
  request.onerror = reject
  request.onload = () => request.status === 200 ? resolve(JSON.parse(request.responseText)) : reject(new Error(`status ${request.status}`))
  request.send(form)
})

const itemFor = (file: File, items: Item[]) => {
  const type = file.type.startsWith('image/') ? 'photo' : file.type.startsWith('video/') ? 'video' : 'file'
  return items.find(item => item.type === type) ?? items[0]
}

interface Answers { cancelled?: () => void, started: () => void, progress?: (percent: number) => void, failed: () => void, uploaded: (records: object[][]) => void }

export async function pickAndUpload(items: Item[], { cancelled, started, progress, failed, uploaded }: Answers) {
  const files = await chooseFiles(items)
  if (!files.length) return cancelled?.()
  started()
  try {
    uploaded(await Promise.all(files.map(file => {
      const item = itemFor(file, items)
      return upload(file, item.url, item.videoNeedProgress ? progress : undefined)
    })))
  } catch {
    failed()
  }
}
