import { useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import { isPendingAttachment } from './viewable-image';

// A picture whose size is known gets its frame before it is loaded, so that a chat stands still when it is
// opened again.

const MOST_SIZES = 500;
const SAVE_AFTER_MS = 1000;
const LONGEST_ID = 400;
const LONGEST_SIDE = 100_000;

type SavedSize = readonly [id: string, width: number, height: number];

export type ImageDimensionCache = {
  get(id: string): ImageDimensions | undefined;
  remember(id: string, size: ImageDimensions): void;
  /** Forgets all sizes, and those that were about to be saved. */
  clear(): void;
};

const isSide = (value: unknown) => typeof value === 'number' && value > 0 && value <= LONGEST_SIDE;

function isSavedSize(value: unknown): value is SavedSize {
  if (!Array.isArray(value)) return false;
  const [id, width, height] = value;
  return typeof id === 'string' && id.length <= LONGEST_ID && isSide(width) && isSide(height);
}

function decodeSavedSizes(text: string): SavedSize[] {
  const saved: unknown = JSON.parse(text);
  return Array.isArray(saved) ? saved.slice(-MOST_SIZES).filter(isSavedSize) : [];
}

/** Keeps the sizes that were learned last. */
export function createImageDimensionCache(
  read: () => string | null,
  write: (text: string) => void,
): ImageDimensionCache {
  let loaded: Map<string, ImageDimensions> | undefined;
  let saving: ReturnType<typeof setTimeout> | undefined;

  function load(): Map<string, ImageDimensions> {
    if (loaded) return loaded;
    loaded = new Map();
    try {
      for (const [id, width, height] of decodeSavedSizes(read() ?? '[]')) {
        loaded.set(id, { width, height });
      }
    } catch {
      // The next save replaces a file that can't be read.
    }
    return loaded;
  }

  function save(): void {
    saving = undefined;
    const sizes = [...load()]
      .filter(([id]) => !isPendingAttachment({ id }))
      .map(([id, { width, height }]): SavedSize => [id, width, height]);
    try {
      write(JSON.stringify(sizes));
    } catch {
      // Without the file, pictures are measured again after the next start.
    }
  }

  return {
    get: (id) => load().get(id),
    remember(id, { width, height }) {
      const sizes = load();
      const known = sizes.get(id);
      if (known?.width === width && known.height === height) return;
      sizes.delete(id);
      sizes.set(id, { width, height });
      const [oldest] = sizes.keys();
      if (oldest !== undefined && sizes.size > MOST_SIZES) sizes.delete(oldest);
      if (!isPendingAttachment({ id })) saving ??= setTimeout(save, SAVE_AFTER_MS);
    },
    clear() {
      clearTimeout(saving);
      saving = undefined;
      loaded = new Map();
    },
  };
}

const cacheFile = fileAddress(files.cache, 'chat-image-dimensions-v1.json');

const cache = createImageDimensionCache(
  () => (files.exists(cacheFile) ? files.readText(cacheFile) : null),
  (text) => files.writeText(cacheFile, text),
);
const changes = createListenerSet<void>();

/** Two servers may give different pictures the same id, and the size of one says nothing of the other. */
const idOn = (serverId: string, attachmentId: string) => `${attachmentId} ${serverId}`;

export function rememberImageDimensions(
  serverId: string,
  attachmentId: string,
  size: ImageDimensions,
): void {
  cache.remember(idOn(serverId, attachmentId), size);
  changes.tell();
}

export const knownImageDimensions = (serverId: string, attachmentId: string) =>
  cache.get(idOn(serverId, attachmentId));

/** Undefined until some view has learned the size. */
export function useImageDimensions(
  serverId: string,
  attachmentId: string,
): ImageDimensions | undefined {
  const read = () => knownImageDimensions(serverId, attachmentId);
  return useSyncExternalStore(changes.add, read, read);
}

export function forgetImageDimensions(): void {
  cache.clear();
  files.delete(cacheFile);
}
