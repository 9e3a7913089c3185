import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HOLD_MS, MessageHoldContext } from '#/features/message-content/model/message-hold';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { bubbleCorners } from '#/ui/blocks/chat-blocks';
import { PressTarget } from '#/ui/primitives/press-target';
import { useColors } from '#/ui/theme';

const styles = StyleSheet.create({
  // In a browser there is text under the pointer, and no button.
  target: { maxWidth: '100%', cursor: 'auto' },
  selecting: {
    outlineStyle: 'solid',
    outlineWidth: 2,
    outlineOffset: 1,
    // A browser cuts off what stands out of a row.
    marginVertical: 3,
  },
  faint: { opacity: 0.55 },
});

export type ChatMessageGestureProps = {
  children: ReactNode;
  /** Opens what can be done with the message. */
  onLongPress?: () => void;
  /** A tap does the same. */
  opensOnTap?: boolean;
  hint?: string;
  isButton?: boolean;
  /** By a screen reader, which then reaches no links and files in the message. */
  readsAsOne: boolean;
  /** What it then says in place of the texts within. */
  label?: string;
  selecting?: boolean;
  /** The user's own: its bubble has another corner. */
  mine?: boolean;
  faint?: boolean;
};

/**
 * Stands around every message, also where a touch does nothing: a message that gets sent or finished would
 * else be built anew, and load its pictures again.
 */
export function ChatMessageGesture(props: ChatMessageGestureProps) {
  const { children, onLongPress, opensOnTap, hint, isButton, readsAsOne } = props;
  const { label, selecting, mine, faint } = props;
  const { t } = useText();
  const outlineColor = useColors().accentText;
  const open =
    onLongPress &&
    (() => {
      haptics.longPress();
      onLongPress();
    });
  const actions = t('mobile.chat.message.actions');
  const isOne = readsAsOne && open !== undefined;
  return (
    <PressTarget
      accessible={isOne}
      accessibilityLabel={isOne ? label : undefined}
      tabIndex={open ? 0 : -1}
      accessibilityRole={isButton ? 'button' : undefined}
      accessibilityHint={open && (hint ?? actions)}
      accessibilityState={selecting ? { selected: true } : undefined}
      accessibilityActions={open && [{ name: 'longpress', label: actions }]}
      onAccessibilityAction={open}
      delayLongPress={HOLD_MS}
      onLongPress={open}
      onPress={opensOnTap ? open : undefined}
      style={[
        styles.target,
        faint && styles.faint,
        selecting && [styles.selecting, bubbleCorners(mine), { outlineColor }],
      ]}
    >
      <MessageHoldContext value={open}>{children}</MessageHoldContext>
    </PressTarget>
  );
}
