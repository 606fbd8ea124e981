/** Recordings and spoken texts of the AI's practices. */
export const voicesAPI = {
  file: 'api/v1/aigc/voice/file',
  /** Takes the sound of an answer as the form field "file". */
  recording: 'api/v1/aigc/voice/recording',
}
