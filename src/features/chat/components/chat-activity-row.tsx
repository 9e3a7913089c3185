/*
 * Shows an agent's avatar beside a short text about its current activity and announces changes to
 * screen readers. The height is computed from the text size and not from the text, and
 * announcements stop while the microphone is in use. The row can be pressed only if the spec
 * brings a handler.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useMicrophoneInUse } from '#/features/voice/model/microphone-use';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { QuobaAvatarPreview } from '#/ui/avatars/quoba-avatar';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { OptionalPress } from '#/ui/primitives/press';
import { Text, useTextScale } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE, TYPE } from '#/ui/tokens';
import type { ChatActivitySpec } from '../model/chat-types';

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.ml,
      paddingVertical: SPACE.s,
      paddingHorizontal: SPACE.ml,
      borderRadius: RADII.l,
      backgroundColor: colors.surface2,
    },
    label: { flex: 1 },
  }),
);

/**
 * Used both for the reserved height and as the limit of the text. The two must stay the same, or a
 * long text would outgrow its space.
 */
const LINES = 2;

/** What an agent does now. As high for a short text as for a long one: else each step would move the messages. */
export const ChatActivityRow = memo(function ChatActivityRow({ spec }: { spec: ChatActivitySpec }) {
  const { t } = useText();
  const styles = useStyles();
  const { agent, label, onPress } = spec;
  // The text scale of the device is included, so the reserve grows with larger type. A line height
  // of 20 at scale 1.5 would give 2 * 20 * 1.5 = 60.
  const textHeight = LINES * TYPE.smallMedium.lineHeight * useTextScale();
  // The two `SPACE.s` are the strip's padding above and below. The row never falls below the
  // minimum touch size, however small the text.
  const minHeight = Math.max(SIZES.minTouch, textHeight + 2 * SPACE.s);
  // The bar of a conversation tells what the agent does, and nothing talks over the agent or into the microphone.
  const isQuiet = useMicrophoneInUse();
  // Silence takes two steps: an empty text here, and the live region set to 'none' on the row
  // below. With only one of them the other would go on announcing.
  useSpokenRegion(isQuiet ? '' : spec.accessibilityLabel);
  const press = () => {
    haptics.selection();
    onPress?.();
  };
  // Without a handler `onPress` stays undefined instead of becoming a `press` that only vibrates,
  // and the chevron is left out too.
  return (
    <OptionalPress
      accessibilityLabel={spec.accessibilityLabel}
      accessibilityHint={t('mobile.chat.thinking.openHint')}
      accessibilityLiveRegion={isQuiet ? 'none' : 'polite'}
      onPress={onPress && press}
      style={[styles.strip, { minHeight }]}
    >
      <QuobaAvatarPreview
        agentId={agent.id}
        serverId={agent.serverId}
        seed={agent.avatarSeed}
        hue={agent.avatarHue}
        size={SIZES.avatarSmall}
        disconnected={!spec.online}
        mood={spec.mood}
        animateIdle={spec.animateAvatar}
      />
      <Text variant="smallMedium" tone="text2" numberOfLines={LINES} style={styles.label}>
        {label}
      </Text>
      {onPress && <Icon glyph={GLYPHS.chevronRight} tone="text3" size={SIZES.iconSmall} />}
    </OptionalPress>
  );
});
