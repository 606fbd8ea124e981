/** Plays in the place of the vendor's web player, with the members and element classes that the client uses. */
window.Aliplayer = class {
  constructor({ id, source, cover, autoplay, mute }) {
    this.tag = Object.assign(document.createElement('video'), { src: source, poster: cover ?? '', autoplay, muted: mute, playsInline: true })
    this.tag.style.cssText = 'width:100%;height:100%;object-fit:contain'
    this.controls = Object.assign(document.createElement('div'), { className: 'prism-controlbar' })
    this.controls.append(
      this.button('prism-volume', () => (this.tag.muted ? '静音' : '有声'), () => { this.tag.muted = !this.tag.muted }),
      this.button('prism-fullscreen-btn', () => '全屏', () => { void this.tag.requestFullscreen() }),
    )
    document.getElementById(id).append(this.tag, this.controls)
  }
  button(className, label, act) {
    const button = Object.assign(document.createElement('button'), { className, type: 'button' })
    const show = () => { button.textContent = label() }
    button.addEventListener('click', act)
    this.tag.addEventListener('volumechange', show)
    show()
    return button
  }
  on(event, listener) { this.tag.addEventListener(event, listener) }
  play() { void this.tag.play() }
  pause() { this.tag.pause() }
  dispose() {
    this.tag.remove()
    this.controls.remove()
  }
}
