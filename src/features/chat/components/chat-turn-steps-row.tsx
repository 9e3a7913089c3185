/*
 * Shows a finished turn's step count and duration as one line that can be pressed if a handler is
 * given.
 */
import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { ToolStep } from '#/ui/blocks/chat-blocks';
import type { TurnSummary } from '../model/chat-types';
import { turnDuration } from '../model/turn-steps';

/** How much an agent did for the answer below. */
export const ChatTurnStepsRow = memo(function ChatTurnStepsRow({
  summary,
  onPress,
}: {
  summary: TurnSummary;
  onPress?: () => void;
}) {
  const text = useText();
  const { steps, seconds } = summary;
  const press = () => {
    haptics.selection();
    onPress?.();
  };
  // Only null leaves the duration out; 0 seconds is still formatted. Without onPress the line gets
  // no handler at all, so it gives no haptic feedback either.
  return (
    <ToolStep
      title={text.t('mobile.chat.thinking.steps', { count: steps })}
      duration={seconds === null ? undefined : turnDuration(seconds, text)}
      onPress={onPress && press}
    />
  );
});
