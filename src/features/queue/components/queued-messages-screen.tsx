/*
 * Shows what waits for the agent of the chat named in the route: a failure with a retry, then the
 * replies the agent awaits, then the queued messages with a running upload on top. The queue from
 * `useQueuedChat` carries both the data and the actions, and the components here keep no state of
 * their own. A tap on a message or on a reply goes through the same function to the actions page,
 * which is given ids in its route and no message.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { graphemes } from '#/base/graphemes';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, Loading } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { queuedMessagePreview, queueRowsWithHeldEdit } from '../model/queue-order';
import type { ChatQueue, PendingQueueItem } from '../model/queue-types';
import { useQueuedChat } from '../model/queued-chats';
import { QueueAwaitingReplies } from './queue-awaiting-replies';

const BADGE = 28;
/** Some messages are as long as a book; the next page shows all of them. */
const MOST_LETTERS = 400;

/** What waits for the agent of a chat, above that chat. */
export function QueuedMessagesScreen() {
  const { t } = useText();
  const { chat } = useLocalSearchParams<{ chat: string }>();
  const { queue, pending } = useQueuedChat(chat);
  const messages = queueRowsWithHeldEdit(queue?.queued ?? [], queue?.edit?.delivery);
  // An upload counts as one row: two queued messages and an upload make 3. Awaited replies stand
  // in a list of their own and are not in this number.
  const count = messages.length + (pending ? 1 : 0);
  // The replies have to be asked for separately, or the empty state would show below them.
  const isEmpty = count === 0 && !queue?.waiting.length;
  const openMessage = (deliveryId: string) => {
    // What went wrong with another message says nothing about this one.
    if (queue?.error) queue.refresh();
    router.push({ pathname: '/queued-messages/actions', params: { chat, deliveryId } });
  };

  return (
    <Screen
      header={<Header title={t('mobile.app.route.queuedMessages')} back />}
      onRefresh={queue?.refresh}
    >
      {queue?.error && <QueueFailure queue={queue} message={queue.error} />}
      {queue && <Replies queue={queue} isLast={count === 0} onOpenReply={openMessage} />}
      {count > 0 && (
        <>
          <SectionLabel title={t('mobile.chat.queue.waitingTitle')} right={String(count)} />
          <List>
            {pending && <UploadRow pending={pending} />}
            {messages.map((delivery) => (
              <QueuedRow
                key={delivery.id}
                delivery={delivery}
                editing={delivery.editing === true || delivery.id === queue?.edit?.delivery.id}
                when={formatUpdatedAt(delivery.createdAt)}
                onOpen={({ id }) => openMessage(id)}
              />
            ))}
          </List>
        </>
      )}
      {isEmpty && queue?.loading && <Loading label={t('mobile.chat.queue.loading')} />}
      {isEmpty && !queue?.loading && (
        <EmptyState
          glyph={GLYPHS.message2}
          title={t('mobile.chat.queue.emptyTitle')}
          body={t('mobile.chat.queue.emptyBody')}
        />
      )}
    </Screen>
  );
}

/**
 * The text comes apart from the queue because the caller has already checked that there is one.
 * The button rests while the queue is busy or loading, so that tapping again does not ask for
 * another refresh meanwhile.
 */
function QueueFailure({ queue, message }: { queue: ChatQueue; message: string }) {
  const { t } = useText();
  return (
    <>
      <Note tone="bad">{message}</Note>
      <Box px="gutter">
        <ButtonRow>
          <Button
            label={t('common.tryAgain')}
            disabled={queue.busy || queue.loading}
            onPress={queue.refresh}
          />
        </ButtonRow>
      </Box>
    </>
  );
}

type RepliesProps = {
  queue: ChatQueue;
  /** Nothing else is on the screen. */
  isLast: boolean;
  onOpenReply: (deliveryId: string) => void;
};

function Replies({ queue, isLast, onOpenReply }: RepliesProps) {
  const { serverId, agentId, waiting, activeTurnId, error, hideWaiting } = queue;
  // The filter stays outside the selector: it builds a new array at each call, which would look
  // like a change to whoever compares by reference.
  const everybody = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const agents = everybody.filter((agent) => agent.serverId === serverId);
  return (
    <QueueAwaitingReplies
      rows={waiting}
      agents={agents}
      self={agents.find(({ id }) => id === agentId)}
      onHide={() => {
        // With nothing else on the screen, hiding the replies would leave an empty page, so it
        // goes back. An error keeps the page open, since the user has yet to read it.
        hideWaiting();
        if (isLast && !error) router.back();
      }}
      // All that can be done with a reply is to hand it to an agent at work.
      onOpenReply={activeTurnId ? onOpenReply : undefined}
      onOpenAgent={(id) =>
        router.replace({ pathname: '/chat/[agentId]', params: { agentId: id, serverId } })
      }
    />
  );
}

type QueuedRowProps = {
  delivery: QueueDelivery;
  /**
   * Set when the delivery itself says so or when the edit held here is of this message; the
   * subtitle then tells of the edit instead of the time.
   */
  editing: boolean;
  when: string;
  onOpen: (delivery: QueueDelivery) => void;
};

/**
 * A delivery without a position gets a dash; `??` lets a position of 0 through as a number.
 */
function QueuedRow({ delivery, editing, when, onOpen }: QueuedRowProps) {
  const { t } = useText();
  return (
    <Row
      title={shortened(queuedMessagePreview(delivery))}
      wrap
      leading={<QueuePosition label={String(delivery.position ?? '–')} />}
      subtitle={editing ? t('mobile.chat.queue.editing') : when}
      chevron
      onPress={() => onOpen(delivery)}
    />
  );
}

/**
 * Cuts twice. The first cut, at 800 UTF-16 units, spares splitting a whole book into graphemes;
 * the second takes 400 graphemes, so an emoji of two units is not torn apart there. A text of 1000
 * plain letters becomes 800, then 400 and an ellipsis; one of exactly 400 units comes back as it
 * is.
 */
function shortened(text: string): string {
  if (text.length <= MOST_LETTERS) return text;
  return `${graphemes(text.slice(0, 2 * MOST_LETTERS))
    .slice(0, MOST_LETTERS)
    .join('')}…`;
}

function QueuePosition({ label }: { label: string }) {
  return (
    <Box width={BADGE} height={BADGE} radius="pill" bg="surface2" align="center" justify="center">
      <Text variant="chip" tone="text2">
        {label}
      </Text>
    </Box>
  );
}

/** The message that is on its way into the queue. */
function UploadRow({ pending }: { pending: PendingQueueItem }) {
  const { t } = useText();
  const { message, progress, total, cancel } = pending;
  // At 2 of 3 the row shows its progress and can be cancelled. At 3 of 3, or with a total of 0,
  // both are gone, but the row stays for as long as `pending` is set.
  const isUploading = progress < total;
  return (
    <Row
      title={shortened(
        queuedMessagePreview({ text: message.body, attachments: message.attachments ?? [] }),
      )}
      wrap
      leading={<QueuePosition label="…" />}
      subtitle={isUploading ? t('mobile.chat.queue.uploading', { progress, total }) : undefined}
      trailing={
        isUploading && (
          <IconButton
            glyph={GLYPHS.xmark}
            label={t('mobile.chat.queue.cancelUpload')}
            variant="plain"
            onPress={cancel}
          />
        )
      }
    />
  );
}
