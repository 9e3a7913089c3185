import { File } from 'expo-file-system';
import { phoneAddress } from './file-addresses';

export type DownloadOptions = {
  signal: AbortSignal;
  /** Hears how many bytes are there. */
  onProgress(bytes: number): void;
};

/**
 * Fetches a file of any size to the address of one of the app's own, which must not exist yet. What is
 * there of it stays when this fails.
 */
export async function downloadFile(
  url: string,
  to: string,
  { signal, onProgress }: DownloadOptions,
): Promise<void> {
  const task = File.createDownloadTask(url, new File(phoneAddress(to)), {
    signal,
    onProgress: ({ bytesWritten }) => onProgress(bytesWritten),
  });
  await task.downloadAsync();
}
