import { lexChatMarkdown } from '#/features/message-content/model/chat-markdown-lexer';
import { ownTime } from '../dev/own-time';
import type { ManySigns } from './many-signs';
import { median } from './measure';

const LENGTH = 100_000;
const ROUNDS = 5;
/** As many lines as fit: no harmless text is more work. */
const PLAIN = 'ab\n';
/** How many times as long they may take. Each once took more than twice that. */
const ROWS: Record<string, number> = { "&'http://": 3, '~~`<': 1.2, '$/*` ': 0.8, '$$\n': 2 };

function workFor(row: string): number {
  const text = row.repeat(LENGTH / row.length);
  const start = ownTime();
  lexChatMarkdown(text);
  return ownTime() - start;
}

workFor(PLAIN);
const ratios = Object.entries(ROWS).map(([row, most]) => {
  const ratio = median(Array.from({ length: ROUNDS }, () => workFor(row) / workFor(PLAIN)));
  return { what: `${ratio.toFixed(2)} for ${JSON.stringify(row)}`, isHeld: ratio <= most };
});
process.send?.({
  result: `${ratios.map(({ what }) => what).join(', ')} × short lines`,
  isHeld: ratios.every(({ isHeld }) => isHeld),
} satisfies ManySigns);
