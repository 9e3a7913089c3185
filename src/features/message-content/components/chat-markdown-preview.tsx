/*
 * Shows a page or diagram as a small card with its title, its line count and its first lines of
 * source. A press puts the source into the preview store and opens the preview screen with the id
 * that the store returns. Nothing is rendered as a page or diagram here.
 */
import { router } from 'expo-router';
import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import type { ChatPreviewKind } from '../model/chat-preview';
import { storeCodePreview } from '../model/code-preview-store';
import { useMessageHold } from '../model/message-hold';
import { WHOLE_BUBBLE } from './markdown-content';

const SHOWN_LINES = 4;
/** More than any phone shows of a line. */
const SHOWN_LENGTH = 200;

/**
 * Read by kind without a fallback, so a new kind needs a title and a glyph here.
 */
const KINDS = {
  html: { title: 'mobile.chat.preview.htmlTitle', glyph: GLYPHS.code },
  mermaid: { title: 'mobile.chat.preview.mermaidTitle', glyph: GLYPHS.hierarchy },
} as const;

type ChatMarkdownPreviewProps = { kind: ChatPreviewKind; text: string; language?: string };

/** A page or diagram of a message, which opens on a screen of its own. */
export const ChatMarkdownPreview = memo(function ChatMarkdownPreview({
  kind,
  text,
  language,
}: ChatMarkdownPreviewProps) {
  const { t } = useText();
  const hold = useMessageHold();
  const title = t(KINDS[kind].title);
  // The count includes blank lines, while the excerpt leaves them out: "a\n\nb" is counted as 3
  // lines and shown as 2.
  const lines = text.split('\n');
  const shownLines = lines.filter((line) => line.trim() !== '').slice(0, SHOWN_LINES);

  // Storing comes first, since the route needs the id. Only the id travels in the route, not the
  // source.
  const open = () => {
    haptics.impact('soft');
    const previewId = storeCodePreview({ kind, source: text, language });
    router.push({ pathname: '/code-preview/[previewId]', params: { previewId } });
  };

  // The whole card is one button with a title and a hint. The excerpt is hidden from screen
  // readers, which would otherwise read out code.
  return (
    <Press
      {...hold}
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={t('mobile.chat.preview.openHint')}
      onPress={open}
      style={WHOLE_BUBBLE}
    >
      <Box bg="surface2" radius="l" border overflowHidden p="l" gap="s">
        <HStack gap="m">
          <Icon glyph={KINDS[kind].glyph} tone="text2" size={SIZES.iconSmall} />
          <Text variant="smallStrong" numberOfLines={1} style={{ flexShrink: 1 }}>
            {title}
          </Text>
          <Text variant="meta" tone="text2" numberOfLines={1} flex={1}>
            {t('mobile.chat.preview.lines', { count: lines.length })}
          </Text>
          <Icon glyph={GLYPHS.chevronRight} tone="text2" size={SIZES.iconSmall} />
        </HStack>
        <Box aria-hidden>
          {shownLines.map((line, position) => (
            <Text key={position} variant="code" mono tone="text2" numberOfLines={1}>
              {line.slice(0, SHOWN_LENGTH)}
            </Text>
          ))}
        </Box>
      </Box>
    </Press>
  );
});
