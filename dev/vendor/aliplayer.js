/** Plays in the place of the vendor's web player, with the members that the client uses. */
window.Aliplayer = class {
  constructor({ id, source, cover, autoplay, mute }) {
    this.tag = Object.assign(document.createElement('video'), { src: source, poster: cover ?? '', autoplay, muted: mute, playsInline: true })
    this.tag.style.cssText = 'width:100%;height:100%;object-fit:contain'
    document.getElementById(id).append(this.tag)
  }
  on(event, listener) { this.tag.addEventListener(event, listener) }
  play() { void this.tag.play() }
  pause() { this.tag.pause() }
  dispose() { this.tag.remove() }
}
