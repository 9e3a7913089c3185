import { cleanAgentMessageText } from '#/contracts/conversation/citations';

/** Up to the next bracket only, so that a text full of "[" is read once. */
const IMAGE = /!\[[^[\]]*\]\([^)[\n]*\)/g;
const LINK = /\[([^[\]]+)\]\([^)[\n]*\)/g;
const ADDRESS = /https?:\/\/\S*/g;

/** Neither empty nor a row of a table. */
const SPOKEN_LINE = /^\s*[^\s|]/;
const BLOCK_MARKER = /^\s{0,3}(?:#{1,6}|>+|[-*+]|\d+[.)])\s+/;
const DIVIDER = /^[-*_]{3,}$/;
const INLINE_CODE = /`([^`]+)`/g;
/** A mention is read as a name, the "@" of an address as it is. */
const MENTION_SIGN = /(?<=^|[\s(])@(?=[\p{L}\p{N}])/gu;
const EMPHASIS_SIGNS = /[*_]/g;
const LETTER_OR_DIGIT = /[\p{L}\p{N}]/u;

const ENDS = '.!?…。！？:;,';

/** Each stretch between two fences becomes a line break, also one that is still open. */
function withoutFenced(text: string, fence: string): string {
  return text
    .split(fence)
    .filter((_, index) => index % 2 === 0)
    .join('\n');
}

/** From a "<" to the next ">" in its line. */
function withoutTags(text: string): string {
  const pieces = text.split('>');
  const rest = pieces.pop() ?? '';
  const plain = pieces.map((piece) => {
    const start = piece.indexOf('<', piece.lastIndexOf('\n') + 1);
    return start < 0 || start === piece.length - 1 ? `${piece}>` : `${piece.slice(0, start)} `;
  });
  return plain.join('') + rest;
}

/** Takes the signs away in pairs; one that is left over stays. */
function withoutPairs(line: string, sign: string): string {
  const pieces = line.split(sign);
  const leftOver = pieces.length % 2 === 0 ? sign + pieces.pop() : '';
  return pieces.join('') + leftOver;
}

const isInWord = (sign: string | undefined) => sign !== undefined && LETTER_OR_DIGIT.test(sign);
const isBlank = (sign: string | undefined) => sign === undefined || sign.trim() === '';

/** "*so*" and "_so_" lose their signs, "snake_case" and "2 * 3" keep them. */
function withoutEmphasis(line: string): string {
  let plain = '';
  let position = 0;
  let opening: number | null = null;
  for (const { index } of line.matchAll(EMPHASIS_SIGNS)) {
    const before = line[index - 1];
    const after = line[index + 1];
    if (opening !== null && index > opening + 1 && !isBlank(before) && !isInWord(after)) {
      plain += line.slice(position, opening) + line.slice(opening + 1, index);
      position = index + 1;
      opening = null;
    } else if (opening === null && !isInWord(before) && !isBlank(after)) {
      opening = index;
    }
  }
  return plain + line.slice(position);
}

function spokenLine(line: string): string {
  const text = line.replace(BLOCK_MARKER, '');
  if (DIVIDER.test(text.trim())) return '';
  const plain = ['**', '__', '~~'].reduce(
    withoutPairs,
    text.replace(INLINE_CODE, '$1').replace(MENTION_SIGN, ''),
  );
  const spoken = withoutEmphasis(plain).replace(/\s+/g, ' ').trim();
  return spoken === '' || ENDS.includes(spoken.slice(-1)) ? spoken : `${spoken}.`;
}

/** The sentences of a reply that a voice reads aloud, on one line. */
export function speechTextFromMarkdown(markdown: string): string {
  const text = cleanAgentMessageText(markdown).replace(/\r\n?/g, '\n');
  const unfenced = withoutFenced(withoutFenced(text, '```'), '~~~');
  return withoutTags(unfenced)
    .replace(IMAGE, ' ')
    .replace(LINK, '$1')
    .replace(ADDRESS, ' ')
    .split('\n')
    .filter((line) => SPOKEN_LINE.test(line))
    .map(spokenLine)
    .filter((line) => line !== '')
    .join(' ');
}
