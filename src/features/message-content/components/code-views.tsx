/*
 * Draws source code as coloured, selectable text, alone or in a framed block that scrolls
 * sideways, and can draw a column of line numbers to stand beside it. Code is split into typed
 * tokens by the highlighter's hook, the tokens are joined into runs of one colour, and each run
 * becomes a nested text unless it has the plain tone. A caller that already has tokens can skip
 * the hook and hand them over directly.
 */
import { memo, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Box, HStack } from '#/ui/primitives/box';
import { Text, useTextScale } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';
import { SPACE } from '#/ui/tokens';
import { CODE_TOKEN_COLORS, type CodeToken, useCodeTokens } from '../model/code-highlight';
import { WHOLE_BUBBLE } from './markdown-content';

/** How wide a digit of the code style is. */
const DIGIT_WIDTH = 8;

type CodeRun = { text: string; offset: number; tone: ColorToken };

/** Neighbours of one colour as one run: a long file has thousands of pieces. */
function codeRuns(tokens: readonly CodeToken[]): CodeRun[] {
  // New objects are collected here, so lengthening a run below leaves the caller's tokens as they
  // were.
  const runs: CodeRun[] = [];
  for (const { text, type, offset } of tokens) {
    const tone = CODE_TOKEN_COLORS.get(type) ?? 'text';
    const last = runs.at(-1);
    // Blank text has no visible colour, so it joins the run before it whatever its type. Two words
    // of one colour with a space between them thus end as one run. Blank text at the very start
    // has no run to join and opens its own. A run keeps the offset of its first token, which is
    // unique and serves as React key.
    if (last && (last.tone === tone || text.trim() === '')) last.text += text;
    else runs.push({ text, offset, tone });
  }
  return runs;
}

type SharedProps = {
  selectable?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

export type CodeTextProps = SharedProps & {
  code: string;
  /** What stands behind the fence, or a file's extension. */
  language?: string;
};

export const CodeText = memo(function CodeText({ code, language, ...rest }: CodeTextProps) {
  return <ColoredCode tokens={useCodeTokens(code, language, true)} {...rest} />;
});

type ColoredCodeProps = SharedProps & { tokens: readonly CodeToken[] };

export const ColoredCode = memo(function ColoredCode({
  tokens,
  selectable = true,
  ...spoken
}: ColoredCodeProps) {
  const runs = codeRuns(tokens);
  return (
    <Text variant="code" mono selectable={selectable} {...spoken}>
      {runs.map(({ text, offset, tone }) =>
        tone === 'text' ? (
          text
        ) : (
          <Text key={offset} variant="code" mono tone={tone}>
            {text}
          </Text>
        ),
      )}
    </Text>
  );
});

type CodeLineNumbersProps = {
  count: number;
  /** The number before the first one. */
  after?: number;
  /** The largest number that stands in the same column. */
  last?: number;
};

export const CodeLineNumbers = memo(function CodeLineNumbers({
  count,
  after = 0,
  last = after + count,
}: CodeLineNumbersProps) {
  const width = DIGIT_WIDTH * String(last).length * useTextScale();
  // With after = 40 and count = 3 this is 41, 42 and 43 in a single text, one number a line, in
  // the same text style as the code.
  const numbers = Array.from({ length: count }, (_, index) => after + index + 1).join('\n');
  return (
    <View aria-hidden>
      <Text
        variant="code"
        mono
        tone="text3"
        align="right"
        selectable={false}
        style={{ width, opacity: 0.8 }}
      >
        {numbers}
      </Text>
    </View>
  );
});

export type CodeBlockProps = { code: string; language?: string; header?: ReactNode };

/** Code as a message shows it. Its lines don't wrap, they scroll. */
export const CodeBlock = memo(function CodeBlock({ code, language, header }: CodeBlockProps) {
  // The header stands outside the scroll view, so it stays in place while long lines move.
  return (
    <Box bg="surface2" radius="l" border overflowHidden style={WHOLE_BUBBLE}>
      {header ? <HStack>{header}</HStack> : null}
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ padding: SPACE.l, paddingTop: header ? 0 : SPACE.l }}
      >
        <CodeText code={code} language={language} />
      </ScrollView>
    </Box>
  );
});
