/*
 * Works out whom an agent waits for from the requests in its chat and the replies in its queue.
 * `exchangeMessages` first reduces a long chat to the requests and the last message of the user,
 * in their order; `awaitingReplies` then matches each request with a reply or turns its delivery
 * status into a state. Replies without a request follow, and rows that wait for something are
 * moved to the front.
 */
import { shallow } from 'zustand/shallow';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery, QueueDeliveryStatus } from '#/contracts/conversation/queue-deliveries';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import type { AgentWait } from '#/features/workspace/model/live/use-live-workspace';
import { searchFor } from '#/shared/lib/long-list-search';
import type { AwaitingReply } from './queue-types';

type Messages = readonly ConversationMessage[];

/** How far the other agent is; one that is done has replied, or was not asked for more. */
const STATES = new Map<QueueDeliveryStatus, AwaitingReply['state']>([
  ['queued', 'asked'],
  ['starting', 'working'],
  ['running', 'working'],
  ['failed', 'failed'],
  ['interrupted', 'failed'],
  ['cancelled', 'failed'],
]);

const isOfUser = ({ author }: ConversationMessage) => author === 'user';

const isRequest = (message: ConversationMessage): message is ConversationMessage =>
  message.exchange?.direction === 'outgoing';
const findRequests = searchFor(isRequest);

/** All that `awaitingReplies` needs of a long chat: the same list while nothing of it has changed. */
export function exchangeMessages(messages: Messages, previous: Messages): Messages {
  // Without a message of the user this is -1: all requests then count as later, and the slice from
  // 0 to 0 adds nothing.
  const start = messages.findLastIndex(isOfUser);
  const requests = findRequests(messages);
  const later = messages.slice(start + 1).filter(isRequest);
  // Requests after the user's message are the tail of the full list. With requests at 2 and 6 and
  // the user at 4, one is later, so the first 2 - 1 are earlier.
  const earlier = requests.slice(0, requests.length - later.length);
  const found = [...earlier, ...messages.slice(Math.max(0, start), start + 1), ...later];
  // Compares the messages by identity; handing back `previous` spares whoever depends on the list
  // a recomputation.
  return shallow(found, previous) ? previous : found;
}

/** Whom the agent waits for, and who has answered; the replies still wait in its queue. */
export function awaitingReplies(
  messages: Messages,
  replies: readonly QueueDelivery[],
  waits: ReadonlyMap<string, AgentWait>,
): AwaitingReply[] {
  const lastOfUser = messages.findLastIndex(isOfUser);
  // Starts with all replies and loses those that a request claims.
  const unasked = new Set(replies);

  const asked = messages.flatMap(({ exchange }, place): AwaitingReply[] => {
    if (exchange?.direction !== 'outgoing' || exchange.expectsReply === false) return [];
    const { messageId } = exchange;
    return exchange.deliveries.flatMap(({ recipientAgentId: agentId, status }) => {
      // Message and agent together, since one agent may be asked twice. A reply takes over this
      // id, so the row stays the same one when its state changes.
      const id = `${messageId}:${agentId}`;
      const reply = replies.find(
        (one) => one.replyToMessageId === messageId && senderOf(one) === agentId,
      );
      if (reply) {
        unasked.delete(reply);
        return [{ ...replied(reply, agentId), id }];
      }
      const state = STATES.get(status);
      // The user has gone on since.
      if (!state || (state === 'failed' && place < lastOfUser)) return [];
      const wait = state === 'failed' ? undefined : waits.get(agentId);
      return [{ id, agentId, state, wait: wait && { ...wait, detail: wait.detail ?? undefined } }];
    });
  });
  const others = [...unasked].flatMap((reply) => {
    const agentId = senderOf(reply);
    return agentId === null ? [] : [replied(reply, agentId)];
  });
  const rows = [...asked, ...others];
  // Two filters keep the order within each group.
  return [...rows.filter(({ wait }) => wait), ...rows.filter(({ wait }) => !wait)];
}

const senderOf = ({ sender }: QueueDelivery) => (sender.kind === 'agent' ? sender.agentId : null);

const replied = (reply: QueueDelivery, agentId: string): AwaitingReply => ({
  id: reply.id,
  agentId,
  state: 'replied',
  preview: previewOf(reply),
  deliveryId: reply.id,
});

/** Agents head what they have found with "Result:", and how they know with "Evidence:". */
function resultIn(text: string): string {
  // In "Result: Sent the file\nEvidence: log" the heading ends at 7 and the evidence begins at 22,
  // which leaves "Sent the file".
  const heading = /^[^\S\n]*result:/im.exec(text);
  if (!heading) return text;
  const start = heading.index + heading[0].length;
  // `lastIndex` counts only with the `g` flag; it skips evidence that stands before the result.
  const evidence = /^[^\S\n]*evidence:/gim;
  evidence.lastIndex = start;
  // Without evidence the result runs to the end; a blank one gives way to the whole text.
  return text.slice(start, evidence.exec(text)?.index).trim() || text;
}

function previewOf({ text, attachments }: QueueDelivery): string {
  return markdownPreviewText(resultIn(text)) || attachments.map(({ name }) => name).join(', ');
}
