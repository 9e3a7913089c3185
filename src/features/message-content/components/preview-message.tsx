/*
 * Centres a message in the free space, with a share button below it if the caller passes
 * `onShare`. The polite live region lets Android's screen reader announce a changed text without
 * interrupting what it is saying.
 */
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { VStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

/** Stands where a preview would be. */
export function PreviewMessage({ text, onShare }: { text: string; onShare?: () => void }) {
  const { t } = useText();
  return (
    <VStack flex={1} align="center" justify="center" gap="l" p="xxl">
      <Text variant="small" tone="text2" align="center" accessibilityLiveRegion="polite">
        {text}
      </Text>
      {onShare && (
        <Button label={t('mobile.chat.preview.share')} glyph={GLYPHS.share} onPress={onShare} />
      )}
    </VStack>
  );
}
