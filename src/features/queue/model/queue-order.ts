import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { expandAttachmentReferences } from '#/features/message-content/model/attachment-references';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { mentionDraft } from '#/features/message-content/model/mention-draft';

type Deliveries = readonly QueueDelivery[];

const placeOf = ({ position }: QueueDelivery) => position ?? Number.MAX_SAFE_INTEGER;

const inOrder = (deliveries: Deliveries): QueueDelivery[] =>
  [...deliveries].sort(
    (one, other) => placeOf(one) - placeOf(other) || one.createdAt.localeCompare(other.createdAt),
  );

/** What waits, in the order in which the agent will take it. */
export function orderedQueue(deliveries: Deliveries): QueueDelivery[] {
  return inOrder(deliveries.filter(({ status }) => status === 'queued'));
}

/** A message that is edited on this phone keeps its place, whatever the server shows of it. */
export function queueRowsWithHeldEdit(queued: Deliveries, held?: QueueDelivery): Deliveries {
  return held ? orderedQueue([held, ...queued.filter(({ id }) => id !== held.id)]) : queued;
}

/** All deliveries as messages of the chat, for whoever looks for one that the server has. */
export function queueReceiptMessages(deliveries: Deliveries): ChatMessageRow[] {
  return inOrder(deliveries).map(({ id, sender, text, attachments }) => ({
    kind: 'message',
    id,
    author: sender.kind === 'user' ? 'user' : 'agent',
    body: text,
    streaming: false,
    attachments,
  }));
}

/** What a waiting message says, as its writer sees it. */
export function queuedMessagePreview({
  text,
  attachments,
}: {
  text: string;
  attachments: readonly { name: string }[];
}): string {
  const written = expandAttachmentReferences(mentionDraft(text).text).trim();
  return written || attachments.map(({ name }) => name).join(', ');
}

type Circumstances = { busy: boolean; online: boolean; held?: Pick<QueueDelivery, 'id'> };

/** `locked`: nothing can be done with the message now. */
export function queuedMessageLocks(
  { id, editing }: Pick<QueueDelivery, 'id' | 'editing'>,
  { busy, online, held }: Circumstances,
): { locked: boolean; editedElsewhere: boolean } {
  const isHeldHere = held?.id === id;
  return {
    locked: busy || !online || (held !== undefined && !isHeldHere),
    editedElsewhere: editing === true && !isHeldHere,
  };
}
