/*
 * Shows what can be done with one message, offering an action only where the target allows it. The
 * outer component remembers the last target, so that the sheet keeps its content while it closes;
 * the inner one reads the live state of reactions, copying and reading aloud. Reading, replying
 * and selecting close the sheet before they act, whereas copying closes it only after success.
 */
import { useState } from 'react';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { useMicrophoneInUse } from '#/features/voice/model/microphone-use';
import { toggleReadAloud, useReadingAloud } from '#/features/voice/model/read-aloud';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { List } from '#/ui/blocks/list';
import { ActionRow, Sheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { MessageActionTarget } from '../model/chat-types';
import { reactToMessage, shownReactions, usePendingReaction } from '../model/pending-reactions';
import { useCopyMessage } from '../model/use-copy-message';
import { ReactionStrip } from './reaction-strip';

export type MessageActionSheetProps = {
  /** Absent while no message's actions are open. */
  target?: MessageActionTarget;
  /**
   * Has to clear the target: the sheet counts as visible for as long as there is one.
   */
  onClose: () => void;
};

/** What can be done with a message. */
export function MessageActionSheet({ target, onClose }: MessageActionSheetProps) {
  // The last message stays on the sheet while that slides out.
  const [shown, setShown] = useState(target);
  // Set while rendering, so React starts over with the new target before the old one is drawn.
  // Once both are equal nothing is set again, which ends the loop; an absent target leaves the
  // last one in place.
  if (target && target !== shown) setShown(target);
  return shown ? <Actions target={shown} visible={target !== undefined} onClose={onClose} /> : null;
}

/**
 * Mounted only once there is a target, so its hooks can rely on a message. It isn't mounted anew
 * for the next message.
 */
function Actions({
  target,
  visible,
  onClose,
}: {
  target: MessageActionTarget;
  visible: boolean;
  onClose: () => void;
}) {
  const { t, format } = useText();
  const { serverId, message, copyText, onReact, onReply, onSelectText, selecting } = target;
  const { id, reactions, createdAt } = message;
  const time = parseDateTime(createdAt ?? '');
  const reacted = { serverId, id, reactions };
  const shown = shownReactions(reactions, usePendingReaction(reacted));
  // The user's own emoji with a pending change already counted in, or undefined if there is none.
  const own = shown.find(({ actor }) => actor.kind === 'user')?.emoji;
  const { copied, copy } = useCopyMessage(copyText);
  const isReadingNow = useReadingAloud(id);
  // Follows the live state only while the sheet is visible. Pressing the row closes the sheet and
  // then toggles reading; without this copy, label and glyph would flip on the way out.
  const [isReading, setReading] = useState(isReadingNow);
  // Not while the sheet slides out.
  if (visible && isReading !== isReadingNow) setReading(isReadingNow);
  const isMicrophoneInUse = useMicrophoneInUse();
  // If copying reports no success, the sheet stays open.
  const copyAndClose = async () => {
    if (await copy()) onClose();
  };
  // Makes a handler that doesn't wait for its action, so the action can't keep the sheet open.
  const closeAnd = (action: () => void) => () => {
    onClose();
    haptics.selection();
    action();
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={
        time === null ? t('mobile.chat.message.actions') : format.date(time, { timeStyle: 'short' })
      }
    >
      {onReact && (
        <ReactionStrip
          chosen={own}
          onChoose={(emoji) => {
            // Choosing the emoji that is already the user's sends undefined, which takes the
            // reaction back; another emoji is sent as it is. The sheet closes without waiting for
            // the result.
            void reactToMessage(reacted, emoji === own ? undefined : emoji, onReact);
            onClose();
          }}
        />
      )}
      <List>
        {copyText !== '' && (
          <ActionRow
            action={{
              key: 'copy',
              label: t(copied ? 'mobile.chat.message.copied' : 'mobile.chat.message.copy'),
              glyph: copied ? GLYPHS.check : GLYPHS.clipboard,
            }}
            onPress={copyAndClose}
          />
        )}
        {target.readAloud && copyText !== '' && (
          <ActionRow
            action={{
              key: 'read',
              label: t(
                isReading ? 'mobile.chat.message.stopReading' : 'mobile.chat.message.readAloud',
              ),
              glyph: isReading ? GLYPHS.pause : GLYPHS.speaker,
              selected: isReading,
              disabled: isMicrophoneInUse,
            }}
            onPress={closeAnd(() => toggleReadAloud(id, copyText))}
          />
        )}
        {onReply && (
          <ActionRow
            action={{ key: 'reply', label: t('mobile.chat.message.reply'), glyph: GLYPHS.reply }}
            onPress={closeAnd(onReply)}
          />
        )}
        {onSelectText && (
          <ActionRow
            action={{
              key: 'select',
              label: t('mobile.chat.message.selectText'),
              glyph: selecting ? GLYPHS.check : GLYPHS.cursorText,
              selected: selecting,
            }}
            onPress={closeAnd(onSelectText)}
          />
        )}
      </List>
    </Sheet>
  );
}
