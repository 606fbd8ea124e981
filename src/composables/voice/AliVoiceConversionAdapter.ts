/*
 * Speaks the JSON protocol of one speech service on top of the shared recording session. Once the
 * socket opens it sends a start command; the service's "started" event turns the microphone on,
 * and later events are passed to the base class as sentence steps, completion or failure.
 */
import { tryJson } from '@/commons/network/json'
import { createHexRandomString } from './createHexRandomString'
import { VoiceConversionAdapter } from './VoiceConversionAdapter'

interface Message {
  header?: { name?: string; status?: number }
  payload?: { result?: string }
}

/** Commands go as text, sound as it is. */
export class AliVoiceConversionAdapter extends VoiceConversionAdapter {
  /**
   * One id for the whole session, repeated in each command, while every command gets a message id
   * of its own.
   */
  private readonly taskId = createHexRandomString()

  override async startTranscription() {
    const socket = await this.connect()
    // No socket means that the session has already ended or failed in `connect`, which has dealt
    // with it.
    if (!socket) return
    socket.onopen = () =>
      this.command('StartTranscription', {
        format: 'pcm',
        sample_rate: 16_000,
        enable_intermediate_result: true,
        enable_punctuation_prediction: true,
        enable_inverse_text_normalization: true,
        ...this.options.startPayload,
      })
    socket.onmessage = ({ data }) => this.hear(tryJson<Message>(data, {}))
  }

  private command(name: string, payload?: object) {
    const header = {
      namespace: 'SpeechTranscriber',
      name,
      task_id: this.taskId,
      message_id: createHexRandomString(),
      appkey: this.options.wsData.appkey,
    }
    this.send(JSON.stringify({ header, payload }))
  }

  private hear({ header, payload }: Message) {
    switch (header?.name) {
      case 'TranscriptionStarted':
        // Frames go out unchanged; the empty frame that ends a recording makes the base class call
        // the second function, which asks for the final result.
        return this.serviceReady(
          frame => this.send(frame),
          () => this.command('StopTranscription'),
        )
      case 'SentenceBegin':
        return this.sentenceBegins()
      case 'TranscriptionResultChanged':
        // The text replaces the earlier interim text instead of being added to it.
        return this.sentenceGrows(payload?.result ?? '')
      case 'SentenceEnd':
        return this.sentenceEnds(payload?.result ?? '')
      case 'TranscriptionCompleted':
        return this.complete()
      case 'TaskFailed':
        return this.fail('serviceError', header.status)
    }
  }
}
