import { clearPictureCache } from '#/platform/picture-cache';
import { clearRecentCaches } from '#/shared/lib/recent-cache';
import { forgetWaveforms } from './audio-waveforms';
import { forgetMarkdownDrafts } from './chat-markdown-parser';
import { forgetCodePreviews } from './code-preview-store';
import { forgetImageDimensions } from './image-size-cache';
import { forgetDiagrams } from './mermaid-diagrams';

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
