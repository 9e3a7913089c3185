import { createRecentCache } from '#/shared/lib/recent-cache';
import { lexChatMarkdown } from './chat-markdown-lexer';
import type { MarkdownBlock } from './content-types';
import { messageBlocks } from './markdown-blocks';
import { continueBlock, type OpenBlock, openBlockOf } from './open-block';
import { shareParts } from './shared-blocks';
import { completeMarkdown } from './unfinished-markdown';

/** A message that is being written, as far as it was parsed. */
type Draft = {
  text: string;
  blocks: MarkdownBlock[];
  /** How many blocks stay as they are, whatever follows, and the length of their source. */
  settledCount: number;
  settledLength: number;
  /** What is settled of the block behind them. */
  open: OpenBlock | null;
};

const NOTHING: Draft = { text: '', blocks: [], settledCount: 0, settledLength: 0, open: null };

/** More messages than are ever written at the same time on one screen. */
const MOST_DRAFTS = 8;
let drafts: Draft[] = [];

const finished = createRecentCache<MarkdownBlock[]>(100);

const parse = (text: string) => messageBlocks(lexChatMarkdown(text));

const withPlainLineEnds = (text: string) => text.replace(/\r\n?/g, '\n');

/** The message that the text goes on with. */
function draftOf(text: string): Draft {
  return drafts.reduce(
    (best, draft) =>
      draft.text.length > best.text.length && text.startsWith(draft.text) ? draft : best,
    NOTHING,
  );
}

/** The blocks behind the settled ones. */
function parseRest(text: string, { settledLength, open }: Draft): MarkdownBlock[] {
  if (!open) return parse(completeMarkdown(text.slice(settledLength)));
  const rest = text.slice(settledLength + open.block.raw.length);
  return continueBlock(open, parse(completeMarkdown(open.prefix + rest)));
}

/** Parses a message incrementally while it is being written: all but its last words only once. */
export function parseStreamingChatMarkdown(source: string): MarkdownBlock[] {
  const text = withPlainLineEnds(source);
  const draft = draftOf(text);
  if (draft.text === text) return draft.blocks;
  const { blocks, settledCount, settledLength } = draft;
  const rest = shareParts(blocks.slice(settledCount), parseRest(text, draft));
  const last = Math.max(
    0,
    rest.findLastIndex(({ type }) => type !== 'space'),
  );
  const settled = rest.slice(0, last);
  const next: Draft = {
    text,
    blocks: [...blocks.slice(0, settledCount), ...rest],
    settledCount: settledCount + settled.length,
    settledLength: settled.reduce((length, { raw }) => length + raw.length, settledLength),
    open: openBlockOf(rest[last]),
  };
  drafts = [...drafts.filter((other) => other !== draft), next].slice(-MOST_DRAFTS);
  return next.blocks;
}

/** The blocks of a whole message; those that stood there while it was written are the same objects. */
export function parseFinishedChatMarkdown(source: string): MarkdownBlock[] {
  const known = finished.get(source);
  if (known) return known;
  const text = withPlainLineEnds(source);
  const draft = draftOf(text);
  const whole = parse(text);
  // An address that came last may have made links of words far above it.
  const hasAddresses = whole.some(({ type }) => type === 'def');
  const blocks = hasAddresses ? whole : shareParts(draft.blocks, whole);
  drafts = drafts.filter((other) => other !== draft);
  finished.set(source, blocks);
  return blocks;
}

export function forgetMarkdownDrafts(): void {
  drafts = [];
}
