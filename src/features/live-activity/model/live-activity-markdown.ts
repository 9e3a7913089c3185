import {
  chatMathStart,
  inlineChatMath,
  LONGEST_MATH,
} from '#/features/message-content/model/chat-math';
import { maskSigns, restoreSigns } from '#/features/message-content/model/markdown-signs';
import { blockText, escapeMarkdown } from './live-activity-blocks';
import { texToUnicode } from './tex-to-unicode';

const LINE_BREAK = /<br\s*\/?>/gi;
const BARE_ADDRESS = /<(https?:\/\/[^<>\s]+)>/g;
const TAG = /<\/?[A-Za-z][^>]*>/g;
/** Words may hold escaped brackets: "[\[1\]](…)". Addresses of encyclopedias have parentheses of their own. */
const IMAGE = /!\[((?:[^[\]]|(?<=\\)\])*)\]\((?:[^()]*\([^()]*\))*[^)]*\)/g;
const LINK = /\[((?:[^[\]]|(?<=\\)\])+)\]\((?:[^()]*\([^()]*\))*[^)]*\)/g;
const UNDERSCORED = /__(?=\S)([^_]+(?:_[^_]+)*)(?<=\S)__/g;

/** An escaped character, a run of backticks, a mark or a character. */
const SIGN = /\\[\s\S]|`+|\*\*|~~|[\s\S]/uy;
const MARKS: ReadonlySet<string> = new Set(['**', '~~', '*']);

type Piece = { markdown: string; length: number };

function signAt(text: string, position: number): string {
  SIGN.lastIndex = position;
  return SIGN.exec(text)?.[0] ?? '';
}

/** The code that begins here, or the backticks that open none. */
function codeAt(text: string, start: number): Piece {
  const ticks = signAt(text, start);
  const behind = start + ticks.length;
  const end = text.indexOf(ticks, behind);
  if (end >= 0) {
    const markdown = text.slice(start, end + ticks.length);
    return { markdown, length: markdown.length };
  }
  // All later runs are shorter. What is left of this one may be closed by the longest of them.
  const runs = text.slice(behind).match(/`+/g) ?? [];
  const length = ticks.length - runs.reduce((longest, run) => Math.max(longest, run.length), 0);
  return { markdown: '\\`'.repeat(length), length };
}

function formulaAt(text: string, start: number): Piece {
  const math = inlineChatMath(text.slice(start, start + LONGEST_MATH));
  if (math) return { markdown: escapeMarkdown(texToUnicode(math.tex)), length: math.raw.length };
  // A dollar sign, or a bracket that is escaped already.
  const length = text[start] === '\\' ? 2 : 1;
  return { markdown: text.slice(start, start + length), length };
}

/** Searches again only once the last place has been passed. Infinity where none is left. */
function nextPlace(search: (from: number) => number | undefined): (from: number) => number {
  let place = -1;
  return (from) => {
    if (place >= from) return place;
    const found = search(from) ?? -1;
    place = found < 0 ? Number.POSITIVE_INFINITY : found;
    return place;
  };
}

/** Code and formulas as they are shown, masked: links may hold them, and they hold no markdown. */
function maskCodeAndMath(text: string): string {
  const nextCode = nextPlace((from) => text.indexOf('`', from));
  const nextFormula = nextPlace((from) => chatMathStart(text, from));
  let masked = '';
  let position = 0;
  for (;;) {
    const start = Math.min(nextCode(position), nextFormula(position));
    masked += text.slice(position, start);
    if (start >= text.length) return masked;
    const { markdown, length } = text[start] === '`' ? codeAt(text, start) : formulaAt(text, start);
    masked += maskSigns(markdown);
    position = start + length;
  }
}

/** Past the last closing sign, the pattern would search the rest for each opening one. */
function replaceClosed(text: string, pattern: RegExp, closing: string, by: string): string {
  const end = text.lastIndexOf(closing) + 1;
  return text.slice(0, end).replace(pattern, by) + text.slice(end);
}

function withoutTagsAndLinks(text: string): string {
  const withAddresses = text.replace(LINE_BREAK, ' ').replace(BARE_ADDRESS, '$1');
  const untagged = replaceClosed(withAddresses, TAG, '>', '');
  const withoutImages = replaceClosed(untagged, IMAGE, ')', '$1');
  return replaceClosed(withoutImages, LINK, ')', '$1').replace(UNDERSCORED, '**$1**');
}

type VisibleSign = {
  source: string;
  /** How many characters of it are seen. */
  visible: number;
  /** What it holds between its backticks. */
  code?: { ticks: string; text: string };
};

function visibleSignAt(line: string, position: number): VisibleSign {
  const source = signAt(line, position);
  if (MARKS.has(source)) return { source, visible: 0 };
  if (!source.startsWith('`')) return { source, visible: 1 };
  const end = line.indexOf(source, position + source.length);
  if (end < 0) return { source: '`', visible: 1 };
  const text = line.slice(position + source.length, end);
  return {
    source: source + text + source,
    visible: [...text].length,
    code: { ticks: source, text },
  };
}

function isLonger(line: string, budget: number): boolean {
  let visible = 0;
  for (let position = 0; position < line.length && visible <= budget; ) {
    const sign = visibleSignAt(line, position);
    visible += sign.visible;
    position += sign.source.length;
  }
  return visible > budget;
}

/** So many visible characters and an ellipsis. What is open there is closed. */
function cutLine(line: string, room: number): string {
  const open: string[] = [];
  const ended = (kept: string) => `${kept}…${open.toReversed().join('')}`;
  let left = room;
  let position = 0;
  while (left > 0 && position < line.length) {
    const { source, visible, code } = visibleSignAt(line, position);
    if (code && visible > left) {
      const text = [...code.text].slice(0, left).join('');
      return ended(line.slice(0, position) + code.ticks + text + code.ticks);
    }
    if (MARKS.has(source)) {
      if (open.at(-1) === source) open.pop();
      else open.push(source);
    }
    left -= visible;
    position += source.length;
  }
  return ended(line.slice(0, position).trimEnd());
}

/**
 * A message as one line of the little markdown that a live activity draws: bold, italic, struck and
 * code. It shows at most so many characters.
 */
export function liveActivityMarkdown(text: string, budget: number): string {
  const line = restoreSigns(withoutTagsAndLinks(maskCodeAndMath(blockText(text))))
    .replace(/\s+/g, ' ')
    .trim();
  return isLonger(line, budget) ? cutLine(line, budget - 1) : line;
}
