/*
 * Keeps blobs in memory by id and reads them back as text or as a data URL. Reading goes through
 * bytesOf, which cuts out the described slice: offset 2 and size 3 give bytes 2 to 4. An unknown
 * or released id reads as empty.
 */
import type { PlayModule } from '../native-side';
import { constants } from './react-basics';

/** The app's texts as files that another part of the app can hold. */
export const blobs: PlayModule = () => {
  const kept = new Map<string, Buffer>();
  const bytesOf = ({
    blobId,
    offset = 0,
    size,
  }: {
    blobId: string;
    offset?: number;
    size?: number;
  }) =>
    (kept.get(blobId) ?? Buffer.alloc(0)).subarray(
      offset,
      size === undefined ? undefined : offset + size,
    );
  return {
    ...constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
    addNetworkingHandler: () => {},
    addWebSocketHandler: () => {},
    removeWebSocketHandler: () => {},
    createFromParts(parts: { type: string; data: never }[], id: string) {
      const bytes = parts.map(({ type, data }) =>
        type === 'string' ? Buffer.from(data) : bytesOf(data),
      );
      // concat copies the bytes, so the new blob outlives the release of those it was made from.
      kept.set(id, Buffer.concat(bytes));
    },
    release: (id: string) => void kept.delete(id),
    readAsText: (blob: never) => bytesOf(blob).toString('utf8'),
    readAsDataURL: (blob: { type?: string } & never) =>
      `data:${(blob as { type?: string }).type ?? ''};base64,${bytesOf(blob).toString('base64')}`,
  };
};
