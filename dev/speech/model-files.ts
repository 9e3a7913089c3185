import { setTimeout as wait } from 'node:timers/promises';
import { PLAYED_SPEECH_MODELS } from '#/shared/lib/speech-model-files';

export type DownloadFault = 'damaged' | 'broken off' | 'slow';

const PART_BYTES = 20_000;
const SLOW_PART_MS = 250;

/** Each file says its own name, over and over. Null when no model has it. */
export function modelFile(name: string, isDamaged: boolean): Buffer<ArrayBuffer> | null {
  const files = Object.values(PLAYED_SPEECH_MODELS).flat();
  const [, bytes] = files.find(([each]) => each === name) ?? [];
  return bytes === undefined ? null : Buffer.alloc(bytes, isDamaged ? name.toUpperCase() : name);
}

/** The file in parts. `breakOff` ends the connection. */
export function streamFile(
  content: Buffer<ArrayBuffer>,
  fault: DownloadFault | null,
  breakOff: () => void,
): ReadableStream<Uint8Array> {
  let sent = 0;
  return new ReadableStream({
    async pull(controller) {
      if (fault === 'slow') await wait(SLOW_PART_MS);
      if (fault === 'broken off' && sent >= content.length / 2) return breakOff();
      if (sent === content.length) return controller.close();
      const part = content.subarray(sent, sent + PART_BYTES);
      sent += part.length;
      controller.enqueue(new Uint8Array(part));
    },
  });
}
