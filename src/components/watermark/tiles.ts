export interface TileOptions {
  text1?: string
  img?: string
  /** Size of the image in its tile. */
  imgScale?: number
  start_x?: number
  start_y?: number
  space_x?: number
  space_y?: number
  width?: number
  height?: number
  fontSize?: number
  color?: string
  alpha?: number
  /** Degrees, counter-clockwise. */
  rotate?: number
  /** Left offset of all tiles. */
  random?: number
}

export interface LayerOptions extends TileOptions {
  /** Id of the element that receives the tiles. */
  id?: string
}

const defaults = {
  text1: '',
  img: '',
  imgScale: 0.3,
  start_x: 0,
  start_y: 0,
  space_x: 20,
  space_y: 130,
  width: 187,
  height: 116,
  fontSize: 14,
  color: '#aaa',
  alpha: 0.4,
  rotate: 45,
  random: 20,
}

interface Area {
  left: number
  top: number
  width: number
  height: number
  columns: number
}

/** Fills a layer with tiles over an area of it. Nothing reaches past the area: a longer page would call for more tiles. */
export function layTiles(layer: HTMLElement, { left, top, width, height, columns }: Area, options: TileOptions) {
  const tile = { ...defaults, ...options, ...(options.img && { start_y: -120 }) }
  const block = document.createElement('div')
  Object.assign(block.style, {
    position: 'absolute',
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    overflow: 'hidden',
    zIndex: '1000',
    pointerEvents: 'none',
  })
  for (let y = tile.start_y; height > y + tile.height; y += tile.height + tile.space_y) {
    for (let column = 0; column < columns; column++) {
      const item = document.createElement('div')
      item.className = 'watermark-item'
      Object.assign(item.style, {
        position: 'absolute',
        left: `${tile.start_x + tile.random + column * (tile.width + tile.space_x)}px`,
        top: `${y}px`,
        width: `${tile.width}px`,
        height: `${tile.height}px`,
        fontSize: `${tile.fontSize}px`,
        color: tile.color,
        textAlign: 'center',
        opacity: String(tile.alpha),
        transform: `rotate(-${tile.rotate}deg)`,
        pointerEvents: 'none',
        ...(tile.img && {
          background: `url(${JSON.stringify(tile.img)}) left bottom / ${tile.imgScale * 100}% no-repeat content-box`,
        }),
      })
      item.appendChild(document.createElement('div')).textContent = tile.text1
      block.append(item)
    }
  }
  layer.replaceChildren(block)
}

/** Distance of an element from the page's top left. */
function offsetOf(element: Element | null) {
  let [left, top] = [0, 0]
  for (let at = element as HTMLElement | null; at; at = at.offsetParent as HTMLElement | null) {
    left += at.offsetLeft
    top += at.offsetTop
  }
  return { left, top }
}

/** Where an element stands in the layer's own coordinates. */
export function placeIn(layer: HTMLElement, element: HTMLElement) {
  const [own, base] = [offsetOf(element), offsetOf(layer.offsetParent)]
  return { left: own.left - base.left, top: own.top - base.top }
}

/** Lays two tiles a row over the whole content of a container. */
export function watermask(container: HTMLElement | null, { id = '', ...options }: LayerOptions) {
  const layer = id ? document.getElementById(id) : null
  if (!container || !layer) return
  // Its own tiles would count as content.
  layer.replaceChildren()
  // A short page is covered as far as it shows; further down the tiles would let it scroll.
  const seen = Math.min(container.parentElement?.clientHeight ?? 0, document.body.clientHeight)
  layTiles(
    layer,
    {
      ...placeIn(layer, container),
      width: container.scrollWidth,
      height: Math.max(container.scrollHeight, seen),
      columns: 2,
    },
    options,
  )
}

/** Runs now and whenever the container or its content changes its size: pictures that load later make a paper longer. */
export function followSize(container: HTMLElement, lay: () => void): () => void {
  const sizes = new ResizeObserver(lay)
  const watchAll = () => {
    sizes.disconnect()
    for (const element of [container, ...container.children]) sizes.observe(element)
  }
  const content = new MutationObserver(watchAll)
  content.observe(container, { childList: true })
  watchAll()
  return () => {
    sizes.disconnect()
    content.disconnect()
  }
}
