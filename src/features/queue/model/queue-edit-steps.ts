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
import { requestFate } from '#/shared/lib/request-fate';
import { withinTime } from '#/shared/lib/within-time';
import { sourceText } from '#/source-texts/source-text';
import {
  dueQueueStep,
  hasChanges,
  isUnchanged,
  newEdit,
  type QueueEditChanges,
  type QueueEditEvent,
  queueEditAfter,
} from './queue-edit';
import { removeQueueAttachments, storeQueueAttachments } from './queue-edit-files';
import type { QueueEditStorage } from './queue-edit-storage';
import type { QueueLock } from './queue-lock';
import type { QueueEditDraft, QueueSaveRequest, QueueServer } from './queue-types';

// The app can end between any two steps, and the server's answer to any of them can get lost. So the phone
// notes each step before it asks for it, and gives up no file that the server may have kept.

/** Carries out the edit of a waiting message, for which the server holds it back. */
export function createQueueEditSteps(
  storage: QueueEditStorage,
  server: QueueServer,
  { store, run, runUnseen, hold, isHeld }: QueueLock,
) {
  const editNow = () => store.getState().edit;
  let uploading = new AbortController();

  /** On the phone first, then on the screen. */
  function note(event: QueueEditEvent, write = storage.update): void {
    const before = store.getState();
    const after = queueEditAfter(before, event);
    if (after.edit) write(after.edit);
    else storage.delete();
    store.setState(after);
    if (before.edit && !after.edit) removeQueueAttachments(before.edit.editId);
  }

  /** Retries once when no answer comes. Each request names its edit, so that it is idempotent. */
  async function ask(request: QueueEditRequest): Promise<QueueSnapshot | null> {
    try {
      return await withinTime(server.edit(request));
    } catch (error) {
      if (requestFate(error) !== 'unknown') throw error;
      return withinTime(server.edit(request));
    }
  }

  async function holdMessage(edit: QueueEditDraft): Promise<void> {
    note({ type: 'begun', edit }, storage.create);
    const { editId, delivery } = edit;
    let snapshot: QueueSnapshot | null;
    try {
      snapshot = await ask({ action: 'begin', deliveryId: delivery.id, editId });
    } catch (error) {
      // What the user has written stays theirs, until they say otherwise.
      if (isQueueEditRejected(error) && !hasChanges(edit)) note({ type: 'over' });
      throw error;
    }
    const held = snapshot?.deliveries.find(
      ({ id, status }) => id === delivery.id && status === 'queued',
    );
    if (!held) throw new Error(sourceText('error.backend.queuedMessageUnavailable'));
    note({ type: 'held', delivery: held });
  }

  function refuse(error: unknown): never {
    note({ type: 'refused', isHeld: !isQueueEditRejected(error) });
    throw error;
  }

  /** What the server has of the message, whether it still waits or not. */
  async function findLatest({ id }: QueueDelivery) {
    const isIt = (one: { id: string }) => one.id === id;
    const { deliveries } = await server.load();
    return deliveries.find(isIt) ?? (await server.loadMessages()).find(isIt);
  }

  /** Asks again for a save that may have been carried out. Then the server knows nothing of the edit any more. */
  async function confirmSave(edit: QueueEditDraft, request: QueueSaveRequest): Promise<void> {
    try {
      await withinTime(server.edit(request));
    } catch (error) {
      if (!isQueueEditRejected(error)) throw error;
      const latest = await findLatest(edit.delivery);
      // Words that may be nowhere else stay with the user.
      if (!latest || isUnchanged(edit, latest)) refuse(error);
    }
    note({ type: 'over' });
  }

  async function requestSave(edit: QueueEditDraft, request: QueueSaveRequest): Promise<void> {
    note({ type: 'save requested', request });
    try {
      await withinTime(server.edit(request));
    } catch (error) {
      if (requestFate(error) !== 'unknown') refuse(error);
      await confirmSave(edit, request);
      return;
    }
    note({ type: 'over' });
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

    const { signal } = uploading;
    await uploadChatAttachments(items, {
      upload: (file) => server.upload(file, signal),
      discard: server.discard,
      signal,
      progress: (progress) => items.length > 0 && store.setState({ progress }),
      async send(draftIds) {
        const message = { deliveryId: delivery.id, editId, attachmentDraftIds: [...draftIds] };
        if (draftIds.length > 0) {
          await ask({ action: 'retain-attachments', ...message }).catch(refuse);
        }
        await requestSave(edit, { action: 'save', ...message, text, keepAttachmentIds });
      },
      mayBeStored: () => editNow()?.pendingSave !== undefined,
    });
  }

  async function letGo({ editId, delivery, pendingSave }: QueueEditDraft): Promise<void> {
    let isReleased = true;
    try {
      await ask({ action: 'cancel', deliveryId: delivery.id, editId });
    } catch (error) {
      if (!isQueueEditRejected(error)) throw error;
      // It was over already, and the message may have its files.
      isReleased = false;
    }
    note({ type: 'over' });
    if (!isReleased) return;
    for (const id of pendingSave?.attachmentDraftIds ?? []) server.discard(id).catch(() => {});
  }

  /** For what the user changes on the screen, letter by letter. */
  function change(changes: (edit: QueueEditDraft) => QueueEditChanges): void {
    const edit = editNow();
    if (!edit || isHeld()) return;
    note({ type: 'changed', changes: changes(edit) }, (changed) =>
      storage.updateSoon(changed, (error) => {
        const { t, errorMessage } = currentText();
        store.setState({ error: errorMessage(error, t('mobile.chat.queue.saveEditFailed')) });
      }),
    );
  }

  return {
    async begin(delivery: QueueDelivery): Promise<void> {
      const edit = editNow() ?? newEdit(delivery, random.uuid());
      if (edit.delivery.id === delivery.id && !edit.pendingSave) await run(() => holdMessage(edit));
    },
    changeText: (text: string) => change(() => ({ text })),
    removeAttachment: (attachmentId: string) =>
      change(({ keepAttachmentIds }) => ({
        keepAttachmentIds: keepAttachmentIds.filter((id) => id !== attachmentId),
      })),

    async changeAttachments(items: readonly ComposerAttachment[]): Promise<void> {
      const { t } = currentText();
      const edit = editNow();
      if (!edit || isHeld() || edit.pendingSave) throw new Error(t('mobile.chat.queue.editBusy'));
      const { editId, addedAttachments: before } = edit;
      await hold(() =>
        storeQueueAttachments(editId, before, items, (addedAttachments) => {
          if (editNow()?.editId !== editId) throw new Error(t('mobile.chat.queue.editEnded'));
          note({ type: 'changed', changes: { addedAttachments } });
        }),
      );
    },

    async save(text: string, items: readonly ComposerAttachment[]): Promise<boolean> {
      const { edit, confirmed } = store.getState();
      if (!edit || !confirmed) return false;
      const { pendingSave } = edit;
      const isEmpty = text.trim() === '' && edit.keepAttachmentIds.length + items.length === 0;
      if (isEmpty && !pendingSave) return false;
      uploading = new AbortController();
      return run(() =>
        pendingSave ? confirmSave(edit, pendingSave) : save({ ...edit, text }, items),
      );
    },
    cancelUpload: () => uploading.abort(),

    /** True when there is no edit any more. */
    async cancelEdit(): Promise<boolean> {
      const edit = editNow();
      if (edit) await run(() => letGo(edit));
      return editNow() === undefined;
    },
    /** For an edit whose message has left the queue. */
    end: () => note({ type: 'over' }),

    /** Does what is due for an edit that nobody has open. */
    settle: (giveBack: (edit: QueueEditDraft) => Promise<void>) =>
      runUnseen(async () => {
        const edit = editNow();
        const stepNow = () => dueQueueStep(editNow(), server.now().deliveries);
        const step = stepNow();
        if (!edit || !step) return;
        if (edit.pendingSave) {
          await confirmSave(edit, edit.pendingSave).catch((error) => {
            // Changes that are given back next come with a word of their own.
            if (stepNow() !== 'return') throw error;
          });
        } else if (step === 'release') {
          // What can't be done now is due again later.
          await letGo(edit).catch(() => {});
        } else {
          await giveBack(edit);
          note({ type: 'over' });
        }
      }),
  };
}
