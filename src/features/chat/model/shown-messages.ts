/*
 * Puts the clearing functions of several separate caches behind one call, so that a caller need
 * not know which modules keep something of the messages. A cache that is not cleared here keeps
 * its entries after that call.
 */
import { forgetImageDimensions } from '#/features/files/model/image-size-cache';
import { forgetWaveforms } from '#/features/message-content/model/audio-waveforms';
import { forgetMarkdownDrafts } from '#/features/message-content/model/chat-markdown-parser';
import { forgetCodePreviews } from '#/features/message-content/model/code-preview-store';
import { forgetDiagrams } from '#/features/message-content/model/mermaid-diagrams';
import { clearPictureCache } from '#/platform/picture-cache';
import { clearRecentCaches } from '#/shared/lib/recent-cache';

/** Lets go of all that was kept of messages to draw them faster again. */
export function forgetShownMessages(): void {
  clearRecentCaches();
  forgetMarkdownDrafts();
  forgetCodePreviews();
  forgetDiagrams();
  forgetWaveforms();
  forgetImageDimensions();
  clearPictureCache();
}
