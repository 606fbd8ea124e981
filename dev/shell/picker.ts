/** The shell's media picker: the person chooses files, the shell uploads them under the login that `setCookie` gave it. */
interface Item {
  type: 'photo' | 'video' | 'file'
  url: string
  num?: number
  canSelNum?: number
  videoNeedProgress?: boolean
  keepRecordVideo?: boolean
  picUrl?: string
}

let cookie = ''
export const setCookie = (text: string) => {
  cookie = text
}

/**
 * Both the pair and the bare token are taken: `authorization=Bearer__abc` gives `Bearer__abc`, and
 * a plain `abc` gets the prefix.
 */
const login = () => {
  const text = cookie || document.cookie.split('; ').find(pair => pair.startsWith('authorization=')) || ''
  const token = text.replace(/^authorization=/, '')
  return token.includes('__') ? token : `Bearer__${token}`
}

const accepts = { photo: 'image/*', video: 'video/*', file: '*/*' }

const chooseFiles = (items: Item[]) =>
  new Promise<File[]>(resolve => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: items.map(({ type }) => accepts[type]).join(','),
      multiple: items.some(({ num, canSelNum }) => (num ?? canSelNum ?? 1) > 1),
    })
    input.onchange = () => resolve([...input.files!])
    // An empty list is how `pickAndUpload` learns of a cancelled choice; without this the promise
    // would stay pending.
    input.oncancel = () => resolve([])
    input.click()
  })

const upload = (file: File, url: string, progress?: (percent: number) => void) =>
  new Promise<object[]>((resolve, reject) => {
    const form = new FormData()
    form.append('file', file)
    const request = new XMLHttpRequest()
    request.open('POST', url)
    request.setRequestHeader('Authorization', login())
    request.upload.onprogress = ({ loaded, total }) => progress?.(Math.floor((loaded / total) * 100))
    request.onerror = reject
    request.onload = () =>
      request.status === 200 ? resolve(JSON.parse(request.responseText)) : reject(new Error(`status ${request.status}`))
    request.send(form)
  })

/**
 * A PDF looks for the `file` item; when there is none it goes to the first item, whatever its
 * type.
 */
const itemFor = (file: File, items: Item[]) => {
  const type = file.type.startsWith('image/') ? 'photo' : file.type.startsWith('video/') ? 'video' : 'file'
  return items.find(item => item.type === type) ?? items[0]
}

/** A picture out of the video: here one that says what it is. */
async function drawCover(video: File): Promise<File> {
  const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 180 })
  const context = canvas.getContext('2d')!
  context.fillStyle = '#35526e'
  context.fillRect(0, 0, 320, 180)
  context.fillStyle = '#fff'
  context.font = '20px sans-serif'
  context.fillText(video.name, 20, 96)
  const picture = await new Promise<Blob | null>(resolve => {
    canvas.toBlob(resolve, 'image/jpeg')
  })
  return new File([picture!], `${video.name}.jpg`, { type: 'image/jpeg' })
}

interface Answers {
  cancelled?: () => void
  started: () => void
  progress?: (percent: number) => void
  failed: () => void
  uploaded: (records: object[][], isCover?: boolean) => void
}

/** The cover of a film is sent after it. */
export async function pickAndUpload(items: Item[], { cancelled, started, progress, failed, uploaded }: Answers) {
  const files = await chooseFiles(items)
  if (!files.length) return cancelled?.()
  started()
  try {
    // `Promise.all` keeps the order of the files, one array of records for each, and they are
    // reported in a single call. One failed upload sends the whole choice to `failed`.
    uploaded(
      await Promise.all(
        files.map(async file => {
          const item = itemFor(file, items)
          const records = await upload(file, item.url, item.videoNeedProgress ? progress : undefined)
          return item.keepRecordVideo
            ? records.map(record => ({ ...record, localPath: `/storage/films/${file.name}` }))
            : records
        }),
      ),
    )
    // The first video chosen gets a cover, and no other. It goes to the item's `picUrl`, else to
    // the photo item's address, else to where the video went.
    const video = files.find(({ type }) => type.startsWith('video/'))
    const item = video && itemFor(video, items)
    if (item)
      uploaded(
        [
          await upload(
            await drawCover(video),
            item.picUrl ?? items.find(({ type }) => type === 'photo')?.url ?? item.url,
          ),
        ],
        true,
      )
  } catch {
    // A cover that fails lands here too, so `failed` can follow an `uploaded` that has already
    // delivered the files.
    failed()
  }
}
