import { clearPictureCache } from '#/platform/picture-cache';
import { clearRecentCaches } from '#/shared/lib/recent-cache';
import { forgetMarkdownDrafts } from './chat-markdown-parser';
import { forgetCodePreviews } from './code-preview-store';
import { forgetImageDimensions } from './image-size-cache';

/** Lets go of all that was kept of messages to draw them faster again. */
export function forgetShownMessages(): void {
  clearRecentCaches();
  forgetMarkdownDrafts();
  forgetCodePreviews();
  forgetImageDimensions();
  clearPictureCache();
}
