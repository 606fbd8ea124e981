/*
 * Registers the canvas renderer as soon as it is loaded, so that charts can be drawn; their kinds
 * are added later through `use`.
 */
import { init, registerMap, use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

use([CanvasRenderer])

export { init, registerMap, use }
