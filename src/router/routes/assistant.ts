import type { RouteRecordRaw } from 'vue-router'
import { $t } from '@/commons/texts/i18n'

/** Kinds of resources that an answer may name and that have no page of their own yet. */
const kinds: Record<string, string | undefined> = {
  17: 'jux.105053', 23: 'jux.107374', 24: 'jux.477967888544829440', 25: 'jux.399446444995645440', 27: 'jux.397343307962912768', 28: 'jux.397343274999877632', 29: 'jux.397343224852779008',
}

export const assistantRoutes: RouteRecordRaw[] = [
  { path: '/aigc/source', name: 'aigc-source', component: () => import('@/pages/ai/assistant/source/FileView.vue') },
  { path: '/aigc/resource/:kind/:id', name: 'aigc-resource', component: () => import('@/pages/system/NotThereYet.vue'), props: ({ params }) => ({ kind: $t(kinds[String(params.kind)] ?? 'jux.272964957665103872') }) },
]
