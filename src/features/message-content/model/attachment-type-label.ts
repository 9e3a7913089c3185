/*
 * Labels a file with its extension in capitals, or with a translated word for text or file when
 * the extension is missing or longer than five characters.
 */
import { attachmentFileExtension } from '#/contracts/conversation/attachment-file-types';
import type { TextBundle } from '#/i18n/text-bundle';

const LONGEST_EXTENSION = 5;

/** A file's type in few letters, such as "PDF". */
export function attachmentTypeLabel(name: string, mimeType: string, t: TextBundle['t']): string {
  const extension = attachmentFileExtension(name);
  if (extension && extension.length <= LONGEST_EXTENSION) return extension.toUpperCase();
  return t(`mobile.chat.attachment.${mimeType.startsWith('text/') ? 'typeText' : 'typeFile'}`);
}
