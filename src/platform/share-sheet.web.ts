import { fileName } from './file-addresses';
import { files } from './files';
import type { ShareSheet } from './share-sheet';

function download(name: string, content: Blob): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  URL.revokeObjectURL(link.href);
}

/** A browser hands things on as downloads. */
export const shareSheet: ShareSheet = {
  isAvailable: async () => true,
  shareFile: async ({ address, mimeType }) =>
    download(fileName(address), new Blob([files.readBytes(address)], { type: mimeType })),
  shareLink: async (address) => download('link.txt', new Blob([address], { type: 'text/plain' })),
};
