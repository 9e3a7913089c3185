import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { QueueDeparture, QueueEditDraft, QueueSaveRequest } from './queue-types';

// The rules of editing a waiting message, which somebody else may rewrite, delete or hand over meanwhile.

export type QueueEditState = {
  edit?: QueueEditDraft;
  /** The server holds the message for the edit, or was asked to save it. */
  confirmed: boolean;
};

export type QueueEditChanges = Partial<
  Pick<QueueEditDraft, 'text' | 'keepAttachmentIds' | 'addedAttachments'>
>;

export type QueueEditEvent =
  | { type: 'begun'; edit: QueueEditDraft }
  /** The server holds the message, and tells what it says now. */
  | { type: 'held'; delivery: QueueDelivery }
  | { type: 'changed'; changes: QueueEditChanges }
  | { type: 'save requested'; request: QueueSaveRequest }
  /** Nothing was saved. Without `isHeld`, the server has let go of the message. */
  | { type: 'refused'; isHeld: boolean }
  | { type: 'over' };

export const newEdit = (delivery: QueueDelivery, editId: string): QueueEditDraft => ({
  editId,
  initialized: false,
  delivery,
  text: delivery.text,
  keepAttachmentIds: delivery.attachments.map(({ id }) => id),
  addedAttachments: [],
});

export function queueEditAfter(state: QueueEditState, event: QueueEditEvent): QueueEditState {
  if (event.type === 'begun') return { edit: event.edit, confirmed: false };
  const { edit } = state;
  if (!edit || event.type === 'over') return { edit: undefined, confirmed: false };
  switch (event.type) {
    case 'held':
      // After a restart, the words of the user stay.
      return {
        edit: edit.initialized
          ? edit
          : { ...newEdit(event.delivery, edit.editId), initialized: true },
        confirmed: true,
      };
    case 'changed':
      return edit.pendingSave ? state : { ...state, edit: { ...edit, ...event.changes } };
    case 'save requested': {
      const { request } = event;
      return { edit: { ...edit, text: request.text, pendingSave: request }, confirmed: true };
    }
    case 'refused': {
      const { pendingSave: _, ...unsaved } = edit;
      return { edit: unsaved, confirmed: event.isHeld };
    }
  }
}

/** Whether its writer would lose anything with the edit. */
export function hasChanges(edit: QueueEditDraft): boolean {
  return hasNewContent(edit) || edit.keepAttachmentIds.length !== edit.delivery.attachments.length;
}

/** The user has written or added something that nobody else has. */
const hasNewContent = ({ delivery, text, addedAttachments }: QueueEditDraft) =>
  text !== delivery.text || addedAttachments.length > 0;

/** Undefined until it has been loaded. */
type Queue = readonly QueueDelivery[] | undefined;
type Message = Pick<QueueDelivery, 'id'>;

const mayWait = ({ id }: Message, queue: Queue) =>
  !queue || queue.some((one) => one.id === id && one.status === 'queued');

export function queueDeparture(
  message: Message,
  queue: Queue,
  chat: readonly ConversationMessage[],
): QueueDeparture | undefined {
  if (mayWait(message, queue)) return undefined;
  const isIt = ({ id }: Message) => id === message.id;
  const delivery = queue?.find(isIt);
  const isReceived = delivery ? delivery.status !== 'cancelled' : chat.some(isIt);
  return isReceived ? 'received' : 'deleted';
}

/**
 * What is due for an edit that nobody has open: to make sure of a save, to let the agent have a message that is held
 * for nothing, or to give the user back what came too late. Other edits wait for the user.
 */
export function dueQueueStep(
  edit: QueueEditDraft | undefined,
  queue: Queue,
): 'save' | 'release' | 'return' | null {
  if (!edit) return null;
  if (edit.pendingSave) return 'save';
  if (mayWait(edit.delivery, queue)) return hasChanges(edit) ? null : 'release';
  return hasNewContent(edit) ? 'return' : 'release';
}

type Content = Pick<QueueDelivery, 'text'> & Partial<Pick<QueueDelivery, 'attachments'>>;

const contentOf = ({ text, attachments = [] }: Content) =>
  JSON.stringify([text, attachments.map(({ id }) => id)]);

/** Whether the message still says what it said before the edit. */
export const isUnchanged = ({ delivery }: QueueEditDraft, latest: Content): boolean =>
  contentOf(latest) === contentOf(delivery);
