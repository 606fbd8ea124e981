/** What the page engine's widgets need of the client; it comes with the first of them that shows. */
import '@/locales/branchLists'
import '@/locales/centre'

export * from '@/commons/filters'
