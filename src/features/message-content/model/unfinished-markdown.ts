import { CHAT_CARDS_LANGUAGE, decodeChatCards } from './chat-cards';
import { followsPriceLevel } from './chat-math';
import { maskPlainSigns } from './plain-signs';

/** What stands for a formula until it is whole. */
const MORE = '…';

/** Longer lines stay as they are: to look for what is open in them would take too long. */
const LONGEST_LINE = 1500;

type OpenFence = { start: number; signs: string; info: string; body: number };

/** The block of code that the text ends in, and where the last whole one ends. */
function lastCode(text: string): { fence: OpenFence | null; wholeEnd: number } {
  let fence: OpenFence | null = null;
  let wholeEnd = 0;
  for (const { 0: line, 1: indent = '', 2: signs = '', 3: info = '', index } of text.matchAll(
    /^([ \t>]*(?:(?:[-*+]|\d{1,9}[.)])[ \t]+)?)(`{3,}|~{3,})([^\n`]*)(?:\n|$)/gm,
  )) {
    const start = index + indent.length;
    const end = index + line.length;
    if (!fence) fence = { start, signs, info: info.trim(), body: end };
    else if (signs.startsWith(fence.signs) && info.trim() === '') {
      fence = null;
      wholeEnd = end;
    }
  }
  return { fence, wholeEnd };
}

const firstWithCards = (...sources: string[]) => sources.find((source) => decodeChatCards(source));

/** The cards that are whole in a source: all of them, or those before the last one. */
function wholeCards(source: string): string | undefined {
  const whole = source.slice(0, source.lastIndexOf('}') + 1);
  return firstWithCards(whole, `${whole}]}`);
}

/** The cards that have arrived, or nothing: their source is not for people. */
function completeCards(text: string, { start, body }: OpenFence): string {
  const whole = wholeCards(text.slice(body));
  return whole === undefined ? text.slice(0, start) : text.slice(0, body) + whole;
}

/** Gives cards an end that have none, since the server has cut the text short. */
export function closeCutCards(text: string): string {
  if (!text.includes(CHAT_CARDS_LANGUAGE)) return text;
  const { fence } = lastCode(text);
  if (!fence?.info.startsWith(CHAT_CARDS_LANGUAGE)) return text;
  const source = text.slice(fence.body);
  // Most often it ends within a text of the last card.
  const cards = firstWithCards(`${source}"}]}`) ?? wholeCards(source);
  return cards === undefined
    ? text.slice(0, fence.start) + MORE
    : `${text.slice(0, fence.body)}${cards}\n${fence.signs}`;
}

