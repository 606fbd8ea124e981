import { getMemberPermissions } from '@/apis/home'

/** What other parts of the client use of the AI pages. */
export { AssistantType, ChatType, publicConfirmEnum, publicQueryStatusEnum } from '@/api/assistant'
export { showAiEnter } from '@/commons/screen/aiEntry'
export { clearAiMarker, getAiMarker } from '@/commons/screen/aiMarker'

/** Whether the member may use the AI assistant; who isn’t refused may. */
export const getAiConfig = async () => (await getMemberPermissions())?.ai !== false
