import { useEffect, useRef, useState } from 'react';
import { createRecentCache } from '#/shared/lib/recent-cache';
import type { ColorToken } from '#/ui/tokens';
import { codeLanguage } from './code-languages';

export type CodeToken = {
  text: string;
  /** What the piece is, such as "kwd" for a keyword. */
  type?: string;
  /** Where the piece begins in the code. */
  offset: number;
};

/** What isn't listed has the colour of text. */
export const CODE_TOKEN_COLORS: ReadonlyMap<string | undefined, ColorToken> = new Map([
  ['kwd', 'accentText'],
  ['type', 'accentText'],
  ['class', 'accentText'],
  ['func', 'accentText'],
  ['str', 'ok'],
  ['insert', 'ok'],
  ['num', 'warn'],
  ['bool', 'warn'],
  ['esc', 'warn'],
  ['cmnt', 'text3'],
  ['deleted', 'bad'],
  ['err', 'bad'],
]);

const HIGHLIGHT_CACHE_SIZE = 100;
const cache = createRecentCache<CodeToken[]>(HIGHLIGHT_CACHE_SIZE);

// The highlighter takes seconds for longer ones, and nobody reads them by their colours.
const LONGEST_TEXT = 50_000;
const LONG_LINE = /.{2001}/;

/** Hostile texts of this length take the highlighter nearly a fifth of a second, and longer ones many times that. */
export const PART_LENGTH = 9000;

/** For each letter of such a run, the highlighter looks at all others. Nobody reads them by their colours. */
const SLOW_RUN = /\s{200}|[\w$]{300}/;

/** A text that grows gets its colours once it rests, and not at every word. */
const RESTING_MS = 300;

export function highlightKey(text: string, info?: string): string {
  return `${codeLanguage(info).language}\0${text}`;
}

export function cachedHighlight(text: string, info?: string): CodeToken[] | undefined {
  return cache.get(highlightKey(text, info));
}

const plainTokens = (text: string): CodeToken[] => [{ text, offset: 0 }];

/** The text in parts that end with a line, where there is one at an empty line. */
function partsOf(text: string): string[] {
  const parts: string[] = [];
  let start = 0;
  while (text.length - start > PART_LENGTH) {
    const part = text.slice(start, start + PART_LENGTH);
    const end = part.lastIndexOf('\n\n') + 1 || part.lastIndexOf('\n') + 1 || PART_LENGTH;
    parts.push(part.slice(0, end));
    start += end;
  }
  return [...parts, text.slice(start)];
}

/** The code in pieces that together are the code again. Fails when the highlighter can't be loaded. */
export async function highlightCode(
  text: string,
  info?: string,
  remember = false,
): Promise<CodeToken[]> {
  const known = cachedHighlight(text, info);
  if (known) return known;
  if (text.length > LONGEST_TEXT || LONG_LINE.test(text)) return plainTokens(text);
  const { tokenizeCode } = await import('./code-tokenizer');
  const pieces: CodeToken[] = [];
  let offset = 0;
  for (const part of partsOf(text)) {
    const language = SLOW_RUN.test(part) ? 'plain' : codeLanguage(info).language;
    tokenizeCode(part, language, (piece, type) => {
      if (piece === '') return;
      pieces.push({ text: piece, ...(type && { type }), offset });
      offset += piece.length;
    });
    // The screen moves on between two parts.
    if (offset < text.length) await new Promise((resolve) => setTimeout(resolve, 0));
  }
  const isWhole = pieces.map((piece) => piece.text).join('') === text;
  const tokens = isWhole ? pieces : plainTokens(text);
  if (remember) cache.set(highlightKey(text, info), tokens);
  return tokens;
}

type Highlighted = { code: string; info?: string; tokens: CodeToken[] };

/** The code at once, and its colours when they are known. */
export function useCodeTokens(code: string, info?: string, remember = false): CodeToken[] {
  const [highlighted, setHighlighted] = useState<Highlighted | null>(() => {
    const tokens = cachedHighlight(code, info);
    return tokens ? { code, info, tokens } : null;
  });
  const firstCode = useRef(code);

  useEffect(() => {
    let isCurrent = true;
    const highlight = () => {
      highlightCode(code, info, remember).then(
        (tokens) => isCurrent && setHighlighted({ code, info, tokens }),
        () => isCurrent && setHighlighted(null),
      );
    };
    const timer = code === firstCode.current ? undefined : setTimeout(highlight, RESTING_MS);
    if (timer === undefined) highlight();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [code, info, remember]);

  if (highlighted?.info !== info || !highlighted) return plainTokens(code);
  if (highlighted.code === code) return highlighted.tokens;
  // What has been added to the code is plain at first, and what was there keeps its colours.
  const offset = highlighted.code.length;
  return code.startsWith(highlighted.code) && offset > 0
    ? [...highlighted.tokens, { text: code.slice(offset), offset }]
    : plainTokens(code);
}
