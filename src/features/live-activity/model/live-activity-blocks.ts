/*
 * Flattens markdown line by line but leaves inline marks standing. `blockText` keeps at most one
 * open fence as its state: lines outside it go through `blockLine`, while lines within are
 * gathered and written out by `fenceText` as one piece. Empty pieces are dropped, so dividers and
 * blank lines leave no double spaces.
 */
import { maskSigns } from '#/features/message-content/model/markdown-signs';
import { texToUnicode } from './tex-to-unicode';

/** No other backtick may follow: "```a```" is code within a line. */
const FENCE = /^\s{0,3}(`{3,}(?=[^`]*$)|~{3,})\s*([\w-]*)/;
const DIVIDER = /^[-*_]{3,}$/;
const TABLE_DIVIDER = /^\|?:?-+:?(?:\|:?-+:?)+\|?$/;
const HEADING = /^#{1,6} (?=\S)/;
const QUOTE_MARKS = /^(?:> ?)+/;
const TASK = /^[-*+] \[([ xX])\] /;
const LIST_MARK = /^[-*+] /;

type Fence = { marker: string; isMath: boolean; lines: string[] };

export function escapeMarkdown(text: string): string {
  return text.replace(/[\\*_`~[\]]/g, '\\$&');
}

/** Masked, so that nothing of it is read once more as markdown. */
function fenceText({ isMath, lines }: Fence): string {
  const text = lines.filter((line) => line !== '').join(' ');
  if (text === '') return '';
  if (isMath) return maskSigns(escapeMarkdown(texToUnicode(text)));
  // Text with a backtick of its own needs the double marks, or the code would end early.
  return maskSigns(text.includes('`') ? `\`\` ${text} \`\`` : `\`${text}\``);
}

function tableRow(line: string): string {
  return line
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((cell) => cell.trim())
    .filter((cell) => cell !== '')
    .join(' · ');
}

function blockLine(source: string): string {
  const line = source.replace(/\s+/g, ' ').trim();
  // Without spaces, `- - -` and `| --- | --- |` match the divider patterns too.
  const signs = line.replaceAll(' ', '');
  if (DIVIDER.test(signs) || TABLE_DIVIDER.test(signs)) return '';
  if (HEADING.test(line)) {
    const title = line.replace(HEADING, '').replace(/ #+$/, '');
    // Bold marks within the title would close the outer pair too soon.
    return `**${title.replaceAll('**', '')}**`;
  }
  // Tasks go before list marks, which would otherwise take the dash and leave `[x]` standing.
  const text = line
    .replace(QUOTE_MARKS, '')
    .replace(TASK, (_, mark: string) => (mark === ' ' ? '☐ ' : '☑ '))
    .replace(LIST_MARK, '• ');
  return text.startsWith('|') ? tableRow(text) : text;
}

/** The blocks of a markdown text one behind the other, on one line. */
export function blockText(text: string): string {
  const pieces: string[] = [];
  let fence: Fence | null = null;
  for (const line of text.split(/\r\n?|\n/)) {
    if (fence === null) {
      const [, marker, info] = FENCE.exec(line) ?? [];
      if (marker === undefined) pieces.push(blockLine(line));
      else fence = { marker, isMath: info === 'math', lines: [] };
    } else if (line.trim().startsWith(fence.marker)) {
      pieces.push(fenceText(fence));
      fence = null;
    } else {
      fence.lines.push(line.trim());
    }
  }
  // A fence that was never closed still gives its text.
  if (fence !== null) pieces.push(fenceText(fence));
  return pieces.filter((piece) => piece !== '').join(' ');
}
