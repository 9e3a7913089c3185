import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { useCopy } from '#/shared/lib/use-copy';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { codeLanguageLabel } from '../model/code-languages';
import { showHiddenSigns } from '../model/hidden-signs';
import { CodeBlock } from './code-views';

const COPY_BUTTON = 28;

/** A phone can't draw a line of any length, and nobody scrolls so far. Copying takes the whole text. */
const withShorterLines = (text: string) => text.replace(/(.{2000}).+/g, '$1…');

/** A block of code under the name of its language, with a button that copies it. */
export const ChatCodeBlock = memo(function ChatCodeBlock({
  text,
  language,
}: {
  text: string;
  language?: string;
}) {
  const { t } = useText();
  const { copied, copy } = useCopy({
    failed: 'mobile.chat.code.copyFailed',
    failedBody: 'mobile.chat.copyFailedMessage',
  });
  const isCopied = copied === text;

  const header = (
    <HStack flex={1} px="l" gap="s" minHeight={SIZES.minTouch}>
      <Text variant="meta" tone="text2" numberOfLines={1} flex={1}>
        {codeLanguageLabel(language, t)}
      </Text>
      <IconButton
        glyph={isCopied ? GLYPHS.check : GLYPHS.clipboard}
        label={t(isCopied ? 'mobile.chat.code.copied' : 'mobile.chat.code.copy')}
        variant="plain"
        size={COPY_BUTTON}
        iconSize={SIZES.iconSmall}
        onPress={() => copy(text)}
      />
    </HStack>
  );
  // Who copies a command has seen all of it.
  const shown = showHiddenSigns(withShorterLines(text));
  return <CodeBlock code={shown} language={language} header={header} />;
});
