/*
 * Fetches the widget library on first demand and installs it into the app together with what the
 * host offers. Callers share one promise, so the install runs once, and only a failure clears the
 * way for another try.
 */
import { defineAsyncComponent, type App } from 'vue'
import '@/locales/tasks'
import { rootVm } from '@/commons/root'
import { requestAdapter, saasData } from './hostData'

type Library = typeof import('@packages/app/branch')
let library: Promise<Library> | undefined

/** The widgets must be there before a layout renders: it looks them up by name, once. */
export function loadWidgetLibrary(framework: App): Promise<Library> {
  // Later calls get the same promise, so the `framework` of the first call is the one that
  // receives the widgets.
  library ??= import('@packages/app/branch').then(loaded => {
    const host = {
      requestAdapter: requestAdapter(),
      getRequestClient: requestAdapter,
      paasRouter: rootVm.$router,
      saasData: saasData(),
    }
    // A name that is already registered is kept, also when a failed load is tried again.
    if (!framework.component('CAliVideo'))
      framework.component(
        'CAliVideo',
        defineAsyncComponent(() => import('@/components/CAliVideo/index.vue')),
      )
    if (!framework.component('UploadKnowledge'))
      framework.component(
        'UploadKnowledge',
        defineAsyncComponent(() => import('@/components/UploadKnowledge/index.vue')),
      )
    loaded.install(framework, host)
    loaded.branchHomeListComponent.install(framework, host)
    return loaded
  })
  // This only forgets the failed try. The caller still gets the rejection, because the promise
  // returned below is the original one.
  library.catch(() => {
    library = undefined
  })
  return library
}
