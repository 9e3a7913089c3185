/*
 * Turns a message body into bubble text; attachment references are expanded first, so the mention
 * step works on the already expanded string.
 */
import { memo } from 'react';
import { BubbleText } from '#/ui/blocks/chat-blocks';
import { expandAttachmentReferences } from '../model/attachment-references';
import type { ChatMarkdownProps } from '../model/content-types';
import { mentionDraft } from '../model/mention-draft';

/** The text of one message. */
export const ChatMarkdown = memo(function ChatMarkdown({ body, mine }: ChatMarkdownProps) {
  return <BubbleText mine={mine}>{mentionDraft(expandAttachmentReferences(body)).text}</BubbleText>;
});
