/* The Android package loads this as its module "android-pluin.android-pluin". */
window.nativeShell.define('android-pluin.android-pluin', {
  coolMethod: function (message, success, failure) {
    window.nativeShell.request(success, failure, 'ToastUtils', 'show', [message])
  },
})
