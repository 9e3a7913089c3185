import { clearRecentCaches } from '#/shared/lib/recent-cache';
import { forgetMarkdownDrafts } from './chat-markdown-parser';
import { forgetCodePreviews } from './code-preview-store';

/** Lets go of all texts that were kept to draw them faster again. */
export function forgetShownMessages(): void {
  clearRecentCaches();
  forgetMarkdownDrafts();
  forgetCodePreviews();
}
