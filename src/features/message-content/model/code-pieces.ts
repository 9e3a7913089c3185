/** Whole lines of a text; only a very long line is spread over several pieces. */
export type CodePiece = {
  readonly start: number;
  /** Without the line feed after it. */
  readonly end: number;
  readonly firstLine: number;
  readonly lines: number;
};

// No phone draws a long text at once. These come into view one after another.
const LONGEST_PIECE = 5000;
const MOST_LINES = 50;

export function codePieces(text: string): CodePiece[] {
  const pieces: CodePiece[] = [];
  let start = 0;
  let end = 0;
  let firstLine = 0;
  let lines = 0;
  const finish = (at: number) => pieces.push({ start, end: at, firstLine, lines });

  for (let lineStart = 0; lineStart <= text.length; lineStart = end + 1) {
    const feed = text.indexOf('\n', lineStart);
    const lineEnd = feed < 0 ? text.length : feed;
    if (lines === MOST_LINES || (lines > 0 && lineEnd - start > LONGEST_PIECE)) {
      finish(end);
      firstLine += lines;
      lines = 0;
      start = lineStart;
    }
    for (; lineEnd - start > LONGEST_PIECE; start += LONGEST_PIECE) finish(start + LONGEST_PIECE);
    end = lineEnd;
    lines += 1;
  }
  finish(end);
  return pieces;
}

/** Nobody scrolls so far to the side, and no phone draws it. */
const LONGEST_LINE = 2000;

export function withShortLines(text: string): string {
  if (text.length <= LONGEST_LINE) return text;
  return text
    .split('\n')
    .map((line) => (line.length > LONGEST_LINE ? `${line.slice(0, LONGEST_LINE)}…` : line))
    .join('\n');
}

/** Letters of these scripts are wider than a column of code. */
const WIDE = /[\u1100-\u115f\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\uff00-\uff60]/g;
const WIDE_COLUMNS = 0.7;
const TAB_COLUMNS = 7;

function columns(line: string): number {
  const wide = line.match(WIDE)?.length ?? 0;
  const tabs = line.split('\t').length - 1;
  return line.length + wide * WIDE_COLUMNS + tabs * TAB_COLUMNS;
}

/** Candidates for the widest line: drawn out of sight, they give the whole text its width. */
export function widestLines(text: string): string[] {
  const lines = text.split('\n');
  const widestBy = (width: (line: string) => number) => {
    let widest = '';
    let most = -1;
    for (const line of lines) {
      const own = width(line);
      if (own > most) {
        most = own;
        widest = line;
      }
    }
    return widest;
  };
  return [widestBy((line) => line.length), widestBy(columns)];
}
