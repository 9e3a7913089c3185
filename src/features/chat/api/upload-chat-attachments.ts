import { ChatUploadCancelledError } from '../model/chat-upload-cancelled-error';

type UploadSteps<File, Result> = {
  /** Tells the share of the file that is at the host, 0 to 1. */
  upload(file: File, onProgress: (fraction: number) => void): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
  /** Stores the message, or whatever the files belong to. */
  send(draftIds: readonly string[]): Promise<Result>;
  /** After a failed `send`: the answer may only have been lost. */
  mayBeStored(error: unknown): boolean;
  cancelled?(): boolean;
  /** So many files are at the host. */
  progress?(count: number): void;
  fileProgress?(fraction: number): void;
};

/** Uploads files one after another and then sends what they belong to. */
export async function uploadChatAttachments<File, Result>(
  files: readonly File[],
  steps: UploadSteps<File, Result>,
): Promise<Result> {
  const draftIds: string[] = [];
  const stopIfCancelled = () => {
    if (steps.cancelled?.()) throw new ChatUploadCancelledError();
  };
  const discardAll = () => Promise.allSettled(draftIds.map((id) => steps.discard(id)));

  steps.progress?.(0);
  try {
    for (const file of files) {
      stopIfCancelled();
      steps.fileProgress?.(0);
      const draft = await steps.upload(file, (fraction) => steps.fileProgress?.(fraction));
      draftIds.push(draft.id);
      steps.progress?.(draftIds.length);
    }
    stopIfCancelled();
  } catch (error) {
    await discardAll();
    throw error;
  }
  try {
    return await steps.send(draftIds);
  } catch (error) {
    // The host deletes a draft also where a message already uses it.
    if (!steps.mayBeStored(error)) await discardAll();
    throw error;
  }
}
