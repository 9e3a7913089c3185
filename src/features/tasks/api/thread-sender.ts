import { uploadChatAttachments } from '#/features/files/api/upload-chat-attachments';

import type { LocalAttachment } from '#/features/files/model/local-attachment';
import { requestFate } from '#/shared/lib/request-fate';

type Steps<Result> = {
  upload(file: LocalAttachment): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  request(message: {
    text: string;
    attachmentDraftIds: string[];
    clientMessageId: string;
  }): Promise<Result>;
};

type Message = { clientMessageId: string; text: string; files: readonly LocalAttachment[] };

/** Longer than any server needs that has heard of the message. */
const LATE_MS = 8000;

/**
 * Asks again for as long as nothing comes back: an answer can get lost while the connection stays.
 * `isRepeatSafe` tells whether the server is there, and does nothing twice.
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

/** Sends messages to a thread, with their files. */
export const createThreadSender =
  <Result>({ upload, discard, request }: Steps<Result>) =>
  ({ clientMessageId, text, files }: Message): Promise<Result> =>
    uploadChatAttachments(files, {
      upload,
      discard,
      send: (draftIds) =>
        request({ text: text.trim(), attachmentDraftIds: [...draftIds], clientMessageId }),
      mayBeStored: (error) => requestFate(error) === 'unknown',
    });
