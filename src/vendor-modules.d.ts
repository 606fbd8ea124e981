/**
 * Types the slim socket.io client build for connecting, listening and closing; payloads stay
 * unchecked.
 */
declare module 'socket.io-client/dist/socket.io.slim.js' {
  interface Socket {
    on: (event: string, listener: (payload: any) => void) => void
    close: () => void
  }
  const io: (address: string, options: { path: string; transports: string[]; forceNew: boolean }) => Socket
  export default io
}
