/**
 * Math in messages: `$…$` and `\(…\)` within a line, `$$…$$` and `\[…\]` on lines of their own, or within
 * a line in the larger display style.
 */
export type ChatMath = {
  /** The source with its delimiters. */
  raw: string;
  tex: string;
};

type Delimiters = { open: string; close: string };

const DISPLAY: readonly Delimiters[] = [
  { open: '$$', close: '$$' },
  { open: '\\[', close: '\\]' },
];
const PARENTHESES: Delimiters = { open: '\\(', close: '\\)' };

/**
 * No formula that people read is longer, and a phone takes seconds for one that is. A text full of beginnings is
 * searched no further for each.
 */
export const LONGEST_MATH = 2000;

/** "$5 and $6" is money: a dollar sign opens before a character, and closes behind one, not before a digit. */
const DOLLARS = /^\$(?![\s$])((?:\\.|[^\\$\n])+)(?<!\s)\$(?!\d)/;

const MATH_START = /(?<!\\)(?:\$|\\[([])/g;

/** Where formulas on lines of their own may begin. */
export const BLOCK_MATH_START = /^ {0,3}(?:\$\$|\\\[)/gm;

const hasTexSigns = (text: string) => /[\\^_{}=+<>]/.test(text);

/** "$5 or 10$": TeX would join the words, so nobody means them as a formula. */
const isProse = (text: string) => !hasTexSigns(text) && /\S \p{L}{2,} \S/u.test(text);

/** "$HOME/$USER": the second dollar sign begins another name. */
const isVariable = (tex: string, behind: string) =>
  /[/:.,;=+&|@"(<>_–-]$/.test(tex) && /^[a-z_]/i.test(behind);

/** Between delimiters on lines of their own, nothing but a formula stands. */
const hasOwnLines = (tex: string) => /^[ \t]*\n.*\n[ \t]*$/s.test(tex);

/** "Image: logo", which stands in brackets that were escaped as markdown asks for it. */
const isText = (words: string) =>
  !hasTexSigns(words) && /\p{L}{3}/u.test(words) && /[\s,;'’&]/.test(words);

/** "\[1\]", "\[2, 3\]" and "\[sic\]", of which formulas would stand apart from their brackets. */
const isNote = (words: string) => /^(?:\d+(?:[,–-] ?\d+)*|\p{L}{3,}|…|\.{3})$/u.test(words);

/** "Joe’s ($$) or Ann’s ($$$)": whether the dollars before the text say how dear something is. */
export function followsPriceLevel(text: string): boolean {
  return (/^\s/.test(text) && isText(text.trim())) || /^\s*[$)）.,;:!?*/·–—，。]/.test(text);
}

const isBetweenPriceLevels = (text: string) =>
  followsPriceLevel(text) || /[(（:：/·–—]\s*$/.test(text) || !/[\p{L}\p{N}\\]/u.test(text);

function enclosed(source: string, { open, close }: Delimiters): ChatMath | null {
  if (!source.startsWith(open)) return null;
  const text = source.slice(0, LONGEST_MATH);
  const next = text.indexOf(open, open.length);
  const end = (next < 0 || open === close ? text : text.slice(0, next)).indexOf(close, open.length);
  if (end < 0) return null;
  const tex = text.slice(open.length, end);
  // A blank line ends every formula.
  if (tex.trim() === '' || /\n[ \t]*\n/.test(tex)) return null;
  const math = { raw: text.slice(0, end + close.length), tex: tex.trim() };
  if (hasOwnLines(tex)) return math;
  if (open === '\\[' && /^\S/.test(tex) && (isText(tex) || isNote(tex))) return null;
  if (open === '$$' && (isBetweenPriceLevels(tex) || text.startsWith('$$$', end))) return null;
  return math;
}

function displayMath(source: string): ChatMath | null {
  for (const delimiters of DISPLAY) {
    const math = enclosed(source, delimiters);
    if (math) return math;
  }
  return null;
}

/** The formula that the source begins with. */
export function inlineChatMath(source: string): ChatMath | null {
  const math = displayMath(source) ?? enclosed(source, PARENTHESES);
  if (math) return math;
  const [raw, tex = ''] = DOLLARS.exec(source.slice(0, LONGEST_MATH)) ?? [];
  if (raw === undefined || isProse(tex)) return null;
  return isVariable(tex, source.charAt(raw.length)) ? null : { raw, tex };
}

/** The formula that the source begins with, when nothing else stands on its lines. */
export function blockChatMath(source: string): ChatMath | null {
  const indent = /^ {0,3}/.exec(source)?.[0] ?? '';
  const math = displayMath(source.slice(indent.length));
  if (!math) return null;
  const raw = indent + math.raw;
  return /^[ \t]*(?:\n|$)/.test(source.slice(raw.length)) ? { ...math, raw } : null;
}

export function isDisplayMath(raw: string): boolean {
  return DISPLAY.some(({ open }) => raw.startsWith(open));
}

/** The first place, from a position on, where a formula may begin. */
export function chatMathStart(source: string, from = 0): number | undefined {
  MATH_START.lastIndex = from;
  return MATH_START.exec(source)?.index;
}
