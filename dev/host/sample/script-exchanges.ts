import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDeliveryStatus } from '#/contracts/conversation/queue-deliveries';
import { type Step, says } from './script';

/** An agent writes to others. The id lets their answers refer to it; most have done what it says. */
export const tells = (
  id: string,
  from: string,
  recipients: string[],
  text: string,
  statuses: Record<string, QueueDeliveryStatus> = {},
): Step =>
  says(text, {
    exchange: {
      direction: 'outgoing',
      messageId: id,
      senderAgentId: from,
      recipientAgentIds: recipients,
      replyToMessageId: null,
      deliveries: recipients.map((recipientAgentId) => ({
        id: `${id}-${recipientAgentId}`,
        recipientAgentId,
        status: statuses[recipientAgentId] ?? 'completed',
        position: null,
        error: null,
      })),
      expectsReply: true,
    },
  });

/** Another agent answers. */
export const hears = (
  id: string,
  from: string,
  to: string,
  text: string,
  members?: Partial<ConversationMessage>,
): Step =>
  says(text, {
    author: 'agent',
    source: 'agent',
    senderAgentId: from,
    exchange: {
      direction: 'incoming',
      messageId: `${id}-reply`,
      senderAgentId: from,
      recipientAgentIds: [to],
      replyToMessageId: id,
      deliveries: [],
    },
    ...members,
  });
