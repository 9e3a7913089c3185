/*
 * Shows a one-line link to another place where the agent is working or waiting. Two thin wrappers
 * choose the wording and the route, one for a channel and one for a task thread, and hand both to
 * a shared row that draws the line and handles the tap. That row knows nothing of channels or
 * threads, so a further kind of place needs only another wrapper.
 */
import { type Href, router } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { threadTitle } from '#/features/agents/model/task-rules';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { SIZES, SPACE } from '#/ui/tokens';

/**
 * Text in a row doesn't shrink by default in React Native, so the label needs flexShrink, or a
 * long sentence would push the chevron off the line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.m,
    minHeight: SIZES.minTouch,
    paddingVertical: SPACE.s,
  },
  label: { flexShrink: 1 },
});

type Props = {
  channelId: string;
  channelName: string;
  /**
   * Chooses the sentence here and, passed on, the icon of the row: an alarm when true, a spinner
   * when false.
   */
  isWaiting: boolean;
  serverId: string;
};

/** Says that the agent works in a channel, and leads there. */
export function ChannelWorkRow({ channelId, channelName, isWaiting, serverId }: Props) {
  const { t } = useText();
  const label = t(
    isWaiting ? 'mobile.chat.channelWork.waiting' : 'mobile.chat.channelWork.working',
    { channel: channelName },
  );
  return (
    <WorkElsewhereRow
      isWaiting={isWaiting}
      label={label}
      accessibilityLabel={t('mobile.chat.channelWork.open', { label })}
      href={{ pathname: '/channel/[channelId]', params: { channelId, serverId } }}
    />
  );
}

/** Says that the agent waits for the user in a thread, and leads there. */
export function WaitingThreadRow({ thread, serverId }: { thread: AgentTask; serverId: string }) {
  const { t } = useText();
  // The route needs the agent as well as the task, whose id travels under the name taskId.
  const { id: taskId, agentId } = thread;
  const label = t('mobile.chat.threadWork.waiting', { thread: threadTitle(thread, t) });
  return (
    <WorkElsewhereRow
      isWaiting
      label={label}
      accessibilityLabel={t('mobile.chat.threadWork.open', { label })}
      href={{ pathname: '/task/[taskId]', params: { serverId, agentId, taskId } }}
    />
  );
}

type WorkElsewhereProps = {
  isWaiting: boolean;
  label: string;
  accessibilityLabel: string;
  href: Href;
};

function WorkElsewhereRow({ isWaiting, label, accessibilityLabel, href }: WorkElsewhereProps) {
  // Pushing keeps the current chat on the stack, so that going back returns to it.
  const open = () => {
    haptics.selection();
    router.push(href);
  };
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={open}
      style={styles.row}
    >
      {isWaiting ? (
        <Icon glyph={GLYPHS.alarm1} tone="warn" size={SIZES.icon} />
      ) : (
        <Spinning size={SIZES.icon} />
      )}
      <Text variant="smallStrong" numberOfLines={2} style={styles.label}>
        {label}
      </Text>
      <Icon glyph={GLYPHS.chevronRight} tone="text3" size={SIZES.iconSmall} />
    </Press>
  );
}
