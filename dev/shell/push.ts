/*
 * Simulates the phone's push plugin: calls from the page are recorded, some are answered through
 * `later`, and `shell.openNotification` plays the tap on a message. That message reaches the page
 * through the callback it assigned, or as an event on an iPhone.
 */
import { later, record, shell } from './host'

declare module './host' {
  interface Shell {
    /** The person opens a notification. One opened before the page listens is handed over when it does. */
    openNotification(message: { text: string; title?: string; url?: string }): void
  }
}

const isIos = () => /iphone/i.test(navigator.userAgent)
/**
 * Holds one message, so a second one opened before the page has set its callback replaces the
 * first.
 */
let waiting: unknown
let opened: ShellAnswer | undefined

const log =
  (action: string) =>
  (...args: unknown[]) =>
    record('push', action, args)

export const push: ShellPush = {
  get openNotificationInAndroidCallback() {
    return opened
  },
  set openNotificationInAndroidCallback(callback) {
    opened = callback
    if (waiting && callback)
      later(() => {
        callback(waiting)
        waiting = undefined
      })
  },
  init: log('init'),
  setDebugMode: log('setDebugMode'),
  setApplicationIconBadgeNumber: log('setApplicationIconBadgeNumber'),
  setBadge: log('setBadge'),
  setStatisticsOpen: log('setStatisticsOpen'),
  getRegistrationID(found) {
    later(() => found('170976fa8a1b2c3d4e5'))
  },
  setTagsWithAlias(tags, alias, done) {
    record('push', 'setTagsWithAlias', [tags, alias])
    later(() => done({ tags, alias }))
  },
  stopPush: log('stopPush'),
  resumePush: log('resumePush'),
  clearLocalNotifications: log('clearLocalNotifications'),
}

shell.openNotification = ({ text, title = '', url }) => {
  // An iPhone's message leaves as an event at once and isn't kept in `waiting`; its text sits
  // under `aps.alert`.
  if (isIos()) return shell.emit('jpush.openNotification', { aps: { alert: text }, url })
  const message = { alert: text, title, extras: { url } }
  if (opened) opened(message)
  else waiting = message
}
