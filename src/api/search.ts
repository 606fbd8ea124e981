/** Addresses of the full-text search and of the voice service, behind which the dialogue bot and the speech service stand. */
export const searchAPI = {
  index: 'api/v1/search/index',
  speechToken: 'api/v1/voice/speech-token',
  speech: 'api/v1/voice/speech',
  botCategories: 'api/v1/voice/bot/categories',
  botConfig: 'api/v1/voice/bot/config',
  botDialogue: 'api/v1/voice/bot/dialogue',
}
