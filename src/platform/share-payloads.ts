import { File } from 'expo-file-system';
import {
  clearSharedPayloads,
  getResolvedSharedPayloadsAsync,
  getSharedPayloads,
} from 'expo-sharing';
import { phoneAddress } from './file-addresses';
import { isAndroid } from './platform-flags';

/** One thing that another app has shared: a text, a link, or the address of a copied file. */
export type SharePayload = { kind: 'text' | 'link' | 'file'; value: string };

/** The picture to which a shared link leads. */
export type LinkedPicture = {
  link: string;
  address: string;
  mimeType: string;
  /** In bytes; null where its server does not tell it. */
  size: number | null;
  name: string;
};

/** What the phone keeps of the latest share until the app has taken it. Only iPhones keep it here. */
export type SharePayloads = {
  list(): SharePayload[];
  /** Asks the servers of the links that are in the list. */
  linkedPictures(): Promise<LinkedPicture[]>;
  /** Fails, and leaves nothing behind, when the picture is larger than that. */
  download(address: string, file: string, maxBytes: number): Promise<void>;
  /** Deletes the shared files, too. */
  clear(): void;
};

const KINDS = new Map<string, SharePayload['kind']>([
  ['text', 'text'],
  ['url', 'link'],
]);

export const sharePayloads: SharePayloads = {
  list: () =>
    // On Android, any app can name files here that only this one may read, move and delete: its own.
    isAndroid
      ? []
      : getSharedPayloads().map(({ shareType, value }) => ({
          kind: KINDS.get(shareType) ?? 'file',
          value,
        })),
  async linkedPictures() {
    const resolved = await getResolvedSharedPayloadsAsync();
    return resolved.flatMap((payload) =>
      payload.shareType === 'url' && payload.contentType === 'image' && payload.contentUri
        ? [
            {
              link: payload.value,
              address: payload.contentUri,
              mimeType: payload.contentMimeType ?? '',
              size: payload.contentSize,
              name: payload.originalName ?? '',
            },
          ]
        : [],
    );
  },
  async download(address, file, maxBytes) {
    const target = new File(phoneAddress(file));
    const stop = new AbortController();
    try {
      await File.downloadFileAsync(address, target, {
        idempotent: true,
        signal: stop.signal,
        onProgress: ({ bytesWritten }) => {
          if (bytesWritten > maxBytes) stop.abort();
        },
      });
      // The last progress is told only once the whole file is there.
      if (stop.signal.aborted) throw new Error('The picture is too large.');
    } catch (error) {
      if (target.exists) target.delete();
      throw error;
    }
  },
  clear: clearSharedPayloads,
};
