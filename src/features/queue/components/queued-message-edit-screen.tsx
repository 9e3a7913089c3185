/*
 * Lets the user change the text and the files of a queued message while the agent is kept from
 * taking it. `useQueuedEdit` owns the edit, and the screen picks a view from its state: the
 * message is gone, the edit can't go on, the form, or the wait for the edit to begin. The form
 * sends text, saving and cancelling through `edited`, but files and uploads through `queue`. Where
 * the form can't be shown, text already written is offered for copying when the message is still
 * known.
 */
import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { ChatAttachments } from '#/features/composer/model/composer-types';
import { useChatAttachments } from '#/features/composer/model/use-chat-attachments';
import { editMentionDraft, mentionDraft } from '#/features/message-content/model/mention-draft';
import { useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { Note } from '#/ui/blocks/cards';
import { Field } from '#/ui/blocks/field';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, HeaderAction, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, IconTile, Loading, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import type { ChatQueue, QueueEditDraft } from '../model/queue-types';
import { useQueuedChat } from '../model/queued-chats';
import { type QueuedEdit, useQueuedEdit } from '../model/use-queued-edit';
import { QueuedAttachmentRow, QueueFileRow } from './queue-file-rows';
import { QueuedMessageText } from './queued-message-text';

/** Changes a message that still waits for the agent. */
export function QueuedMessageEditScreen() {
  const { t } = useText();
  const { chat, deliveryId } = useLocalSearchParams<{ chat: string; deliveryId: string }>();
  const edited = useQueuedEdit(useQueuedChat(chat).queue, deliveryId);
  const { queue, message, edit, isReady, isBeginning } = edited;

  // The order of these branches counts. Those below read `queue` without a check, so this one has
  // to be first.
  if (!queue || !message) {
    return (
      <EditFrame>
        <EmptyState title={t('mobile.chat.queue.noLongerQueued')} />
      </EditFrame>
    );
  }
  // Stands before the form, so that an edit which can't be finished doesn't show one, even if
  // `isReady` and `edit` still hold. Closing is held back while the queue is busy.
  if (queue.editUnavailable) {
    return (
      <EditFrame>
        <EmptyState
          title={t(
            queue.editUnavailable === 'received'
              ? 'mobile.chat.queue.alreadyReceived'
              : 'mobile.chat.queue.noLongerQueued',
          )}
          action={t('common.close')}
          onAction={queue.busy ? undefined : edited.close}
        />
        <UnsavedText edited={edited} />
      </EditFrame>
    );
  }
  // The key ties the form to one edit: a new `editId` mounts a fresh form, and nothing that the
  // old one kept in its hooks passes over to it.
  if (isReady && edit) {
    return <EditForm key={edit.editId} queue={queue} edit={edit} edited={edited} />;
  }
  // Not being ready means failure just when nothing is under way. Until then the loading sign
  // stands; afterwards the user can try again or, with changes made, copy the text and cancel.
  const isHolding = isBeginning || queue.busy;
  return (
    <EditFrame>
      {isHolding ? (
        <Loading label={t('mobile.chat.queue.holding')} />
      ) : (
        <EmptyState
          title={t('mobile.chat.queue.holdFailed')}
          action={t('common.tryAgain')}
          onAction={edited.begin}
        />
      )}
      {queue.error && <Note tone="bad">{queue.error}</Note>}
      {!isHolding && edited.isChanged && (
        <>
          <UnsavedText edited={edited} />
          <CancelEdit edited={edited} />
        </>
      )}
    </EditFrame>
  );
}

/** What the user has written for nothing, to be copied. */
function UnsavedText({ edited: { text, isChanged } }: { edited: QueuedEdit }) {
  // A change that leaves no text has nothing to copy. The text goes through `mentionDraft` as it
  // does for the form's field, so the user sees it as it was typed.
  if (!isChanged || text === '') return null;
  return <QueuedMessageText>{mentionDraft(text).text}</QueuedMessageText>;
}

type EditFrameProps = {
  right?: ReactNode;
  /** Stays in sight, whatever the form's length. */
  notes?: ReactNode;
  children: ReactNode;
};

/**
 * Every view of the screen sits in this frame, so the title and the way back stay put while the
 * view changes.
 */
function EditFrame({ right, notes, children }: EditFrameProps) {
  const { t } = useText();
  const header = (
    <>
      <Header title={t('mobile.app.route.editMessage')} back right={right} />
      {notes}
    </>
  );
  return <Screen header={header}>{children}</Screen>;
}

type EditFormProps = { queue: ChatQueue; edit: QueueEditDraft; edited: QueuedEdit };

function EditForm({ queue, edit, edited }: EditFormProps) {
  const { t } = useText();
  // `text` is the draft, not what the field shows. The field gets `mentionDraft(text).text`, and
  // `editMentionDraft` works each change into the old draft; storing the field's plain value
  // instead would lose what the draft holds beyond it.
  const { text, kept, isChanged } = edited;
  const { attachments, changeAttachments, attachmentSupport, busy, progress, error } = queue;
  // Files added on the phone are in the queue's `attachments`, apart from `kept`, the files that
  // the message already had. Both have to be counted to know whether the message has any.
  const added = useChatAttachments(attachments, changeAttachments, attachmentSupport);
  // An earlier save hasn't been confirmed. The text and the files are locked meanwhile, so that
  // they can't drift from what was sent, while saving and cancelling stay open once the queue
  // isn't busy.
  const isPending = edit.pendingSave !== undefined;
  // Spaces alone are no text, but one file is enough. With a blank text, 1 kept file and 0 new
  // ones, 1 + 0 is above 0 and the message can be saved; with that file removed, it can't.
  const isFilled = text.trim() !== '' || kept.length + attachments.length > 0;
  // A pending save may go out without a new change. Files that are still being prepared hold it
  // back in either case.
  const canSave = (isChanged || isPending) && isFilled && !added.preparing;
  // While the queue is busy, the spinner takes the place of Save, so a second press isn't
  // possible. Cancelling the upload is offered while `progress` is defined; the comparison is with
  // undefined because 0 is already a running upload.
  return (
    <EditFrame
      right={
        busy ? (
          <Working cancel={progress === undefined ? undefined : queue.cancelUpload} />
        ) : (
          <HeaderAction label={t('common.save')} disabled={!canSave} onPress={edited.save} />
        )
      }
      notes={
        <>
          {progress !== undefined && (
            <Note>
              {t('mobile.chat.queue.uploadingFiles', { progress, total: attachments.length })}
            </Note>
          )}
          {isPending && !busy && <Note>{t('mobile.chat.queue.saveUnconfirmed')}</Note>}
          {error && <Note tone="bad">{error}</Note>}
        </>
      }
    >
      <Field
        label={t('mobile.chat.queue.messageLabel')}
        placeholder={t('mobile.chat.queue.messagePlaceholder')}
        multiline
        maxLength={INPUT_LIMITS.messageText}
        value={mentionDraft(text).text}
        editable={!busy && !isPending}
        onChangeText={(latest) => edited.changeText(editMentionDraft(text, latest))}
      />
      <QueuedEditAttachments
        queue={queue}
        kept={kept}
        added={added}
        disabled={busy || added.preparing || isPending}
      />
      <CancelEdit edited={edited} disabled={busy} />
      <Note>{t('mobile.chat.queue.agentWaits')}</Note>
    </EditFrame>
  );
}

/**
 * Serves the form, where it is held back during work, and the view of a failed beginning, where it
 * gets no `disabled` and can be pressed at once.
 */
function CancelEdit({ edited, disabled }: { edited: QueuedEdit; disabled?: boolean }) {
  const { t } = useText();
  return (
    <Box pt="l">
      <List>
        <Row
          title={t('mobile.chat.queue.cancelEdit')}
          destructive
          disabled={disabled}
          onPress={edited.cancel}
        />
      </List>
    </Box>
  );
}

/**
 * Work that is no upload comes without `cancel` and shows the spinner alone.
 */
function Working({ cancel }: { cancel?: () => void }) {
  const { t } = useText();
  return (
    <>
      <Spinning />
      {cancel && (
        <IconButton
          glyph={GLYPHS.xmark}
          label={t('mobile.chat.queue.cancelUpload')}
          onPress={cancel}
        />
      )}
    </>
  );
}

type QueuedEditAttachmentsProps = {
  queue: ChatQueue;
  /** Of the files that the message has, those that stay. */
  kept: readonly AttachmentSummary[];
  added: ChatAttachments;
  disabled: boolean;
};

/**
 * The two kinds of files are removed in different places: a kept one through the queue, by the
 * attachment's id, and an added one through `added`, by its own. An added image is shown from its
 * address on the phone; for other types `uri` stays undefined and the row falls back to the glyph.
 * `disabled` closes removing and adding together.
 */
function QueuedEditAttachments({ queue, kept, added, disabled }: QueuedEditAttachmentsProps) {
  const { t } = useText();
  return (
    <>
      <SectionLabel title={t('mobile.chat.queue.attachments')} />
      <List>
        {kept.map((attachment) => (
          <QueuedAttachmentRow
            key={attachment.id}
            attachment={attachment}
            serverId={queue.serverId}
            removeLabel={t('mobile.chat.attachment.remove', { name: attachment.name })}
            onRemove={() => queue.removeAttachment(attachment.id)}
            disabled={disabled}
          />
        ))}
        {added.items.map(({ id, name, mimeType, uri }) => (
          <QueueFileRow
            key={id}
            name={name}
            uri={mimeType.startsWith('image/') ? files.viewAddress(uri, mimeType) : undefined}
            subtitle={t('mobile.chat.queue.addedOnPhone')}
            removeLabel={t('mobile.chat.attachment.remove', { name })}
            onRemove={() => added.remove(id)}
            disabled={disabled}
          />
        ))}
        <Row
          title={t('mobile.chat.queue.addFiles')}
          leading={<IconTile glyph={GLYPHS.paperClip} />}
          disabled={disabled}
          onPress={added.chooseFiles}
        />
        <Row
          title={t('mobile.chat.queue.addPhotos')}
          leading={<IconTile glyph={GLYPHS.photos} />}
          disabled={disabled}
          onPress={added.choosePhotos}
        />
      </List>
    </>
  );
}
