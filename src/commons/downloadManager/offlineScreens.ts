type Load = () => Promise<unknown>

/** Screens come when they are opened; without a network they couldn't any more. */
const screens = new Set<Load>()
let isWanted = false

const fetchScreen = (load: Load) => {
  load().then(
    () => screens.delete(load),
    error => console.warn('offline screens:', error),
  )
}

/** Names what is used without a network. Nothing is fetched as long as nothing was downloaded. */
export function neededOffline(load: Load) {
  screens.add(load)
  if (isWanted) fetchScreen(load)
}

/** To be called when something lies on the phone, or will. What couldn't come is asked for again. */
export function prepareOfflineScreens() {
  isWanted = true
  screens.forEach(fetchScreen)
}
addEventListener('online', () => {
  if (isWanted) screens.forEach(fetchScreen)
})
