/*
 * Shows in one pressable row that an agent is busy in a channel or waits there, and opens that
 * channel on a tap. The phase of the activity picks both the text and the sign in front of it, so
 * the two always agree.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { AgentActivity } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Icon, Press, Spinning, Text } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES, SPACE } from '#/ui/tokens';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.m, minHeight: SIZES.minTouch },
  label: { flexShrink: 1 },
});

type Props = {
  channelId: string;
  channelName: string;
  activity: AgentActivity;
  serverId: string;
};

/** Says that the agent works in a channel, and leads there. */
export function ChannelWorkRow({ channelId, channelName, activity, serverId }: Props) {
  const { t } = useText();
  // Any phase other than 'waiting' is shown as work, with the spinning sign.
  const isWaiting = activity.phase === 'waiting';
  // The same label is shown and, wrapped in a longer sentence, spoken, so both name the same
  // channel and state.
  const label = t(
    isWaiting ? 'mobile.chat.channelWork.waiting' : 'mobile.chat.channelWork.working',
    { channel: channelName },
  );
  const open = () => {
    haptics.selection();
    // The server goes along with the channel id, so that the route names the server as well.
    router.push({ pathname: '/channel/[channelId]', params: { channelId, serverId } });
  };
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={t('mobile.chat.channelWork.open', { label })}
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
    </Press>
  );
}
