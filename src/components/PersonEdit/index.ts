import { defineAsyncComponent, type Component } from 'vue'

/** Editors of the member's record by their names. One that nobody opens is never loaded. */
export const personEditors: Record<string, Component> = {
  'edit-name': defineAsyncComponent(() => import('./EditName.vue')),
  'edit-phone': defineAsyncComponent(() => import('./EditPhone.vue')),
  'edit-mail': defineAsyncComponent(() => import('./EditMail.vue')),
  'edit-gender': defineAsyncComponent(() => import('./EditGender.vue')),
  'edit-certificate': defineAsyncComponent(() => import('./EditCertificate.vue')),
  'edit-credentials': defineAsyncComponent(() => import('./EditCredentials.vue')),
  'edit-credentialsNumber': defineAsyncComponent(() => import('./EditCredentialsNumber.vue')),
  'edit-majoyPosition': defineAsyncComponent(() => import('./EditMajoyPosition.vue')),
  'edit-job': defineAsyncComponent(() => import('./EditJob.vue')),
  'edit-account': defineAsyncComponent(() => import('./EditAccount.vue')),
  'edit-changeSummary': defineAsyncComponent(() => import('./EditChangeSummary.vue')),
  'edit-root': defineAsyncComponent(() => import('./EditRoot.vue')),
}
