import { graphemes } from '#/base/graphemes';
import type { TextBundle } from '#/i18n/text-bundle';
import { markdownPreviewText } from './markdown-preview';

/** More than fits on a line. Some messages are as long as a book. */
const LENGTH = 200;

/** What a message says, on the one line that stands for it where it is answered. */
export function replyText(body: string, t: TextBundle['t']): string {
  const text = markdownPreviewText(body).slice(0, 2 * LENGTH);
  return graphemes(text).slice(0, LENGTH).join('') || t('mobile.chat.reply.attachment');
}
