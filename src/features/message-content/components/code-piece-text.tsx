import { memo, type ReactElement } from 'react';
import { useText } from '#/i18n/text-bundle';
import type { CodeToken } from '../model/code-highlight';
import type { CodePiece } from '../model/code-pieces';
import { ColoredCode } from './code-views';

/** The first line in view, counted from 0. */
export type ReadingPlace = { line(): number; moveTo(line: number): void };

export function createReadingPlace(): ReadingPlace {
  let line = 0;
  return {
    line: () => line,
    moveTo(next) {
      line = Math.max(0, Math.floor(next));
    },
  };
}

/** What both ways to show a text are given. */
export type CodeLinesProps = {
  text: string;
  language?: string;
  /** Here the text opens. It follows the scrolling. */
  place: ReadingPlace;
  /** Follows below the last line. */
  end: ReactElement;
};

type CodePieceTextProps = { piece: CodePiece; tokens: readonly CodeToken[] };

/** One piece of a coloured text. */
export const CodePieceText = memo(function CodePieceText({ piece, tokens }: CodePieceTextProps) {
  const { t } = useText();
  return (
    <ColoredCode
      tokens={tokensWithin(tokens, piece)}
      accessibilityHint={t('mobile.chat.preview.selectHint')}
    />
  );
});

function tokensWithin(tokens: readonly CodeToken[], { start, end }: CodePiece): CodeToken[] {
  return tokens
    .filter(({ text, offset }) => offset < end && offset + text.length > start)
    .map(({ text, type, offset }) => ({
      type,
      text: text.slice(Math.max(0, start - offset), end - offset),
      offset: Math.max(offset, start),
    }));
}
