/*
 * Joins a whiteboard room through a vendor script, which is loaded only while its constructor is
 * missing from `window`, and binds the room to the given element. The returned function takes the
 * element away first and then disconnects without waiting for the end of it.
 */
import { config } from '@/commons/config'
import { loadVendorScript } from '../../vendorScript'

interface BoardRoom {
  zoomChange: (scale: number) => void
  disableOperations: boolean
  bindHtmlElement: (element: HTMLElement | null) => void
  disconnect?: () => Promise<void>
}
declare global {
  interface Window {
    WhiteWebSdk?: new () => { joinRoom: (room: { uuid: string; roomToken: string }) => Promise<BoardRoom> }
  }
}

/** Shows the lecturer's whiteboard in an element, to be looked at only. Gives back what ends it. */
export async function showBoard({ uuid, whiteToken }: { uuid: string; whiteToken: string }, element: HTMLElement) {
  if (!window.WhiteWebSdk) await loadVendorScript(config.whiteboardScript)
  // Relies on the script having put its constructor on `window` by now.
  const room = await new window.WhiteWebSdk!().joinRoom({ uuid, roomToken: whiteToken })
  room.zoomChange(10)
  room.disableOperations = true
  room.bindHtmlElement(element)
  return () => {
    room.bindHtmlElement(null)
    void room.disconnect?.()
  }
}
