/*
 * Calls the entries of window.startPlugin with the same parameters under an Android shell, an iOS
 * shell and no shell, and compares the native calls that were recorded with one table. A table row
 * holds the entry, its parameters and the calls expected on either platform; callsOf runs the rows
 * in order in one page and cuts the shell's growing log into one list per row. The calls made by
 * the app's own start must be over before the first row runs, or they would be counted as that
 * row's. A last test covers entries that answer directly and so don't fit the table.
 */
import { expect, test } from 'vitest'
import { VIDEO_CONST } from '../../src/commons/device/videoConst'
import { useClient } from '../client'

const client = useClient()

/**
 * The target is the service and the action joined by a dot, as callsOf writes them.
 */
type Call = [target: string, args: unknown]
/**
 * Undefined means that the shell must receive nothing, which the comparison treats like an empty
 * list.
 */
type Expected = Call[] | undefined
type Row = [entry: string, params: unknown, android: Expected, ios: Expected]

/**
 * The second parameter picks the native method and isn't passed on: PLAY_CODE with 7 becomes
 * Videoplugin.play with [7]. Android expects no call for any of these.
 */
const video = (code: keyof typeof VIDEO_CONST, ios: string, args: unknown = [7]): Row => [
  'iosVideoBusiness',
  [7, VIDEO_CONST[code]],
  undefined,
  [[`Videoplugin.${ios}`, args]],
]

/**
 * A missing method name means that this shell ignores the code. iOS gets [true] throughout, while
 * Android can differ: code 11 turns the same true into hideDoc with [false].
 */
const live = (
  code: number,
  android: string | undefined,
  ios: string | undefined,
  androidArgs: unknown = [true],
): Row => [
  'genseeBusiness',
  [true, code],
  android ? [[`LivePlugin.${android}`, androidArgs]] : undefined,
  ios ? [[`Gensee.${ios}`, [true]]] : undefined,
]

/**
 * Android has a method of its own for each code and gets just ['a']. On iOS codes 2 and 3 share
 * execLiveFunctions, and only the second argument tells them apart.
 */
const room = (code: number, android: string, ios: string, iosArgs: unknown): Row => [
  'qnrtcBusiness',
  ['a', code],
  [[`QNrtcPlugin.${android}`, ['a']]],
  [[`Utils.${ios}`, iosArgs]],
]

/** An entry that both shells answer in the same way, or only one of them. */
const same = (entry: string, params: unknown, args: unknown, on = 'both'): Row => [
  entry,
  params,
  on === 'ios' ? undefined : [[`AppPlugin.${entry}`, args]],
  on === 'android' ? undefined : [[`AppPlugin.${entry}`, args]],
]

/**
 * ORIGIN is replaced by the platform's real origin before the rows enter the page, and put back in
 * the results, so the table can be written without knowing the address.
 */
const files = 'ORIGIN/api/v1/operation-center/file/'
const keyurl = `${files}transform?fileKey=`

/**
 * Rows run from top to bottom in the same page, so a new row must not leave the page in a state
 * that breaks those after it. The upload rows show how far the platforms differ for equal input: a
 * photo goes to home-image on Android and to photo on iOS, and in openMedia Android adds keyurl
 * for the file type alone while iOS adds it to all four. One entry may also need several calls, in
 * the listed order, such as the permission before the scan on Android.
 */
