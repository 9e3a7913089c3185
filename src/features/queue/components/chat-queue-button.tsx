/*
 * Turns the state of a chat's queue into one chip, or into nothing when there is no message, error
 * or awaited reply. A count of messages comes first, then an error, then the replies. A press
 * opens the queued messages of the same chat.
 */
import { router } from 'expo-router';
import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Chip } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import type { ChatQueueChip } from '../model/queue-types';

/** Leads to the messages that wait for the agent, and to the replies that it waits for. */
export const ChatQueueButton = memo(function ChatQueueButton(queue: ChatQueueChip) {
  const { chatId, count, error, waiting } = queue;
  const { t } = useText();
  if (count === 0 && !error && !waiting) return null;
  // An error shows here just while no message is counted: with 2 messages and an error the chip
  // still counts 2 in its usual tone, with 0 it warns.
  const isUnread = count === 0 && error;
  const label =
    count > 0
      ? t('mobile.chat.queue.count', { count })
      : t(isUnread ? 'mobile.chat.queue.unavailable' : 'mobile.chat.queue.repliesTitle');
  const spoken =
    count > 0
      ? t('mobile.chat.queue.buttonLabel', { count })
      : isUnread
        ? t('mobile.chat.queue.buttonFailed')
        : label;
  const open = () => {
    haptics.selection();
    router.push({ pathname: '/queued-messages', params: { chat: chatId } });
  };
  return (
    <Box align="center" pb="xs">
      <Chip
        label={label}
        accessibilityLabel={spoken}
        tone={isUnread ? 'warn' : 'pri'}
        onPress={open}
      />
    </Box>
  );
});
