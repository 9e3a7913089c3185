/*
 * Sets what the speech service hears or gets wrong next, and passes errors to open dictations.
 */
import type { DownloadFault } from '../speech/model-files';
import type { SpeechService } from '../speech/speech-service';

export const speechSwitches = (service: SpeechService) => ({
  hearNext({ text }: { text: string }) {
    service.hearNext(text);
  },
  spoilNextDownload({ fault }: { fault: DownloadFault }) {
    service.nextDownloadFault = fault;
  },
  failDictation({ type }: { type: string }) {
    // With no dictation open, the fault is kept for later, and the loop below has nothing to do.
    if (service.dictations.size === 0) service.nextFault = type;
    for (const dictation of service.dictations) {
      if (type === 'closed') dictation.close();
      else dictation.send({ message_type: type, error: 'It does not work.' });
    }
  },
});