const table: Row[] = [
  room(0, 'start', 'openLive', ['a']),
  room(1, 'leave', 'closeLive', []),
  room(2, 'sendChatmsg', 'execLiveFunctions', ['a', 'sendMessage:']),
  room(3, 'display', 'execLiveFunctions', ['a', 'setPCViewShow:']),
  room(4, 'qnrtcShare', 'showShareBottomPopView', ['a']),
  room(20, 'startAppBusiness', 'loadLive', ['a']),

  live(0, 'startLive', 'openGensee'),
  live(1, 'leaveLive', 'openGensee'),
  live(2, 'chatLive', 'sendMessageForAll'),
  live(3, 'qaLive', 'sendQA'),
  live(4, undefined, 'receivceMessage'),
  live(5, undefined, 'receivceQA'),
  live(6, undefined, 'backwardAction'),
  live(7, undefined, 'shareAction'),
  live(8, 'getCollect', 'collectionAction'),
  live(9, 'toast', undefined),
  live(10, undefined, 'listenHandup'),
  live(11, 'hideDoc', 'toggleDocView', [false]),
  live(12, undefined, 'collectToast'),
  live(13, 'vod', 'openGensee'),

  video('LOAD_CODE', 'startup'),
  video('PLAY_CODE', 'play'),
  video('PAUSE_CODE', 'pause'),
  video('SEEK_TO_CODE', 'seekTo'),
  video('WIFI_TIP_CODE', 'wifiTip'),
  video('RELEASE', 'release'),
  video('VIDEO_DEACTIVE', 'display', [[0], [7]]),
  video('VIDEO_ACTIVE', 'display', [[1], [7]]),
  video('COURSE_TIME_TIP', 'courseTimeTip'),
  video('COMPLETED_PROGRESS_CODE', 'updateCompletedProgress'),
  video('TRANSFER_INDEX', 'bringVideoToFront'),
  video('SET_SPEED', 'setVideoRate'),
  video('PLAY_END_TEXT', 'showContinuePlayPrompt'),
  video('CONTROL_BUTTON', 'allButtonClickStatus'),
  video('ADD_BARRAGE_LIST', 'updateQuestionBarrageInfo'),
  video('TOGGLE_BARRAGE_SHOW', 'showOrHideQuestionBarrage'),

  [
    'openMedia',
    [{ type: 'photo' }, { type: 'video' }, { type: 'video', onlyAlbumVideo: true }, { type: 'file' }],
    [
      [
        'MediaPlugin.initUi',
        [
          { type: 'photo', url: `${files}home-image` },
          { type: 'video', url: `${files}video` },
          { type: 'video', onlyAlbumVideo: true, url: `${files}album-video` },
          { type: 'file', url: `${files}document`, keyurl },
        ],
      ],
    ],
    [
      [
        'Camera.openCamera',
        [
          { type: 'photo', url: `${files}photo`, keyurl },
          { type: 'video', url: `${files}video`, keyurl },
          { type: 'video', onlyAlbumVideo: true, url: `${files}album-video`, keyurl },
          { type: 'file', url: `${files}document`, keyurl },
        ],
      ],
    ],
  ],
  [
    'openShortVideo',
    [{ type: 'video' }],
    [
      [
        'MediaPlugin.openShortVideo',
        [
          { type: 'video', url: `${files}video` },
          { type: 'photo', url: `${files}home-image` },
        ],
      ],
    ],
    [['Camera.openCamera', [{ type: 'video', picUrl: `${files}photo`, url: `${files}video` }]]],
  ],
  [
    'chooseVideoCover',
    [{ type: 'photo', localIndexPath: 'a.png' }],
    [['MediaPlugin.chooseVideoCover', [{ type: 'photo', localIndexPath: 'a.png', url: `${files}home-image` }]]],
    [['Camera.chooseVideoCover', [{ type: 'photo', localIndexPath: 'a.png', url: `${files}photo`, keyurl }]]],
  ],
  [
    'androidOpenMedia',
    [{ type: 'photo', num: 3, url: '' }],
    [['MediaPlugin.initUi', [{ type: 'photo', num: 3, url: `${files}home-image` }]]],
    undefined,
  ],

  [
    'openPDF',
    ['a.pdf', '手册'],
    [['AndUtilPlugin.pdfTurnTo', ['a.pdf', '手册']]],
    [['Opener.open', ['a.pdf', '手册']]],
  ],
  [
    'openPDF',
    ['a.pdf', '手册', 'share'],
    [['AndUtilPlugin.pdfTurnTo', ['a.pdf', '手册', 'share']]],
    [['Opener.open', [['a.pdf', '手册', 'share'], null]]],
  ],
  [
    'statusBarShowsHide',
    [1],
    [['AndUtilPlugin.statusBarShowsHide', [1]]],
    [
      ['StatusBar.backgroundColorByName', 'black'],
      ['StatusBar.styleLightContent', null],
      ['StatusBar.overlaysWebView', false],
    ],
  ],
  [
    'statusBarShowsHide',
    [0],
    [['AndUtilPlugin.statusBarShowsHide', [0]]],
    [
      ['StatusBar.styleDefault', null],
      ['StatusBar.overlaysWebView', true],
    ],
  ],

  [
    'scanner',
    { prompt: '对准二维码', torchOn: true },
    [
      ['AndUtilPlugin.permission', []],
      ['AndUtilPlugin.scanner', [{ prompt: '对准二维码', torchOn: true }]],
    ],
    [
      [
        'Scanner.scan',
        {
          preferFrontCamera: false,
          showFlipCameraButton: false,
          showTorchButton: true,
          torchOn: true,
          prompt: '对准二维码',
          resultDisplayDuration: 500,
          formats: 'QR_CODE',
          orientation: 'portrait',
          disableAnimations: true,
          disableSuccessBeep: false,
        },
      ],
    ],
  ],

  same('splashHide', {}, []),
  same('storageSaveNativeCache', {}, []),
  same('resizeActivity', undefined, []),
  same('visitUrl', ['https://example.com/', '公告'], ['https://example.com/', '公告']),
  same('openEpub', ['a.epub', 'u1'], ['a.epub', 'u1']),
  same('setWaterMaskPath', ['course'], ['course']),
  same('statusbarColor', [true], [true]),
  same('setCookie', 'token', ['token']),
  same('orientation', [true, 'left'], [true, 'left']),
  same('fullScreen', true, [true]),
  same('appTip', ['退出？', '取消', '确定'], ['退出？', '取消', '确定']),
  same('androidInput', ['2'], ['2'], 'android'),
  same('androidEndUrl', ['ORIGIN'], ['ORIGIN'], 'android'),
  same('isOpenNotify', undefined, [], 'android'),
  same('openNotify', undefined, [], 'android'),
  ['androidStartShareFunc', undefined, [['AppPlugin.startShareFunc', []]], [['AppPlugin.startShareFunc', []]]],
  same('iosStartShareFunc', undefined, [], 'ios'),
  same('iosCaptureListnener', undefined, [], 'ios'),
  same('iosStatusbarColor', '#000', ['#000'], 'ios'),
  same('iosFullScreen', false, [false], 'ios'),

  ['pushPlugin_Init', undefined, [['push.init', []]], undefined],
  ['pushPlugin_setBadge', 3, undefined, [['push.setBadge', [3]]]],
  [
    'pushPlugin_setTagsWithAlias',
    { tags: ['org'], alias: 'u1' },
    [['push.setTagsWithAlias', [['org'], 'u1']]],
    [['push.setTagsWithAlias', [['org'], 'u1']]],
  ],
  ['noSuchEntry', [], undefined, undefined],
]

