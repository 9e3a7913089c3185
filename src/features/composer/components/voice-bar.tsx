/*
 * Draws the voice controls from a single ComposerVoice and keeps no voice state itself. A title
 * and a caption stand above; below are a cross, a control in the middle, and a button that either
 * sends or shows a hand. Where there is a bar, its title and caption go before the listening label
 * and the transcript. Once exit is not null, the texts and the controls fade out together.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type { ComposerVoice } from '#/features/voice/model/composer-voice';
import { useText } from '#/i18n/text-bundle';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { ComposerBar, SendButton } from '#/ui/blocks/composer';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text, useTextScale } from '#/ui/primitives/text';
import { MOTION, SIZES, SPACE, TYPE } from '#/ui/tokens';
import { BusyControl } from './busy-control';

/** Of the caption; the others are scrolled to. */
const MOST_LINES = 6;

/**
 * Only the opacity is animated, so other style changes take effect at once.
 */
const FADING: CSSStyle<ViewStyle> = {
  transitionProperty: 'opacity',
  transitionDuration: MOTION.voiceBarOutMs,
};

const styles = StyleSheet.create({
  controls: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.m },
});

export type VoiceBarProps = { voice: ComposerVoice; bottomInset: number };

/** Stands in place of the composer while the user dictates or talks with the agent. */
export function VoiceBar({ voice, bottomInset }: VoiceBarProps) {
  const { bar, sides = false, leading, trailing, spoken, exit } = voice;
  // A bar makes the sides usable even where sides is false. The cross needs just this, the send
  // button needs trailing.enabled as well, and the hand button goes by trailing.enabled alone.
  const canUseSides = bar !== undefined || sides;
  // The bar itself is news: it may open with the server away.
  useSpokenChanges(spoken, undefined, '');
  return (
    <ComposerBar
      bottomInset={bottomInset}
      above={
        <Fading isGone={exit !== null}>
          <VoiceTexts voice={voice} />
        </Fading>
      }
    >
      <Fading isGone={exit !== null} style={styles.controls}>
        <IconButton
          glyph={GLYPHS.xmark}
          label={leading.label}
          variant="plain"
          size={SIZES.composerControl}
          disabled={!canUseSides}
          onPress={leading.onPress}
        />
        <Box flex={1} align="center">
          <CenterControl voice={voice} />
        </Box>
        {trailing.icon === 'send' ? (
          <SendButton
            label={trailing.label}
            disabled={!canUseSides || !trailing.enabled}
            onPress={trailing.onPress}
          />
        ) : (
          <IconButton
            glyph={GLYPHS.hand}
            label={trailing.label}
            size={SIZES.composerControl}
            disabled={!trailing.enabled}
            onPress={trailing.onPress}
          />
        )}
      </Fading>
    </ComposerBar>
  );
}

/** The bar is still there while it closes, but nothing in it can be used. */
function Fading({
  isGone,
  style,
  children,
}: {
  isGone: boolean;
  style?: ViewStyle;
  children: ReactNode;
}) {
  // The children stay mounted at opacity 0, so the bar keeps its height during the fade.
  return (
    <Animated.View style={[style, FADING, { opacity: isGone ? 0 : 1 }]}>{children}</Animated.View>
  );
}

function VoiceTexts({ voice: { bar, hearing, transcript } }: { voice: ComposerVoice }) {
  const { t } = useText();
  // Only a missing title falls through to the next choice. An empty one from the bar stays empty,
  // and then no title is drawn, even while hearing.
  const title = bar?.title ?? (hearing ? t('mobile.chat.voice.listening') : '');
  // A bar without a caption still shows the transcript.
  const caption = bar?.caption ?? transcript ?? '';
  return (
    <Box gap="xs" px="gutter" pt="m">
      {title ? (
        <Text variant="smallStrong" tone="text2">
          {title}
        </Text>
      ) : null}
      <Caption text={caption} growsAtEnd={!bar || hearing} />
    </Box>
  );
}

/** What is dictated is seen as it comes; what an agent says is read from its start. */
function Caption({ text, growsAtEnd }: { text: string; growsAtEnd: boolean }) {
  const scroller = useRef<ScrollView>(null);
  // Follows the user's text size, so the limits below hold in lines: a height of 20 at scale 1.5
  // gives 30 for one line and 180 for six.
  const lineHeight = TYPE.body.lineHeight * useTextScale();
  // Called when the text changes its height, which is when a line is added or lost.
  const showNewest = () => {
    // Going back to the top matters when an agent's text replaces a dictated one, which would
    // otherwise open where the old text had been scrolled to.
    if (growsAtEnd) scroller.current?.scrollToEnd({ animated: false });
    else scroller.current?.scrollTo({ y: 0, animated: false });
  };
  return (
    <ScrollView
      ref={scroller}
      onContentSizeChange={showNewest}
      // The messages stand still when the first word comes, and when all have gone.
      style={{ flexGrow: 0, minHeight: lineHeight, maxHeight: MOST_LINES * lineHeight }}
    >
      <Text selectable>{text}</Text>
    </ScrollView>
  );
}

function CenterControl({ voice: { center, hearing } }: { voice: ComposerVoice }) {
  // A busy control gives way to the spinner whatever the other fields say. Otherwise 'level' shows
  // a pause sign and any other glyph the microphone, which is dimmed for 'micOff'.
  const { label, glyph, pressable, busy, onPress } = center;
  if (busy) return <BusyControl />;
  return (
    <IconButton
      glyph={glyph === 'level' ? GLYPHS.pause : GLYPHS.microphone}
      label={label}
      variant={hearing ? 'accent' : 'tile'}
      tone={glyph === 'micOff' ? 'text3' : undefined}
      size={SIZES.composerControl}
      iconSize={SIZES.iconLarge}
      disabled={!pressable}
      onPress={onPress}
    />
  );
}
