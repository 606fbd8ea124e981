/* Shared by every script of the page; loaded before the application. */
window.requestIdleCallback =
  window.requestIdleCallback ||
  function (run) {
    return setTimeout(function () {
      run({
        didTimeout: false,
        timeRemaining: function () {
          return 0
        },
      })
    }, 1)
  }
