/*
 * Warns that the message has left the queue, then passes the user's text and added files to the
 * composer. Text that equals the message's own goes as nothing, as the user wrote none of it.
 */
import {
  type ComposerFocus,
  requestComposerText,
} from '#/features/composer/model/composer-request';
import { currentText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { restoredQueueAttachments } from './queue-edit-files';
import type { QueueDeparture, QueueEditDraft } from './queue-types';

/** Puts into the chat's composer what the user has written for a message that waits no more. */
export async function giveBackEdit(
  chat: ComposerFocus,
  { editId, delivery, text, addedAttachments }: QueueEditDraft,
  departure: QueueDeparture | undefined,
): Promise<void> {
  const { t } = currentText();
  const title =
    departure === 'received'
      ? 'mobile.chat.queue.alreadyReceived'
      : 'mobile.chat.queue.noLongerQueued';
  showWarningAlert('turn', t(title), t('mobile.chat.queue.givenBack'));
  // Settles when the composer calls `release`. The files still lie in the edit's folder, so it
  // must outlast this wait.
  await new Promise<void>((resolve) => {
    requestComposerText({
      ...chat,
      text: text === delivery.text ? '' : text,
      files: restoredQueueAttachments(editId, addedAttachments),
      release: resolve,
    });
  });
}
