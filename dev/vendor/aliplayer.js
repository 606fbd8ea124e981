/**
 * Plays in the place of the vendor's web player. It has the members, events and element classes of the real one that the
 * client uses, and nothing that the real one lacks: a wrong call fails here as it would there.
 */
;(() => {
  // `document.currentScript` is set only while the script first runs, so the folder for `hls.js`
  // is worked out now, not when a player needs it.
  const vendorScripts = new URL('.', document.currentScript.src)
  // 125 gives `02:05` and 3725 gives `62:05`, as there are no hours. The duration is `NaN` before
  // the metadata and shows as `00:00`.
  const clock = seconds =>
    [seconds / 60, seconds % 60].map(part => String(Math.floor(part || 0)).padStart(2, '0')).join(':')
  const make = (parent, className, tag = 'div', text = '') => {
    const element = Object.assign(document.createElement(tag), { className, textContent: text })
    parent.append(element)
    return element
  }

  let playlists
  // One promise for the whole page: the first playlist fetches `hls.js`, later players share the
  // result.
  const loadPlaylists = () =>
    (playlists ??= new Promise((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), {
        src: new URL('hls.js', vendorScripts),
        onload: () => resolve(window.Hls),
        onerror: reject,
      })
      document.head.append(script)
    }))

  window.Aliplayer = class {
    #box
    #listeners = {}
    #playlist
    #source
    #speed = 1
    #hiding

    constructor(options, ready) {
      this.#box = document.getElementById(options.id)
      if (!this.#box) throw new Error(`no element "${options.id}"`)
      this.options = options
      this.tag = make(this.#box, '', 'video')
      Object.assign(this.tag, {
        playsInline: options.playsinline,
        muted: Boolean(options.mute),
        loop: Boolean(options.rePlay),
        preload: 'auto',
      })
      this.tag.style.cssText = 'width:100%;height:100%'
      this.setPlayerSize(options.width ?? '100%', options.height ?? '100%')
      this.#draw()
      for (const name of ['play', 'pause', 'ended', 'timeupdate', 'canplay', 'playing', 'waiting'])
        this.tag.addEventListener(name, () => this.#emit(name))
      this.tag.addEventListener('error', () => this.#fail(this.tag.error?.code))
      // Waits a turn so that the creator can add listeners with `on` before `ready` fires. A
      // player disposed of by then does nothing.
      setTimeout(() => {
        if (!this.tag) return
        this.#emit('ready')
        ready?.(this)
        this.#load(options.source, options.autoplay)
      })
    }

    #emit(name, paramData) {
      // Goes through a copy: a listener added with `on` during the round would otherwise be called
      // in it.
      for (const listener of [...(this.#listeners[name] ?? [])]) listener({ type: name, paramData })
    }

    #fail(code) {
      // Late errors after `dispose` stop here, or they would put a message into the emptied box.
      if (!this.tag) return
      make(this.#box, 'prism-ErrorMessage', 'div', `播放出错（${code}）`)
      this.#emit('error', { error_code: code })
    }

    async #load(source, autoplay) {
      this.#box.querySelector(':scope > .prism-ErrorMessage')?.remove()
      this.#source = source
      this.#playlist?.destroy()
      this.#playlist = undefined
      // Unless it is told not to, the real player reports what it plays to its maker.
      if (this.options.trackLog !== false)
        new Image().src = `https://player-log.example.com/track?vu=${encodeURIComponent(source)}`
      if (/\.m3u8/.test(source) || this.options.format === 'm3u8') {
        const Hls = await loadPlaylists().catch(() => this.#fail('hls'))
        // While `hls.js` loads the player may be disposed of or given another source; going on
        // would then attach a playlist nobody wants. A failed load has already been reported and
        // leaves `Hls` undefined.
        if (!Hls || !this.tag || this.#source !== source) return
        // The nulls turn off retries for the playlist, so a refused address is reported on its
        // first answer.
        this.#playlist = new Hls({
          enableWorker: false,
          manifestLoadPolicy: {
            default: { maxTimeToFirstByteMs: 10000, maxLoadTimeMs: 20000, timeoutRetry: null, errorRetry: null },
          },
        })
        this.#playlist.on(Hls.Events.ERROR, (_, { fatal, response, type }) => {
          // A response of 400 or above counts even if hls.js could go on: 404 arrives as error
          // code 404. A fatal error without a response gives its type instead.
          if (fatal || response?.code >= 400) this.#fail(response?.code ?? type)
        })
        this.#playlist.loadSource(source)
        this.#playlist.attachMedia(this.tag)
      } else this.tag.src = source
      // A media element goes back to its default rate on loading, so both are set for a speed
      // chosen earlier to survive the change of source.
      this.tag.playbackRate = this.tag.defaultPlaybackRate = this.#speed
      if (autoplay) this.play()
    }

    #draw() {
      const { cover } = this.options
      if (cover) Object.assign(make(this.#box, 'prism-cover').style, { backgroundImage: `url("${cover}")` })
      make(make(this.#box, 'prism-big-play-btn'), 'outter')
      const bar = make(this.#box, 'prism-controlbar')
      const progress = make(bar, 'prism-progress')
      const played = make(progress, 'prism-progress-played')
      const cursor = make(progress, 'prism-progress-cursor')
      const toggle = make(bar, 'prism-play-btn')
      const time = make(bar, 'prism-time-display')
      const current = make(time, 'current-time', 'span', '00:00')
      make(time, 'time-bound', 'span', ' / ')
      const duration = make(time, 'duration', 'span', '00:00')
      const volume = make(bar, 'prism-volume')
      const full = make(bar, 'prism-fullscreen-btn')

      const show = () => {
        if (!this.tag) return
        if (!this.tag) return
        // 30 of 120 seconds gives 25%; the 1 avoids dividing by an unknown duration.
        const share = `${100 * (this.tag.currentTime / (this.tag.duration || 1))}%`
        played.style.width = cursor.style.left = share
        current.textContent = clock(this.tag.currentTime)
        duration.textContent = clock(this.tag.duration)
      }
      const states = () => {
        if (!this.tag) return
        if (!this.tag) return
        this.#box.classList.toggle('vendor-playing', !this.tag.paused)
        toggle.classList.toggle('playing', !this.tag.paused)
        volume.classList.toggle('mute', this.tag.muted)
      }
      for (const name of ['timeupdate', 'durationchange', 'seeked']) this.tag.addEventListener(name, show)
      for (const name of ['play', 'pause', 'volumechange', 'loadeddata']) this.tag.addEventListener(name, states)
      this.tag.addEventListener('playing', () => this.#box.querySelector(':scope > .prism-cover')?.remove())

      // Each play or click restarts the 5 seconds. If the video is paused when they end, the bar
      // stays until a later play or click starts them again.
      const showBar = () => {
        bar.style.display = ''
        this.#emit('showBar')
        clearTimeout(this.#hiding)
        if (this.options.controlBarVisibility !== 'always')
          this.#hiding = setTimeout(() => {
            if (this.tag && !this.tag.paused) {
              bar.style.display = 'none'
              this.#emit('hideBar')
            }
          }, 5000)
      }
      this.tag.addEventListener('play', showBar)
      this.#box.addEventListener('click', showBar)
      this.#box.querySelector('.prism-big-play-btn').addEventListener('click', () => this.play())
      toggle.addEventListener('click', () => {
        if (this.tag.paused) this.play()
        else this.pause()
      })
      volume.addEventListener('click', () => {
        this.tag.muted = !this.tag.muted
      })
      full.addEventListener('click', () => {
        void this.#box.requestFullscreen()
      })

      // From the pointer to seconds: with the bar at 20, 200 wide, and a 120 second video, a
      // pointer at 70 is a quarter of the way, so 30. Beyond the ends it is held to 0 and the
      // duration.
      const drag = event => {
        const { left, width } = progress.getBoundingClientRect()
        return Math.max(0, Math.min(1, (event.clientX - left) / width)) * (this.tag.duration || 0)
      }
      progress.addEventListener('pointerdown', down => {
        down.preventDefault()
        this.#emit('startSeek', drag(down))
        const move = event => {
          cursor.style.left = played.style.width = `${(100 * drag(event)) / (this.tag?.duration || 1)}%`
        }
        const up = event => {
          // The listeners sit on the window so that a drag may leave the bar. They are removed
          // before the check for disposal, or they would outlive the player.
          removeEventListener('pointermove', move)
          removeEventListener('pointerup', up)
          if (!this.tag) return
          this.seek(drag(event))
          this.#emit('completeSeek', drag(event))
        }
        addEventListener('pointermove', move)
        addEventListener('pointerup', up)
      })
    }

    on(name, listener) {
      ;(this.#listeners[name] ??= []).push(listener)
      return this
    }
    off(name, listener) {
      this.#listeners[name] = (this.#listeners[name] ?? []).filter(other => other !== listener)
      return this
    }
    play() {
      // A refusal by the autoplay policy becomes an event; other rejections, such as a load
      // interrupting the start, are dropped.
      this.tag.play().catch(error => {
        if (error.name === 'NotAllowedError') this.#emit('autoplayPrevented')
      })
    }
    pause() {
      this.tag.pause()
    }
    paused() {
      return this.tag.paused
    }
    seek(seconds) {
      this.tag.currentTime = seconds
    }
    getCurrentTime() {
      return this.tag.currentTime
    }
    getDuration() {
      return this.tag.duration || 0
    }
    getSourceUrl() {
      return this.#source
    }
    setSpeed(speed) {
      this.#speed = this.tag.playbackRate = speed
    }
    loadByUrl(url, seconds = 0) {
      this.#load(url, true)
      // Waits for the metadata of the new source, then jumps; `once` keeps a later load from
      // jumping too.
      if (seconds)
        this.tag.addEventListener(
          'loadedmetadata',
          () => {
            this.tag.currentTime = seconds
          },
          { once: true },
        )
    }
    setPlayerSize(width, height) {
      Object.assign(this.#box.style, { width, height })
    }
    /**
     * `tag` set to null is the mark of a disposed player that the late callbacks test. Emptying
     * the box removes video and controls, and the `?.` lets a second call pass.
     */
    dispose() {
      clearTimeout(this.#hiding)
      this.#playlist?.destroy()
      this.tag?.pause()
      this.tag?.removeAttribute('src')
      this.tag = null
      this.#box.replaceChildren()
    }
  }
})()
