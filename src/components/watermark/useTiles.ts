import { onBeforeUnmount, onMounted } from 'vue'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { isOn, tileOf, type WatermarkGroup } from './config'
import { followSize, watermask, type LayerOptions } from './tiles'

/** Keeps a container covered with the tiles of a settings group, for as long as the component lives. */
export function useTiles(group: WatermarkGroup | undefined, container: () => HTMLElement | null, layer: LayerOptions) {
  let stop: (() => void) | undefined
  onMounted(() => {
    const covered = container()
    if (!covered || !group || !isOn(group.open) || !layer.id) return
    const tile = tileOf(group, getModuleCoverUrl)
    stop = followSize(covered, () => watermask(covered, { ...layer, ...tile }))
  })
  onBeforeUnmount(() => stop?.())
}
