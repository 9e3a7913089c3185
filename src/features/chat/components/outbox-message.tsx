/*
 * Wraps a chat message in its gestures and, while it has an outbox status, adds a note on its
 * state and a sheet of actions. `OutboxMessageMenu` owns the only state, whether the sheet is
 * open; a press on the message or on a failed note sets it. Wording, colours and the offered
 * actions are all derived from the status at render, so nothing has to be kept in step by hand.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { outboxRetrySafe } from '#/features/outbox/model/outbox-messages';
import type { MobileKey } from '#/i18n/catalogs/en';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useHasNetwork } from '#/shared/lib/use-has-network';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { PressTarget } from '#/ui/primitives/press-target';
import type { OutboxRowStatus } from '../model/chat-types';
import { ChatMessageGesture, type ChatMessageGestureProps } from './message-gesture';
import { MessageNote } from './message-note';

const isFailed = ({ message }: OutboxRowStatus) => message.state === 'failed';

/**
 * The check gets the current time, so the same failed message may be repeatable in one render and
 * no longer in a later one.
 */
const isRepeatable = (status: OutboxRowStatus) =>
  isFailed(status) && outboxRetrySafe(status.message, Date.now());

/** Around each message: as long as one is unsent, it says why, and a touch opens what can be done about that. */
export function OutboxMessageMenu({
  status,
  ...gesture
}: ChatMessageGestureProps & { status?: OutboxRowStatus }) {
  const { t } = useText();
  // It may be reset during render because the guard below is false right after, so React renders
  // again just once.
  const [isOpen, setIsOpen] = useState(false);
  // Else the menu would open by itself if the message failed again.
  if (isOpen && !status) setIsOpen(false);
  // Without a status this is undefined, and spreading it below adds nothing. With one, these props
  // come after `gesture` and so win over the caller's own long press. Only a failed message opens
  // on a plain tap; one that still waits is drawn faint and needs the long press.
  const unsent = status && {
    onLongPress: () => setIsOpen(true),
    opensOnTap: isFailed(status),
    hint: t('mobile.chat.outbox.menuHint'),
    isButton: true,
    readsAsOne: true,
    faint: !isFailed(status),
  };
  return (
    <>
      <ChatMessageGesture {...gesture} {...unsent} />
      {status && (
        <>
          <UnsentStatus status={status} onOpenMenu={() => setIsOpen(true)} />
          <UnsentActions status={status} visible={isOpen} onClose={() => setIsOpen(false)} />
        </>
      )}
    </>
  );
}

function UnsentActions({
  status,
  ...sheet
}: {
  status: OutboxRowStatus;
  visible: boolean;
  onClose: () => void;
}) {
  const { t } = useText();
  // Decides two things in the sheet: whether retry is offered, and whether the error serves as its
  // title. The `||` there turns both false and an empty error into undefined.
  const repeatable = isRepeatable(status);
  // The keys of the actions are also the names of the handlers on `status`, by which `onSelect`
  // finds what to call. Renaming a key alone would make its button do nothing, since the optional
  // call passes over a missing handler.
  const retry = { key: 'retry', label: t('common.retry'), glyph: GLYPHS.refresh };
  const edit = { key: 'edit', label: t('common.edit'), glyph: GLYPHS.pencil };
  return (
    <ActionSheet
      {...sheet}
      title={(repeatable && status.message.error) || undefined}
      label={t('mobile.chat.message.actions')}
      actions={[
        ...(repeatable ? [retry] : []),
        ...(status.edit ? [edit] : []),
        {
          key: 'cancel',
          label: t('mobile.chat.outbox.cancelSend'),
          glyph: GLYPHS.trash3,
          destructive: true,
        },
      ]}
      onSelect={(key) => status[key as 'retry' | 'edit' | 'cancel']?.()}
    />
  );
}

/**
 * Failure comes first, then the connection. With a network but the server offline, the text says
 * that the message goes once the server is back; with `online` false and no network either, it is
 * the plain waiting text.
 */
function statusText(status: OutboxRowStatus, hasNetwork: boolean): MobileKey {
  if (isFailed(status)) {
    return isRepeatable(status)
      ? 'mobile.chat.outbox.failedHold'
      : 'mobile.chat.outbox.unconfirmed';
  }
  // Without a network, it is not the server that the message waits for.
  return status.online || !hasNetwork
    ? 'mobile.chat.outbox.waiting'
    : 'mobile.chat.outbox.sendsWhenOnline';
}

const styles = StyleSheet.create({ status: { alignSelf: 'stretch', alignItems: 'flex-end' } });

/** Why a message has not gone yet. */
function UnsentStatus({ status, onOpenMenu }: { status: OutboxRowStatus; onOpenMenu: () => void }) {
  const { t } = useText();
  const hasNetwork = useHasNetwork();
  if (!status.showStatus) return null;
  const failed = isFailed(status);
  const note = (
    <MessageNote
      glyph={failed ? GLYPHS.xmarkCircle : GLYPHS.hourglass}
      tone={failed ? 'bad' : 'text3'}
      text={t(statusText(status, hasNetwork))}
      isAlert={failed}
      variant="meta"
      lines={2}
      mb="xs"
    />
  );
  // A waiting message gets the bare note, matching `opensOnTap` above: only failed ones open their
  // menu by a tap.
  if (!failed) return note;
  const open = () => {
    haptics.longPress();
    onOpenMenu();
  };
  // It asks for a tap, and many tap on what they read. Screen readers have the message for it.
  return (
    <PressTarget accessible={false} tabIndex={-1} onPress={open} style={styles.status}>
      {note}
    </PressTarget>
  );
}
