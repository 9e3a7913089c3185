import type { Token } from 'marked';
import { chatTagReferences, expandChatTagReferences } from '#/contracts/conversation/chat-tags';
import { inlineChatMath, isDisplayMath, LONGEST_MATH } from './chat-math';
import { EDGE, maskSigns, restoreSigns } from './markdown-signs';

const TAG = /@\[[^[\]\r\n]*\]\([^)[\r\n]*\)/y;

function mathToken(source: string): Token | null {
  const math = inlineChatMath(source);
  if (!math) return null;
  const { raw, tex } = math;
  return { type: 'inlineMath', raw, text: tex, display: isDisplayMath(raw) };
}

function tagToken(raw: string): Token | null {
  const [reference] = chatTagReferences(raw);
  if (reference?.start !== 0) return null;
  const { kind, name } = reference;
  return {
    type: 'chatTag',
    raw,
    text: kind === 'quote' ? `“${name}”` : expandChatTagReferences(raw),
  };
}

function tokenAt(source: string, index: number): Token | null {
  if (source.charAt(index) !== '@') return mathToken(source.slice(index, index + LONGEST_MATH));
  TAG.lastIndex = index;
  const tag = TAG.exec(source)?.[0];
  return tag === undefined ? null : tagToken(tag);
}

/** The end of the code that the backticks open, or of the backticks alone when nothing closes it. */
function endOfCode(source: string, start: number, ticks: string, unclosed: Set<string>): number {
  const behind = start + ticks.length;
  if (unclosed.has(ticks)) return behind;
  const closing = new RegExp(`(?<!\`)${ticks}(?!\`)`, 'g');
  closing.lastIndex = behind;
  if (closing.test(source)) return closing.lastIndex;
  unclosed.add(ticks);
  return behind;
}

/** For each of these the lexer may look through the whole paragraph. People write no more in one. */
const MOST_EMPHASIS = 100;
const MOST_STRIKES = 20;

/** The source without the emphasis that only hostile texts have. */
export function maskWildEmphasis(source: string): string {
  let emphasis = 0;
  let strikes = 0;
  return source.replace(/[*_]+|~+/g, (run) => {
    const isWild = run.startsWith('~') ? ++strikes > MOST_STRIKES : ++emphasis > MOST_EMPHASIS;
    return isWild || run.length > 3 ? maskSigns(run) : run;
  });
}

const STRONG = /(?<!\*)(\*{2,3})(?![\s*])([^*]*[^\s*])\1(?!\*)/g;

/** Thai to Khmer, Chinese, Japanese and Korean, with their punctuation: words stand there without blanks. */
const JOINING = /[\u0e00-\u0eff\u1000-\u109f\u1780-\u17ff\u3001-\u9fff\uac00-\ud7a3\uff01-\uff9f]/;

/**
 * Beside a sign, as in "**要点：**内容", the lexer takes emphasis for ended or begun only at a blank. Two edges count
 * as a letter there, and leave no trace.
 */
export function freeEmphasis(source: string): string {
  if (!source.includes('**') || !JOINING.test(source)) return source;
  return source.replace(STRONG, (found: string, signs: string, words: string, index: number) => {
    const first = /^[\p{P}\p{S}]/u.exec(words)?.[0];
    const last = /[\p{P}\p{S}]$/u.exec(words.slice(-2))?.[0];
    const start = first && JOINING.test(source.charAt(index - 1) + first) ? EDGE + EDGE : '';
    const end = last && JOINING.test(last + source.charAt(index + found.length)) ? EDGE + EDGE : '';
    return signs + start + words + end + signs;
  });
}

/** What may begin links, tags, code and escapes. The lexer takes its time for each of so many in one paragraph. */
const MANY_SIGNS = /^(?:[^[<!@`\\]*[[<!@`\\]){1000}/;

export function maskWildSigns(source: string): string {
  const tame = MANY_SIGNS.exec(source)?.[0];
  if (tame === undefined) return source;
  const wild = source.slice(tame.length);
  return tame + [...'[<!@`\\'].reduce((text, sign) => text.replaceAll(sign, maskSigns(sign)), wild);
}

/** So often a paragraph is searched for a formula or a reference. Each costs a look at what follows. */
const MOST_SEARCHES = 1000;

/** The source of a paragraph with its formulas and references masked, other than in code. */
export function maskOwnTokens(source: string): string {
  if (!/\$|\\[([]|@\[/.test(source)) return source;
  // In "10$, 20$" the first dollar sign ends a price.
  const signs = /`+|https?:\/\/[^\s<>()]+|\d\$(?=[,.;:!?)/–-])|\$+|@\[|\\[\s\S]/g;
  const unclosed = new Set<string>();
  let masked = '';
  let position = 0;
  let searches = 0;
  for (let found = signs.exec(source); found; found = signs.exec(source)) {
    const { 0: sign, index } = found;
    if (sign.startsWith('`')) {
      signs.lastIndex = endOfCode(source, index, sign, unclosed);
      continue;
    }
    if (sign.startsWith('http')) continue;
    searches += 1;
    if (searches > MOST_SEARCHES) break;
    const token = tokenAt(source, index);
    if (!token) continue;
    masked += source.slice(position, index) + EDGE + maskSigns(token.raw) + EDGE;
    position = index + token.raw.length;
    signs.lastIndex = position;
  }
  return masked + source.slice(position);
}

/** A text of the lexer's, cut at the formulas and references that were masked in it. */
export function ownTokens(text: string): Token[] {
  return text.split(EDGE).flatMap((piece, position): Token[] => {
    const source = restoreSigns(piece);
    if (source === '') return [];
    const token = position % 2 === 1 ? tokenAt(source, 0) : null;
    return [token?.raw === source ? token : { type: 'text', raw: source, text: source }];
  });
}
