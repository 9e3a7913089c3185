import { expandChatTagReferences } from '#/contracts/conversation/chat-tags';
import { cleanAgentMessageText } from '#/contracts/conversation/citations';
import { expandAttachmentReferences } from '#/features/message-content/model/attachment-references';
import { replaceChatCardBlocks } from '#/features/message-content/model/chat-cards-markdown';
import { closeCutCards } from '#/features/message-content/model/unfinished-markdown';
import { escapeMarkdown } from './live-activity-blocks';

/** What the chat draws of a message as words: its cards as a list, files and mentions by their names. */
export function messageInWords(text: string): string {
  const words = replaceChatCardBlocks(closeCutCards(cleanAgentMessageText(text)));
  return expandAttachmentReferences(expandChatTagReferences(words), ({ name }) =>
    escapeMarkdown(name),
  ).trim();
}