/** Lines that say nothing yet, and may turn what stands above them into something else. */
const MARKERS =
  /^[ \t>]*(?:[-*+=_#>|]+|\d{1,9}[.)]?|`{1,2}|~{1,2}|[$\\]|(?:[-*+]|\d{1,9}[.)])[ \t]+\[[ xX]?\]?)?[ \t]*$/;

const isMarker = (line: string) => line.length < 100 && MARKERS.test(line);

/** Code, formulas and links that are whole, and escaped signs. */
const WHOLE =
  /\\[^([]|(`+)(?!`).*?[^`]\1(?!`)|\$\$.+?\$\$|\\\(.+?\\\)|\\\[.+?\\\]|\$(?![\s$])[^$]+(?<!\s)\$(?!\d)|!?\[[^\]]*\]\([^)]*\)/g;

/** A dollar sign may be money; behind this one stands TeX. */
const OPEN_MATH = /\\[([]|(?<!\$)\$(?=[^\s\d$][^$]*[\\^_{])/;
const OPEN_LINK = /(!?|@)\[([^\][]*)(?:\]\([^)]*|(?<=[!@]\[[^\][]*)\])?$/;

/** Whether dollars stand there that say how dear something is, and begin no formula. */
function isPriceLevel(text: string, position: number): boolean {
  if (!text.startsWith('$$', position)) return false;
  const rest = text.slice(position).replace(/^\$+/, '');
  return followsPriceLevel(rest);
}

/** The line with an end for all emphasis that has none. */
function closeEmphasis(line: string, visible: string): string {
  const open: string[] = [];
  let end = line.trimEnd().length;
  for (const { 0: signs, index } of maskPlainSigns(visible).matchAll(/\*{1,3}|_{1,3}|~~/g)) {
    const before = visible.charAt(index - 1);
    const behind = visible.charAt(index + signs.length);
    // Underscores within words stay what they are.
    const isJoined = (neighbour: string) => signs.startsWith('_') && /\w/.test(neighbour);
    if (open.at(-1) === signs && /\S/.test(before) && !isJoined(behind)) open.pop();
    else if (/\S/.test(behind) && !isJoined(before)) open.push(signs);
    // At the end stands the beginning of something, or one half of an end.
    else if (behind === '' && !isJoined(before)) end = index;
  }
  return line.slice(0, end).trimEnd() + open.reverse().join('');
}

function completeLine(written: string): string {
  if (written.length > LONGEST_LINE) return written;
  const line = written.replace(/\\$/, '');
  const visible = line.replace(WHOLE, (piece) => 'x'.repeat(piece.length));
  const code = /(`+)([^`]*)$/.exec(visible);
  if (code) return code[2]?.trim() ? line + code[1] : line.slice(0, code.index);
  const math = visible.search(OPEN_MATH);
  if (math >= 0) {
    return closeEmphasis(line.slice(0, math) + MORE, visible.slice(0, math) + MORE);
  }
  const link = OPEN_LINK.exec(visible);
  if (!link) return closeEmphasis(line, visible);
  const { 1: sign = '', 2: name = '', index } = link;
  const at = sign === '@' ? sign : '';
  const start = index + sign.length + 1;
  return closeEmphasis(
    line.slice(0, index) + at + line.slice(start, start + name.length),
    visible.slice(0, index) + at + name,
  );
}

const cellCount = (row: string) =>
  row
    .trim()
    .replace(/^\||\|$/g, '')
    .split(/(?<!\\)\|/).length;

/** The text without the formula that it ends in, which may have several lines. None goes on behind code. */
function withoutOpenFormula(text: string, codeEnd: number): string {
  const start = Math.max(codeEnd, text.lastIndexOf('\n\n') + 1);
  const paragraph = text.slice(start).replace(/`[^`\n]*`/g, (code) => 'x'.repeat(code.length));
  const dollars = paragraph.split('$$').length % 2 === 0 ? paragraph.lastIndexOf('$$') : -1;
  const bracket = paragraph.lastIndexOf('\\[');
  const isOpen = bracket > paragraph.lastIndexOf('\\]');
  const formula = Math.max(dollars, isOpen ? bracket : -1);
  if (formula < 0 || isPriceLevel(paragraph, formula)) return text;
  return text.slice(0, start + formula) + MORE;
}

/** A row of bars is a table's first, also before the line below it says so. */
function completeTable(lines: string[]): string[] {
  const first = lines.findLastIndex((line) => !/^ {0,3}\|/.test(line)) + 1;
  // In the middle of a paragraph it may be text.
  if (lines[first - 1]?.trim()) return lines;
  const [header, delimiters = ''] = lines.slice(first);
  if (header === undefined || lines.length - first > 2) return lines;
  if (!/^[ \t|:-]*$/.test(delimiters)) return lines;
  return [...lines.slice(0, first), header, '|-'.repeat(cellCount(header))];
}

/** The text as it reads best while its last words are still on the way. */
export function completeMarkdown(text: string): string {
  const { fence, wholeEnd } = lastCode(text);
  if (fence?.info.startsWith(CHAT_CARDS_LANGUAGE)) return completeCards(text, fence);
  if (fence) return text.replace(/\n[ \t>]*(?:`+|~+)$/, '');
  const lines = withoutOpenFormula(text, wholeEnd).split('\n');
  while (lines.length > 0 && isMarker(lines.at(-1) ?? '')) lines.pop();
  const last = lines.pop();
  return last === undefined ? '' : completeTable([...lines, completeLine(last)]).join('\n');
}
