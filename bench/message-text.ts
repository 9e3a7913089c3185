/*
 * Measures the chat parser in two ways: a long answer that arrives in pieces beside the same
 * answer parsed whole, and hostile texts beside prose of equal length. The report gives ratios
 * from `comparedWith`, so a result far above 1 means that the shape of the text costs time, not
 * its size.
 */
import {
  parseFinishedChatMarkdown,
  parseStreamingChatMarkdown,
} from '#/features/message-content/model/chat-markdown-parser';
import { LONG_ANSWER } from '#/gallery/message-samples';
import { comparedWith, type Measure } from './measure';

const LENGTH = 20_000;
const PIECES = 1000;

const PROSE =
  'The quick brown fox jumps over the lazy dog, and **then** it goes on with a [link](https://x.org).\n\n';

/**
 * Repeats past the length, then trims: 300 characters for 1,000 are repeated 4 times and cut from
 * 1,200.
 */
const cut = (text: string, length: number) =>
  text.repeat(Math.ceil(length / text.length)).slice(0, length);

let calls = 0;
/** Another text each time: what was parsed once is remembered. */
const parse = (text: string) => parseFinishedChatMarkdown(`${text} ${calls++}`);

function stream(text: string): void {
  for (let piece = 1; piece <= PIECES; piece++) {
    // Each piece is the whole text so far: 20 characters, then 40, up to all 20,000.
    parseStreamingChatMarkdown(text.slice(0, Math.ceil((text.length * piece) / PIECES)));
  }
}

const answer = cut(`${LONG_ANSWER}\n\n`, LENGTH);

const HOSTILE = {
  '5,000 quotes inside each other': '>'.repeat(5000),
  '50,000 times "@["': '@['.repeat(50_000),
  'a line of 100,000 letters in a code block': `\`\`\`\n${'a'.repeat(100_000)}\n\`\`\``,
};

export const messageTextMeasures: Measure[] = [
  {
    name: `parsing a message of ${LENGTH} characters in ${PIECES} pieces`,
    run: () =>
      comparedWith(
        'parsing it whole',
        () => parse(answer),
        () => stream(answer),
      ),
  },
  ...Object.entries(HOSTILE).map(([name, text]) => ({
    name: `parsing ${name}`,
    run: () =>
      comparedWith(
        'prose of that length',
        () => parse(cut(PROSE, text.length)),
        () => parse(text),
      ),
  })),
];
