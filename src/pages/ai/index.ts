import { getMemberPermissions } from '@/apis/home'

/** What other parts of the client use of the AI pages. */
export { AssistantType, ChatType, publicConfirmEnum, publicQueryStatusEnum } from '@/api/assistant'
export { showAiEnter } from '@/commons/screen/aiEntry'
export { clearAiMarker, getAiMarker } from '@/commons/screen/aiMarker'

/** Whether the member may use the AI assistant. */
export const getAiConfig = async () => Boolean((await getMemberPermissions()).ai)
