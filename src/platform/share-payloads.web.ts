import type { SharePayloads } from './share-payloads';

/** A page gets what is shared as an Android phone does, and keeps nothing here. */
export const sharePayloads: SharePayloads = {
  list: () => [],
  linkedPictures: async () => [],
  download: async () => {
    throw new Error('A browser has no links of other apps to follow.');
  },
  clear: () => {},
};
