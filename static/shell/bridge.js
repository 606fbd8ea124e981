/* The native shells answer this address with their own bridge, which defines `window.nativeShell`. Elsewhere there is none. */