/** Runs every entry as a screen does and tells what reached the shell. */
async function callsOf(shell?: 'android' | 'ios') {
  // A page that asks the shell for nothing; the start does, and ends with these.
  const page = await client.open('/maintenance', { shell })
  // Both actions also occur in the table, so a late one from the start could pass for a row's own
  // call.
  const lastOfStart = { android: 'init', ios: 'iosStartShareFunc' }
  if (shell)
    await page.waitForFunction(last => window.shell.calls.some(({ action }) => action === last), lastOfStart[shell])
  // An open dialog blocks the page's script and with it the evaluate below. Dismissing can fail
  // when the page closes first, and that rejection must not fail the test.
  page.on('dialog', dialog =>
    dialog.dismiss().catch(() => {
      /* it went with its page */
    }),
  )
  await page.waitForFunction(() => Boolean(window.startPlugin))
  const { origin } = client.platform
  // The number of calls to wait for. For statusBarShowsHide with 1 that is three on iOS and one on
  // Android; without a shell it is 0 for all rows.
  const rows = table.map(([entry, params, android, ios]) => ({
    entry,
    params,
    expected: (shell === 'ios' ? ios : shell && android)?.length ?? 0,
  }))
  // The rows pass through JSON to swap the origin, which drops undefined params from the object;
  // destructuring in the page gives undefined again, so the entry still sees none.
  const calls = await page.evaluate(
    async ({ rows, hasShell }) => {
      // A timeout without a delay lets pending promises and timers of the page run before the log
      // is read again.
      const turn = () => new Promise(resolve => setTimeout(resolve))
      // A plain browser has no window.shell, so its log reads as empty instead of throwing.
      const log = () => window.shell?.calls ?? []
      // Entries called before the shell reports ready might not reach it, so the rows wait for its
      // callback.
      if (hasShell) await new Promise<void>(resolve => window.nativeShell!.ready(resolve))
      const all: [string, unknown][][] = []
      for (const { entry, params, expected } of rows) {
        // The log is never emptied here; the length before the call marks where this row's part
        // begins.
        const before = log().length
        // Both platforms' parameters are handed over together, so choosing the right set is left
        // to the code under test.
        const returned = window.startPlugin(entry, { androidParams: params, iosParams: params })
        // Entries that answer at once belong in the last test; here a return value stops the whole
        // run with the entry's name.
        if (returned !== undefined) throw new Error(`${entry} returned something`)
        // Gives up after 200 turns, so a missing call shows up as a shorter list in the comparison
        // and doesn't hang the run.
        for (let waited = 0; log().length < before + expected && waited < 200; waited++) await turn()
        // One more turn catches surplus calls. For rows that expect none, the loop above doesn't
        // wait at all, and this is their only chance to be caught.
        await turn()
        all.push(
          log()
            .slice(before)
            .map(({ service, action, args }) => [`${service}.${action}`, args]),
        )
      }
      return all
    },
    { rows: JSON.parse(JSON.stringify(rows).replaceAll('ORIGIN', origin)), hasShell: Boolean(shell) },
  )
  return JSON.parse(JSON.stringify(calls).replaceAll(origin, 'ORIGIN')) as Call[][]
}

