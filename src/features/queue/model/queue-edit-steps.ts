import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery, QueueSnapshot } from '#/contracts/conversation/queue-deliveries';
import {
  isQueueEditRejected,
  type QueueEditRequest,
} from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { ComposerAttachment } from '#/features/composer/model/composer-types';
import { uploadChatAttachments } from '#/features/files/api/upload-chat-attachments';
import { currentText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { createChangeRunner } from '#/shared/lib/change-runner';
import { requestFate } from '#/shared/lib/request-fate';
import { sourceText } from '#/source-texts/source-text';
import { hasChanges, QueueEditDraftError } from './queue-edit-draft';
import {
  removeQueueAttachment,
  removeQueueAttachments,
  writeQueueAttachment,
} from './queue-edit-files';
import { createQueueEditStorage } from './queue-edit-storage';
import { createQueueLock, type QueueState } from './queue-lock';
import { orderedQueue } from './queue-order';
import type { QueueEditDraft, QueueSaveRequest, StoredQueueAttachment } from './queue-types';

// The app can end between any two steps, and the server's answer to any of them can get lost. So the phone
// notes each step before it asks for it, and gives up no file that the server may have kept.

/** The agent's queue at its server. */
export type QueueServer = {
  load(): Promise<QueueSnapshot>;
  edit(request: QueueEditRequest): Promise<QueueSnapshot | null>;
  cancel(change: { deliveryId: string }): Promise<void>;
  steer(change: { deliveryId: string; expectedTurnId: string }): Promise<void>;
  reorder(change: { deliveryIds: readonly string[] }): Promise<void>;
  upload(file: ComposerAttachment, signal: AbortSignal): Promise<{ id: string }>;
  discard(draftId: string): Promise<unknown>;
};

/** What the chat knows at the moment. */
export type QueueView = {
  isOnline: boolean;
  activeTurnId: string | null;
  /** Undefined until they have been loaded. */
  deliveries: readonly QueueDelivery[] | undefined;
  messages: readonly ConversationMessage[];
};

const READ_FAILURES = {
  edit: 'mobile.chat.queue.readEditFailed',
  attachments: 'mobile.chat.queue.readAttachmentsFailed',
  pendingSave: 'mobile.chat.queue.readPendingSaveFailed',
} as const;

/** The agent has the message, or somebody has taken it away. */
export function hasLeftQueue(
  { id }: QueueDelivery,
  { deliveries, messages }: Pick<QueueView, 'deliveries' | 'messages'>,
): boolean {
  const delivery = deliveries?.find((one) => one.id === id);
  if (delivery) return delivery.status !== 'queued';
  const isInChat = (message: ConversationMessage) =>
    message.id === id && message.delivery?.status !== 'queued';
  return deliveries !== undefined && messages.some(isInChat);
}

type Content = Pick<QueueDelivery, 'text'> & Partial<Pick<QueueDelivery, 'attachments'>>;

const contentOf = ({ text, attachments = [] }: Content) =>
  JSON.stringify([text, attachments.map(({ id }) => id)]);

const newEdit = (delivery: QueueDelivery, editId: string): QueueEditDraft => ({
  editId,
  initialized: false,
  delivery,
  text: delivery.text,
  keepAttachmentIds: delivery.attachments.map(({ id }) => id),
  addedAttachments: [],
});

const NOTHING_SEEN: QueueView = {
  isOnline: false,
  activeTurnId: null,
  deliveries: undefined,
  messages: [],
};

/** All that the user can do with an agent's queue. */
export function createQueueSteps(storageKey: string, server: QueueServer, reload: () => void) {
  let view = NOTHING_SEEN;
  const storage = createQueueEditStorage(storageKey);
  const lock = createQueueLock(firstState(), () => view.isOnline, reload);
  const { store, run } = lock;
  const editNow = () => store.getState().edit;
  const changes = createChangeRunner(() => {});
  let uploading = new AbortController();

  function firstState(): QueueState {
    const state = { confirmed: false, busy: false };
    try {
      const edit = storage.read() ?? undefined;
      return { ...state, edit, confirmed: edit?.pendingSave !== undefined };
    } catch (error) {
      const part = error instanceof QueueEditDraftError ? error.part : 'edit';
      return { ...state, error: currentText().t(READ_FAILURES[part]) };
    }
  }

  function keep(edit: QueueEditDraft): void {
    storage.write(edit);
    store.setState({ edit });
  }

  /** Also where the server has ended it. */
  function finish(): void {
    const edit = editNow();
    storage.delete();
    store.setState({ edit: undefined, confirmed: false });
    if (edit) removeQueueAttachments(edit.editId);
  }

  function change(edited: (edit: QueueEditDraft) => QueueEditDraft): void {
    const before = editNow();
    if (!before || before.pendingSave || lock.isHeld()) return;
    const edit = edited(before);
    store.setState({ edit });
    storage.writeSoon(edit, (error) => {
      const { t, errorMessage } = currentText();
      store.setState({ error: errorMessage(error, t('mobile.chat.queue.saveEditFailed')) });
    });
  }

  /** What the queue shows in the end counts, also where the answer gets lost. */
  async function changeQueue(
    about: string,
    send: () => Promise<void>,
    isDone: (deliveries: readonly QueueDelivery[]) => boolean,
  ): Promise<void> {
    const hasHappened = async () => isDone((await server.load()).deliveries);
    const outcome = await changes.run(send, { about, hasHappened });
    if (typeof outcome === 'object') throw outcome.error;
  }

  async function holdMessage(edit: QueueEditDraft): Promise<void> {
    keep(edit);
    const { editId, delivery } = edit;
    let snapshot: QueueSnapshot | null;
    try {
      snapshot = await server.edit({ action: 'begin', deliveryId: delivery.id, editId });
    } catch (error) {
      // What the user has written stays theirs, until they say otherwise.
      if (isQueueEditRejected(error) && !hasChanges(edit)) finish();
      throw error;
    }
    if (!edit.initialized) {
      const held = snapshot?.deliveries.find(
        ({ id, status }) => id === delivery.id && status === 'queued',
      );
      if (!held) throw new Error(sourceText('error.backend.queuedMessageUnavailable'));
      keep({ ...newEdit(held, editId), initialized: true });
    }
    store.setState({ confirmed: true });
  }

  async function save(edit: QueueEditDraft, items: readonly ComposerAttachment[]): Promise<void> {
    const { editId, delivery, text } = edit;
    const keepAttachmentIds = [...edit.keepAttachmentIds];
    const { t } = currentText();
    const limit = INPUT_LIMITS.attachments;
    if (keepAttachmentIds.length + items.length > limit) {
      throw new Error(t('mobile.chat.attachment.limit', { limit }));
    }
    if (text.length > INPUT_LIMITS.messageText) throw new Error(t('uiBlock.form.tooLong'));

    const message = { deliveryId: delivery.id, editId };
    const { signal } = uploading;
    let isAsked = false;
    try {
      await uploadChatAttachments(items, {
        upload: (file) => server.upload(file, signal),
        discard: server.discard,
        signal,
        progress: (progress) => items.length > 0 && store.setState({ progress }),
        async send(draftIds) {
          const attachmentDraftIds = [...draftIds];
          if (draftIds.length > 0) {
            await server.edit({ action: 'retain-attachments', ...message, attachmentDraftIds });
          }
          const pendingSave: QueueSaveRequest = {
            action: 'save',
            ...message,
            text,
            keepAttachmentIds,
            attachmentDraftIds,
          };
          keep({ ...edit, pendingSave });
          isAsked = true;
          await server.edit(pendingSave);
        },
        mayBeStored: () => isAsked,
      });
    } catch (error) {
      // What was certainly not saved can still be changed.
      if (isAsked && requestFate(error) !== 'unknown') keep(edit);
      if (isQueueEditRejected(error)) store.setState({ confirmed: false });
      throw error;
    }
    finish();
  }

  /** The server may have saved already, without an answer. Then it knows nothing of the edit any more. */
  async function saveAgain({ pendingSave, ...edit }: QueueEditDraft): Promise<void> {
    try {
      if (pendingSave) await server.edit(pendingSave);
    } catch (error) {
      if (!isQueueEditRejected(error)) throw error;
      const isSame = ({ id }: { id: string }) => id === edit.delivery.id;
      const { deliveries } = await server.load();
      const latest = deliveries.find(isSame) ?? view.messages.find(isSame);
      const isUnchanged = latest && contentOf(latest) === contentOf(edit.delivery);
      if (isUnchanged) {
        keep(edit);
        store.setState({ confirmed: false });
        throw error;
      }
      finish();
      if (!latest) throw error;
      return;
    }
    finish();
  }

  async function letGo({ editId, delivery, pendingSave }: QueueEditDraft): Promise<void> {
    try {
      await server.edit({ action: 'cancel', deliveryId: delivery.id, editId });
    } catch (error) {
      if (!isQueueEditRejected(error)) throw error;
      // It is over already, and the message may have its files.
      finish();
      return;
    }
    finish();
    for (const id of pendingSave?.attachmentDraftIds ?? []) server.discard(id).catch(() => {});
  }

  return {
    store,
    see(latest: QueueView): void {
      view = latest;
    },
    clearError: () => store.setState({ error: undefined }),
    close: storage.close,

    remove: ({ id: deliveryId }: QueueDelivery) =>
      run(async () => {
        await changeQueue(
          `remove ${deliveryId}`,
          () => server.cancel({ deliveryId }),
          (deliveries) =>
            !deliveries.some(({ id, status }) => id === deliveryId && status !== 'cancelled'),
        );
        if (editNow()?.delivery.id === deliveryId) finish();
      }),
    steer: ({ id: deliveryId }: QueueDelivery) =>
      run(async () => {
        const { activeTurnId: expectedTurnId } = view;
        if (!expectedTurnId) return;
        await changeQueue(
          `steer ${deliveryId}`,
          () => server.steer({ deliveryId, expectedTurnId }),
          (deliveries) => !orderedQueue(deliveries).some(({ id }) => id === deliveryId),
        );
      }),
    moveFirst: ({ id }: QueueDelivery) =>
      run(async () => {
        const others = orderedQueue(view.deliveries ?? []).filter((other) => other.id !== id);
        await changeQueue(
          `move ${id}`,
          () => server.reorder({ deliveryIds: [id, ...others.map((other) => other.id)] }),
          (deliveries) => orderedQueue(deliveries)[0]?.id === id,
        );
      }),

    async begin(delivery: QueueDelivery): Promise<void> {
      const edit = editNow() ?? newEdit(delivery, random.uuid());
      if (edit.delivery.id !== delivery.id) return;
      if (edit.pendingSave) store.setState({ confirmed: true });
      else await run(() => holdMessage(edit));
    },
    changeText: (text: string) => change((edit) => ({ ...edit, text })),
    removeAttachment: (attachmentId: string) =>
      change((edit) => ({
        ...edit,
        keepAttachmentIds: edit.keepAttachmentIds.filter((id) => id !== attachmentId),
      })),

    async changeAttachments(items: readonly ComposerAttachment[]): Promise<void> {
      const { t } = currentText();
      const edit = editNow();
      if (!edit || lock.isHeld() || edit.pendingSave) {
        throw new Error(t('mobile.chat.queue.editBusy'));
      }
      const { editId, addedAttachments: before } = edit;
      await lock.hold(async () => {
        const stored = new Map(before.map((file) => [file.id, file]));
        const copies: StoredQueueAttachment[] = [];
        try {
          for (const item of items) {
            if (!stored.has(item.id)) copies.push(await writeQueueAttachment(editId, item));
          }
          for (const copy of copies) stored.set(copy.id, copy);
          const latest = editNow();
          if (latest?.editId !== editId) throw new Error(t('mobile.chat.queue.editEnded'));
          keep({ ...latest, addedAttachments: items.flatMap(({ id }) => stored.get(id) ?? []) });
        } catch (error) {
          for (const copy of copies) removeQueueAttachment(editId, copy);
          throw error;
        }
        const kept = new Set(items.map(({ id }) => id));
        for (const file of before) if (!kept.has(file.id)) removeQueueAttachment(editId, file);
      });
    },

    async save(text: string, items: readonly ComposerAttachment[]): Promise<boolean> {
      const { edit, confirmed } = store.getState();
      if (!edit || !confirmed) return false;
      const isEmpty = text.trim() === '' && edit.keepAttachmentIds.length + items.length === 0;
      if (isEmpty && !edit.pendingSave) return false;
      uploading = new AbortController();
      return run(() => (edit.pendingSave ? saveAgain(edit) : save({ ...edit, text }, items)));
    },
    cancelUpload(): void {
      uploading.abort();
    },

    /** True when there is no edit any more. */
    async cancelEdit(): Promise<boolean> {
      const edit = editNow();
      if (!edit) return true;
      await run(() => letGo(edit));
      return editNow() === undefined;
    },
    /** For an edit that nobody has open: one without changes only keeps the agent waiting. */
    async releaseUnchanged(): Promise<void> {
      const edit = editNow();
      if (!edit || edit.pendingSave || hasChanges(edit) || lock.isHeld()) return;
      await lock.hold(() => letGo(edit)).catch(() => {});
    },
    discardFinishedEdit: () =>
      run(async () => {
        const edit = editNow();
        if (edit && !edit.pendingSave && hasLeftQueue(edit.delivery, view)) finish();
      }),
  };
}
