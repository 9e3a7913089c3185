/*
 * Turns the tokens of the marked lexer into the block and inline objects that messages draw.
 * messageBlocks first adds up what the tokens would cost, so that an expensive rest is never
 * converted, and hands what it accepts to markdownBlocks. From there blocks nest through list
 * items and quotes, and reach their inline content through inlineTokens, which counts how deep it
 * is. Blocks and inline parts keep their raw source, which is what stands in when something is not
 * drawn.
 */
import type { Token, Tokens } from 'marked';
import { chatTagReferences } from '#/contracts/conversation/chat-tags';
import { decodeCharacterReferences } from './character-references';
import type {
  MarkdownBlock,
  MarkdownInline,
  MarkdownListItem,
  MarkdownTableCell,
} from './content-types';

/** A phone can't draw text in hundreds of styles inside each other: further inside stands the source. */
const DEEPEST = 20;

/**
 * Joins what the parts say without their styling. A part with neither tokens nor text, such as a
 * line break or a mention, adds its source.
 */
const plainText = (tokens: readonly MarkdownInline[]): string =>
  tokens
    .map((token) => {
      if ('tokens' in token && token.tokens) return plainText(token.tokens);
      return 'text' in token ? token.text : token.raw;
    })
    .join('');

function tagToken({ raw, text }: Tokens.Generic): MarkdownInline {
  const kind = chatTagReferences(raw)[0]?.kind;
  if (kind === 'agent') return { type: 'agentMention', raw };
  if (kind === 'skill') return { type: 'skillMention', raw };
  return { type: 'text', raw, text };
}

function linkToken(token: Tokens.Link, depth: number): MarkdownInline {
  const { raw, text, href } = token;
  // An address that stands in the text as such is taken as written.
  if (token.autolink) return { type: 'link', raw, href, tokens: [{ type: 'text', raw, text }] };
  const tokens = inlineTokens(token.tokens, depth);
  return { type: 'link', raw, href: decodeCharacterReferences(href), tokens };
}

function inlineToken(token: Tokens.Generic, depth: number): MarkdownInline {
  const { type, raw, text } = token;
  // inlineTokens starts at 0 and adds one per level, so level 20 is still drawn and a token at
  // level 21 shows its source. This also ends the recursion.
  if (depth > DEEPEST) return { type: 'text', raw, text: raw };
  switch (type) {
    case 'strong':
    case 'em':
    case 'del':
      return { type, raw, tokens: inlineTokens(token.tokens, depth) };
    case 'link':
      return linkToken(token as Tokens.Link, depth);
    case 'image': {
      const href = decodeCharacterReferences(token.href);
      return { type, raw, href, text: plainText(inlineTokens(token.tokens, depth)) };
    }
    case 'codespan':
    case 'escape':
      return { type, raw, text };
    case 'inlineMath':
      return { type, raw, text, display: token.display };
    case 'chatTag':
      return tagToken(token);
    case 'br':
    case 'checkbox':
      return { type, raw };
    case 'text':
      return { type, raw, text: decodeCharacterReferences(text) };
    default:
      // Inline HTML ends up here. Only a line break tag, in any letter case, has an effect; the
      // rest keeps just its source.
      return { type: /^<br\s*\/?>$/i.test(raw) ? 'br' : 'html', raw };
  }
}

const inlineTokens = (tokens: readonly Token[] = [], depth = 0): MarkdownInline[] =>
  tokens.map((token) => inlineToken(token, depth + 1));

function listItem(item: Tokens.ListItem): MarkdownListItem {
  return {
    raw: item.raw,
    task: item.task,
    checked: item.checked === true,
    tokens: markdownBlocks(item.tokens),
  };
}

function tableCell({ text, tokens, header, align }: Tokens.TableCell): MarkdownTableCell {
  return { text, tokens: inlineTokens(tokens), header, align };
}

function markdownBlock(token: Tokens.Generic): MarkdownBlock {
  const { type, raw, text } = token;
  switch (type) {
    case 'paragraph':
    case 'text':
      return { type, raw, text, ...(token.tokens && { tokens: inlineTokens(token.tokens) }) };
    case 'heading':
      return { type, raw, depth: token.depth, tokens: inlineTokens(token.tokens) };
    case 'code':
      return { type, raw, text, lang: token.lang };
    case 'blockMath':
      return { type, raw, text };
    case 'blockquote':
      return { type, raw, tokens: markdownBlocks(token.tokens) };
    case 'list': {
      const { ordered, start, items } = token as Tokens.List;
      // An empty start means a list without numbers. A list may begin at 0, so a check for a falsy
      // value would lose that number.
      const first = start === '' ? undefined : start;
      return { type, raw, ordered, start: first, items: items.map(listItem) };
    }
    case 'table': {
      const { header, rows } = token as Tokens.Table;
      return {
        type,
        raw,
        header: header.map(tableCell),
        rows: rows.map((row) => row.map(tableCell)),
      };
    }
    case 'hr':
    case 'space':
    case 'def':
    case 'checkbox':
      return { type, raw };
    default:
      return { type: 'html', raw };
  }
}

const markdownBlocks = (tokens: readonly Token[] = []): MarkdownBlock[] =>
  tokens.map(markdownBlock);

/** What it costs to draw a part, beside a line of text. */
const COSTS = new Map([
  ['paragraph', 1],
  ['heading', 1],
  ['blockquote', 1],
  ['list', 1],
  ['list_item', 1],
  ['code', 5],
  ['blockMath', 10],
  ['inlineMath', 10],
]);
/** Many times what the longest answers take. */
const HIGHEST_COST = 5000;

/**
 * Adds a token's own cost to that of everything inside it. Each table cell counts as one, beside
 * its content: a table of two columns with a header and one row costs 4, and 14 with one inline
 * formula in it.
 */
function costOf(token: Tokens.Generic): number {
  const cells = token.type === 'table' ? [token.header, ...token.rows].flat() : [];
  const parts: Tokens.Generic[] = [...(token.tokens ?? []), ...(token.items ?? []), ...cells];
  const own = (COSTS.get(token.type) ?? 0) + cells.length;
  return parts.reduce((sum, part) => sum + costOf(part), own);
}

/** What the lexer found, as messages draw it. What would keep a phone busy for long stands as its source. */
export function messageBlocks(tokens: readonly Token[]): MarkdownBlock[] {
  let cost = 0;
  // Finds the first token that lifts the running total above the limit; exactly 5000 still passes.
  // A paragraph with 500 inline formulas costs 5001, so even as the first token it is not drawn.
  const tooMuch = tokens.findIndex((token) => {
    cost += costOf(token);
    return cost > HIGHEST_COST;
  });
  if (tooMuch < 0) return markdownBlocks(tokens);
  // Cheap tokens behind the cut go along as source, so that the text stays whole and in order.
  const raw = tokens
    .slice(tooMuch)
    .map((token) => token.raw)
    .join('');
  return [...markdownBlocks(tokens.slice(0, tooMuch)), { type: 'text', raw, text: raw }];
}