test.each(['android', 'ios'] as const)('every entry reaches the %s shell in its own form', async shell => {
  const calls = await callsOf(shell)
  // Index, entry and parameters stand beside the calls so that a failed comparison names its row;
  // several rows share an entry, which alone wouldn't identify them.
  const label = ([entry, params]: Row, index: number, seen: Expected) => [index, entry, params, seen ?? []]
  expect(table.map((row, index) => label(row, index, calls[index]))).toEqual(
    table.map((row, index) => label(row, index, shell === 'ios' ? row[3] : row[2])),
  )
})

// startPlugin exists here too and must return undefined without throwing; flat leaves an empty
// array only if none of the rows logged a call.
test('a plain browser has no shell: no entry does anything', async () => {
  expect((await callsOf()).flat()).toEqual([])
})

test('some entries answer at once, and the Android package brings a toast of its own', async () => {
  const page = await client.open('/login', { shell: 'android' })
  // The Android package's module appears some time after the page opens, and the direct call to
  // coolMethod below depends on it.
  await page.waitForFunction(() => Boolean(window.nativeShell?.modules?.['android-pluin.android-pluin']))
  // Results must be serialisable to leave the page, so the share item is cut down to its Type and
  // the downloader is merely compared with undefined.
  expect(
    await page.evaluate(() => [
      window.startPlugin('getDeviceItem'),
      (window.startPlugin('getSocialShareItem', { androidParams: 'WECHAT' }) as { Type: object }).Type,
      window.startPlugin('file_applicationStorageDirectory'),
      window.startPlugin('download_getDownloader') === undefined,
    ]),
  ).toEqual([
    { version: '11', model: 'Oravel A1' },
    { WEBPAGE: 7 },
    'file:///storage/emulated/0/Android/data/learning/files/',
    true,
  ])
  // A canvas can't be passed in from the test, so it is created in the page. The shell must
  // receive it as a PNG data URL, not as an element.
  await page.evaluate(() => {
    window.startPlugin('saveImageDataToLibrary', { androidParams: document.createElement('canvas') })
  })
  await page.waitForFunction(() =>
    window.shell.calls.some(
      ({ action, args }) => action === 'saveImageDataToLibrary' && String(args).startsWith('data:image/png;'),
    ),
  )
  // Calls the module directly, past startPlugin, with empty success and failure callbacks; the
  // proof is the text that appears in the page.
  await page.evaluate(() =>
    window.nativeShell!.modules!['android-pluin.android-pluin'].coolMethod(
      '已保存到相册',
      () => {},
      () => {},
    ),
  )
  await page.getByText('已保存到相册').waitFor()
})
