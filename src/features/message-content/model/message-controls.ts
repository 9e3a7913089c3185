import type { ChatMessageRow } from './chat-rows';
import { mentionDraft } from './mention-draft';

const LINK_OR_CODE = /[[`<]|~~~|\S@|:\/\/|www\.|(?:^|\n\n)(?: {4}|\t)/i;

/** Links, code and cards can be pressed, and so can files. */
export function mayHoldControls({ body, attachments, imageGeneration }: ChatMessageRow): boolean {
  return (
    LINK_OR_CODE.test(mentionDraft(body).text) ||
    Boolean(attachments?.length) ||
    imageGeneration !== undefined
  );
}
