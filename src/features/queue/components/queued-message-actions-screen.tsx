/*
 * Shows one message of a chat's queue, found by the ids in the route, with its files and the
 * actions that are open for it. The screen looks the message up on each render and hands it on
 * together with the queue, from which the parts work out their locks and notes. An action first
 * reports the message as leaving, so that it stays in sight when the queue drops it. Success then
 * leads back, and failure makes the screen go by the queue again.
 */
import { router, useLocalSearchParams, useNavigation } from 'expo-router';
import { useState } from 'react';
import { isQueuedAgentReply, type QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { ReadFirst } from '#/features/requests/components/read-first';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { queuedMessageLocks, queuedMessagePreview } from '../model/queue-order';
import type { ChatQueue } from '../model/queue-types';
import { useQueuedChat } from '../model/queued-chats';
import { QueuedAttachmentRow } from './queue-file-rows';
import { QueuedMessageText } from './queued-message-text';

/** A message that waits for the agent, and what can be done with it. */
export function QueuedMessageActionsScreen() {
  const { t } = useText();
  const { chat, deliveryId } = useLocalSearchParams<{ chat: string; deliveryId: string }>();
  const { queue } = useQueuedChat(chat);
  const isIt = ({ id }: QueueDelivery) => id === deliveryId;
  // The copy that an edit holds comes before the one in the queue, so a message under edit is
  // found even when `queued` doesn't list it.
  const held = queue?.edit?.delivery;
  const message = (held && isIt(held) ? held : undefined) ?? queue?.queued.find(isIt);
  // One that has just been handed over stays until the screen has gone.
  const [leaving, setLeaving] = useState<QueueDelivery>();
  // What the queue still has wins over `leaving`, a copy from the moment of the press whose
  // position may be out of date. When none of them matches, the screen says that the message is no
  // longer queued.
  const shown = message ?? queue?.replies.find(isIt) ?? leaving;
  return (
    <Screen
      header={
        <>
          <Header title={t('mobile.app.route.messageOptions')} back />
          {queue && shown && <Obstacles queue={queue} message={shown} />}
        </>
      }
    >
      {queue && shown ? (
        <>
          <Message message={shown} serverId={queue.serverId} />
          <Actions queue={queue} message={shown} onLeaving={setLeaving} />
        </>
      ) : (
        <EmptyState title={t('mobile.chat.queue.noLongerQueued')} />
      )}
    </Screen>
  );
}

/** An edit whose message has left the queue locks no other; a second one waits until it is settled. */
const isOtherEdited = ({ id }: QueueDelivery, { edit }: ChatQueue) =>
  edit !== undefined && edit.delivery.id !== id;

type MessageInQueue = { queue: ChatQueue; message: QueueDelivery };

/** Why something can't be done. At the end of a sheet that is half open, nobody would see it. */
function Obstacles({ queue, message }: MessageInQueue) {
  const { t } = useText();
  const awayText = useAwayText();
  const { online, error } = queue;
  // When another message is being edited and this one is locked from elsewhere too, a single note
  // shows, and the other edit is the one it names.
  const isOther = isOtherEdited(message, queue);
  const { editedElsewhere } = queuedMessageLocks(message, queue);
  // The queue's own error comes first; being offline is told just when there is none.
  const trouble = error ?? (online ? undefined : awayText('mobile.chat.queue.reconnect'));
  return (
    <>
      {(isOther || editedElsewhere) && (
        <Note tone="warn">
          {t(isOther ? 'mobile.chat.queue.otherEdited' : 'mobile.chat.queue.editedElsewhere')}
        </Note>
      )}
      {trouble && <Note tone="bad">{trouble}</Note>}
    </>
  );
}

function Message({ message, serverId }: { message: QueueDelivery; serverId: string }) {
  const { t } = useText();
  // A message without a position gets a dash in the title instead of a number.
  const { position, createdAt, attachments } = message;
  return (
    <>
      <SectionLabel
        title={t('mobile.chat.queue.position', {
          position: position ?? '–',
          date: formatUpdatedAt(createdAt),
        })}
      />
      <QueuedMessageText>{queuedMessagePreview(message)}</QueuedMessageText>
      {attachments.length > 0 && (
        <>
          <SectionLabel title={t('mobile.chat.queue.attachments')} />
          <List>
            {attachments.map((attachment) => (
              <QueuedAttachmentRow
                key={attachment.id}
                attachment={attachment}
                serverId={serverId}
              />
            ))}
          </List>
        </>
      )}
    </>
  );
}

type ActionsProps = MessageInQueue & {
  /** The message may leave the queue by what the user does. */
  onLeaving: (message: QueueDelivery | undefined) => void;
};

function Actions({ queue, message, onLeaving }: ActionsProps) {
  const { t } = useText();
  const screen = useNavigation();
  const { canEdit, activeTurnId, error } = queue;
  // `locked` closes every action. `editedElsewhere` closes all but deleting, which goes by
  // `locked` alone.
  const { locked, editedElsewhere } = queuedMessageLocks(message, queue);
  // Editing further needs `canEdit` and no open edit of another message; an edit of this very
  // message doesn't stand in the way, so it can be taken up again. Steering needs a running turn,
  // and moving to the front is off at position 1, where it would change nothing.
  const isClosed = locked || editedElsewhere;
  // The reply of another agent can just be steered: editing, moving and deleting are left out for
  // it.
  const isReply = isQueuedAgentReply(message);

  // `onLeaving` has to come before the wait. The queue may drop the message before the action
  // resolves, and without the copy the screen would turn to its empty state and take these actions
  // away. An action is expected to tell failure by resolving to false.
  const run = async (action: (delivery: QueueDelivery) => Promise<boolean>) => {
    onLeaving(message);
    const isDone = await action(message);
    haptics.notification(isDone ? 'success' : 'error');
    // Clearing the copy lets the queue decide again: a message that is still there stays open to
    // another try, and one that has gone gives way to the empty state.
    if (!isDone) onLeaving(undefined);
    // The user may have gone back before the server answered.
    else if (screen.isFocused()) router.back();
  };
  // Deleting is the one action that asks first. The message isn't marked as leaving until the user
  // confirms, so keeping it changes nothing.
  const confirmDelete = () =>
    showWarningAlert(
      'turn',
      t('mobile.chat.queue.deleteTitle'),
      t('mobile.chat.queue.deleteMessage'),
      [
        { text: t('mobile.chat.queue.keep'), style: 'cancel' },
        { text: t('common.delete'), style: 'destructive', onPress: () => run(queue.remove) },
      ],
    );
  return (
    // The second tap on the message's row would hand it over. An error moves the actions.
    <ReadFirst shown={`${message.id} ${error}`} pt="l">
      <List grouped>
        {!isReply && (
          <Row
            title={t('common.edit')}
            leading={<IconTile glyph={GLYPHS.pencil} />}
            chevron
            disabled={isClosed || !canEdit || isOtherEdited(message, queue)}
            onPress={() =>
              router.push({
                pathname: '/queued-messages/edit',
                params: { chat: queue.chatId, deliveryId: message.id },
              })
            }
          />
        )}
        <Row
          title={t('mobile.chat.queue.steer')}
          leading={<IconTile glyph={GLYPHS.arrowEnter} />}
          disabled={isClosed || !activeTurnId}
          onPress={() => run(queue.steer)}
        />
        {!isReply && (
          <Row
            title={t('mobile.chat.queue.moveFirst')}
            leading={<IconTile glyph={GLYPHS.arrowUpward} />}
            disabled={isClosed || message.position === 1}
            onPress={() => run(queue.moveFirst)}
          />
        )}
      </List>
      {!isReply && (
        <List grouped>
          <DestructiveRow title={t('common.delete')} disabled={locked} onPress={confirmDelete} />
        </List>
      )}
      {!activeTurnId && <Note>{t('mobile.chat.queue.steerNeedsTurn')}</Note>}
    </ReadFirst>
  );
}
