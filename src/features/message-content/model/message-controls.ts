import type { ChatMessageRow } from './chat-rows';
import { mentionDraft } from './mention-draft';

/** Of links, code and cards; the last two begin code by its indent. */
const SIGNS = ['[', '`', '<', '~~~', '://', 'www.', '\n\n    ', '\n\n\t'];

/** Asked with each word that an agent adds: phones find single signs faster than any pattern. */
function mayHoldLinkOrCode(text: string): boolean {
  const lowerCase = text.toLowerCase();
  return (
    SIGNS.some((sign) => lowerCase.includes(sign)) ||
    (text.includes('@') && /\S@/.test(text)) ||
    /^(?: {4}|\t)/.test(text)
  );
}

/** Links, code and cards can be pressed, and so can files. */
export function mayHoldControls({ body, attachments, imageGeneration }: ChatMessageRow): boolean {
  return (
    mayHoldLinkOrCode(mentionDraft(body).text) ||
    Boolean(attachments?.length) ||
    imageGeneration !== undefined
  );
}
