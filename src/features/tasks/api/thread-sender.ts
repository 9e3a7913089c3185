import { uploadChatAttachments } from '#/features/chat/api/upload-chat-attachments';
import type { LocalAttachment } from '#/features/outbox/model/outbox-types';
import { requestFate } from '#/features/workspace/api/send-team-request';

type File = Pick<LocalAttachment, 'uri' | 'sha256'>;

type Steps<SentFile extends File, Result> = {
  upload(file: SentFile, onProgress: (fraction: number) => void): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  request(message: {
    text: string;
    attachmentDraftIds: string[];
    clientMessageId: string;
  }): Promise<Result>;
  randomId(): string;
  /** Ids of failed messages, by what they said. Kept elsewhere, they outlive the sender. */
  failedIds?: Map<string, string[]>;
};

export type ThreadSender<SentFile extends File, Result> = {
  (text: string, files: readonly SentFile[]): Promise<Result>;
  /** A message whose sending has failed is there all the same: the next one like it is another one. */
  forget(text: string, files: readonly SentFile[]): void;
};

/** The same for messages that say the same, also where the same file was chosen once more. */
export const contentKey = (text: string, files: readonly File[]): string =>
  JSON.stringify([text.trim(), ...files.map(({ sha256, uri }) => sha256 || uri)]);

/** Longer than any host needs that has heard of the message. */
const LATE_MS = 8000;

/**
 * Asks again for as long as nothing comes back: an answer can get lost while the connection stays.
 * `isRepeatSafe` tells whether the host is there, and does nothing twice.
 */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer>,
  isRepeatSafe: () => boolean,
): Promise<Answer> {
  let timer: ReturnType<typeof setInterval> | undefined;
  try {
    return await new Promise<Answer>((resolve, reject) => {
      const tryOnce = () => void ask().then(resolve, reject);
      timer = setInterval(() => isRepeatSafe() && tryOnce(), LATE_MS);
      tryOnce();
    });
  } finally {
    clearInterval(timer);
  }
}

/**
 * Sends messages to a thread. An answer may get lost on its way: when a message has failed, the next one
 * with the same text and files is the same message to the host.
 */
export function createThreadSender<SentFile extends File, Result>({
  upload,
  discard,
  request,
  randomId,
  failedIds = new Map(),
}: Steps<SentFile, Result>): ThreadSender<SentFile, Result> {
  async function send(text: string, files: readonly SentFile[]): Promise<Result> {
    const key = contentKey(text, files);
    // Taken out while it is used: the same words sent twice on purpose are two messages.
    const clientMessageId = failedIds.get(key)?.shift() ?? randomId();
    try {
      return await uploadChatAttachments(files, {
        upload,
        discard,
        send: (draftIds) => request({ text, attachmentDraftIds: [...draftIds], clientMessageId }),
        mayBeStored: (error) => requestFate(error) === 'unknown',
      });
    } catch (error) {
      failedIds.set(key, [...(failedIds.get(key) ?? []), clientMessageId]);
      throw error;
    }
  }
  return Object.assign(send, {
    forget: (text: string, files: readonly SentFile[]) => {
      failedIds.get(contentKey(text, files))?.shift();
    },
  });
}
