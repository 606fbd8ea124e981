import { loadScript } from '@/commons/network/loadScript'

const loading = new Map<string, Promise<void>>()

/** Loads a vendor's script when a room needs it, once; a failed load is tried again at the next call. */
export function loadVendorScript(address: string): Promise<void> {
  const known = loading.get(address)
  if (known) return known
  const load = new Promise<void>((resolve, reject) => {
    if (!address) return reject(new Error('This build names no address for the script of this live room.'))
    loadScript({
      src: address,
      onload: loaded => (loaded ? resolve() : reject(new Error(`The script at ${address} can't be loaded.`))),
    })
  })
  loading.set(address, load)
  load.catch(() => loading.delete(address))
  return load
}
