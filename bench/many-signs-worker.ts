import { lexChatMarkdown } from '#/features/message-content/model/chat-markdown-lexer';
import { ownTime } from '../dev/own-time';
import type { ManySigns } from './many-signs';
import { median } from './measure';

const LENGTH = 100_000;
const ROUNDS = 5;
const MOST = 2;
/** As many lines as fit: no harmless text is more work. */
const PLAIN = 'ab\n';
const ROWS = ["&'http://", '~~`<', '$/*` ', '$$\n'];

function workFor(row: string): number {
  const text = row.repeat(LENGTH / row.length);
  const start = ownTime();
  lexChatMarkdown(text);
  return ownTime() - start;
}

workFor(PLAIN);
const ratios = ROWS.map((row) => {
  const rounds = Array.from({ length: ROUNDS }, () => workFor(row) / workFor(PLAIN));
  return { row, ratio: median(rounds) };
});
const worst = ratios.reduce((one, other) => (other.ratio > one.ratio ? other : one));
const result = `${worst.ratio.toFixed(2)} × short lines at most, for ${JSON.stringify(worst.row)}`;
process.send?.({ result, isHeld: worst.ratio <= MOST } satisfies ManySigns);
