import { ChatUploadCancelledError } from '../model/chat-upload-cancelled-error';

type UploadSteps<File, Result> = {
  /** Tells the share of the file that is at the server, 0 to 1. */
  upload(file: File, onProgress: (fraction: number) => void): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  /** Stores the message, or whatever the files belong to. */
  send(draftIds: readonly string[]): Promise<Result>;
  /** After a failed `send`: the answer may only have been lost. */
  mayBeStored(error: unknown): boolean;
  /** The user takes the files back: that ends everything at once, also a file that is on its way. */
  signal?: AbortSignal;
  /** So many files are at the server. */
  progress?(count: number): void;
  fileProgress?(fraction: number): void;
};

/** Uploads files one after another and then sends what they belong to. */
export async function uploadChatAttachments<File, Result>(
  files: readonly File[],
  steps: UploadSteps<File, Result>,
): Promise<Result> {
  const { signal } = steps;
  const uploads: Promise<{ id: string }>[] = [];
  const draftIds: string[] = [];
  const stopIfCancelled = () => {
    if (signal?.aborted) throw new ChatUploadCancelledError();
  };
  // Nobody waits for it: what is on its way still has to arrive, and that may take its time.
  const discardAll = () => {
    for (const upload of uploads) upload.then(({ id }) => steps.discard(id)).catch(() => {});
  };

  steps.progress?.(0);
  try {
    for (const file of files) {
      stopIfCancelled();
      steps.fileProgress?.(0);
      const upload = steps.upload(file, (fraction) => {
        if (!signal?.aborted) steps.fileProgress?.(fraction);
      });
      uploads.push(upload);
      draftIds.push((await unlessCancelled(upload, signal)).id);
      steps.progress?.(draftIds.length);
    }
    stopIfCancelled();
  } catch (error) {
    discardAll();
    throw error;
  }
  try {
    return await steps.send(draftIds);
  } catch (error) {
    // The server deletes a draft also where a message already uses it.
    if (!steps.mayBeStored(error)) discardAll();
    throw error;
  }
}

function unlessCancelled<Value>(step: Promise<Value>, signal?: AbortSignal): Promise<Value> {
  return new Promise((resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new ChatUploadCancelledError()));
    step.then(resolve, reject);
  });
}
