import { lexChatMarkdown } from '#/features/message-content/model/chat-markdown-lexer';
import { highlightCode, PART_LENGTH } from '#/features/message-content/model/code-highlight';
import { CODE_LANGUAGES } from '#/features/message-content/model/code-languages';
import { seededRandom } from '#/shared/lib/seeded-random';
import { ownTime } from '../dev/own-time';
import type { Hold } from './hostile-texts';

const SIGNS = [' ', '\n', '"', "'", '[', ']', '(', '<', '<a ', '@[', '$', '\\', '{', '/*', 'a'];
const MIXED = 25;
const TEXT_LENGTH = 100_000;
const LINE = /[^\n]{1900}/g;

const random = seededRandom('hostile texts');
const oneOf = () => SIGNS[Math.floor(random() * SIGNS.length)] ?? '';
const rows = [...SIGNS, ...Array.from({ length: MIXED }, () => oneOf() + oneOf() + oneOf())];

const fill = (row: string, length: number) =>
  row.repeat(Math.ceil(length / row.length)).slice(0, length);

const worst: Hold = { ms: 0, what: '' };

async function hold(what: string, work: () => unknown): Promise<void> {
  const start = ownTime();
  await work();
  const ms = ownTime() - start;
  if (ms > worst.ms) Object.assign(worst, { ms, what });
}

lexChatMarkdown('All is *well*.');
await highlightCode('let all = "well";', 'js');
for (const row of rows) {
  const name = `${JSON.stringify(row)} in rows`;
  if (process.argv[2] === 'text') await hold(name, () => lexChatMarkdown(fill(row, TEXT_LENGTH)));
  else {
    // The app moves on after each part.
    const code = fill(row, PART_LENGTH).replace(LINE, '$&\n').slice(0, PART_LENGTH);
    for (const language of CODE_LANGUAGES) {
      await hold(`${name} as ${language}`, () => highlightCode(code, language));
    }
  }
}
process.send?.(worst);
