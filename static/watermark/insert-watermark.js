/* Lays the watermark of `scriptConfig` over the sheet on view of a workbook page. */
;(() => {
  const config = window.scriptConfig
  if (!config || !config.show) return

  const tileSize = 170
  const cells = 300

  class Watermark {
    constructor(container, covered) {
      this.container = container
      this.covered = covered
      this.className = `watermark-for-excel-${Date.now().toString(36).toUpperCase()}`
      this.overlay = document.createElement('div')
    }

    mount() {
      const container = document.querySelector(this.container)
      container.style.position = 'relative'
      this.overlay.className = this.className
      container.append(this.overlay)
    }

    resetContainer() {
      document.querySelector(`${this.container} .${this.className}`)?.remove()
    }

    draw() {
      this.resetContainer()
      if (config.type === '1') this.drawImage()
      if (config.type === '2') this.drawText()
    }

    /** Covers the sheet that is on view now, which may have changed while a picture was loading. */
    cover(transparency, style) {
      const sheet = document.querySelector(this.covered)
      if (!sheet) return
      Object.assign(this.overlay.style, {
        position: 'absolute',
        top: 0,
        left: 0,
        pointerEvents: 'none',
        opacity: (100 - transparency) / 100,
        width: `${sheet.offsetWidth}px`,
        height: `${sheet.offsetHeight}px`,
        ...style,
      })
      this.mount()
    }

    drawImage() {
      const picture = new Image()
      picture.crossOrigin = 'anonymous'
      picture.onload = () => {
        const canvas = Object.assign(document.createElement('canvas'), { width: tileSize, height: tileSize })
        const pen = canvas.getContext('2d')
        pen.rotate(-Math.PI / 4)
        pen.translate(0, 80)
        pen.drawImage(picture, 0, 0, 80, 80)
        this.cover(config.opacityImg, {
          background: `url(${canvas.toDataURL('image/png')}) 0 0 / ${tileSize}px ${tileSize}px repeat`,
        })
      }
      picture.src = config.imgSrc
    }

    drawText() {
      this.overlay.replaceChildren(
        ...Array.from({ length: cells }, () => {
          const cell = document.createElement('span')
          cell.textContent = config.text
          cell.style.cssText = 'display: inline-block; margin: 20px 40px; transform: rotate(-45deg)'
          return cell
        }),
      )
      this.cover(config.opacityText, { bottom: 0, zIndex: 999, color: '#000', overflow: 'hidden' })
    }
  }

  const watermark = new Watermark('.cur', '.cur table')
  watermark.draw()
  document.querySelector('.tab-nav')?.addEventListener('click', () => setTimeout(() => watermark.draw()))
})()
