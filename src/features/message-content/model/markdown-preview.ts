/*
 * Reduces a message's markdown to text, either on one line or with its lines and lists. Both ways
 * start in lex, which prepares citations, attachment names and cards before the lexer runs. The
 * preview then joins the flatText of the tokens and squeezes the white space, while the plain text
 * goes through blockText, which keeps the structure of blocks and leaves what is inside them to
 * inlineText and flatText. Only previews are cached, by their source.
 */
import type { Token, Tokens } from 'marked';
import { cleanAgentMessageText } from '#/contracts/conversation/citations';
import { createRecentCache } from '#/shared/lib/recent-cache';
import { expandAttachmentReferences } from './attachment-references';
import { decodeCharacterReferences } from './character-references';
import { replaceChatCardBlocks } from './chat-cards-markdown';
import { lexChatMarkdown } from './chat-markdown-lexer';
import { maskSigns } from './markdown-signs';
import { closeCutCards } from './unfinished-markdown';

const BULLET = '•';

function lex(markdown: string): Token[] {
  // Names are masked before lexing, so that the underscores of a name such as __init__.py don't
  // turn into bold text.
  const text = expandAttachmentReferences(cleanAgentMessageText(markdown), ({ name }) =>
    maskSigns(name),
  );
  return lexChatMarkdown(replaceChatCardBlocks(closeCutCards(text)));
}

const isList = (token: Token): token is Tokens.List => token.type === 'list';
const isTable = (token: Token): token is Tokens.Table => token.type === 'table';

function childrenOf(token: Token): Token[] | undefined {
  return 'tokens' in token ? token.tokens : undefined;
}

const tableRows = ({ header, rows }: Tokens.Table) => [header, ...rows];

/** What the token says on one line. */
function flatText(token: Token, lineBreak = ' '): string {
  if (isList(token)) return token.items.map((item) => flatText(item)).join(' ');
  if (isTable(token)) {
    return tableRows(token)
      .flat()
      .map((cell) => inlineText(cell.tokens))
      .join(' ');
  }
  const children = childrenOf(token);
  switch (token.type) {
    case 'space':
    case 'hr':
    case 'def':
    case 'checkbox':
      return '';
    case 'br':
      return lineBreak;
    case 'html':
      // A tag becomes a space, so that words on either side of it don't run together.
      return decodeCharacterReferences(token.raw.replace(/<[^<>]*>/g, ' '));
    case 'blockquote':
    case 'list_item':
      return (children ?? []).map((child) => flatText(child)).join(' ');
  }
  if (children) return inlineText(children, lineBreak);
  const text = 'text' in token ? String(token.text) : token.raw;
  return token.type === 'text' ? decodeCharacterReferences(text) : text;
}

const ENDS_IN_WORD = /[\p{L}\p{N}]$/u;
const BEGINS_WITH_WORD = /^[\p{L}\p{N}]/u;

/** Asterisks between letters or digits multiply more often than they stress: "2*3*4". */
function inlineText(tokens: readonly Token[], lineBreak = ' '): string {
  let text = '';
  for (const [position, token] of tokens.entries()) {
    // "2*3*4" comes as "2", an emphasised "*3*" and "4": a digit stands beside the emphasis, so
    // its source is kept. Two code units are tested because a letter may take up both.
    const isWithinWord =
      token.type === 'em' &&
      token.raw.startsWith('*') &&
      (ENDS_IN_WORD.test(text.slice(-2)) || BEGINS_WITH_WORD.test(tokens[position + 1]?.raw ?? ''));
    text += isWithinWord ? token.raw : flatText(token, lineBreak);
  }
  return text;
}

function listLines(list: Tokens.List, level = 0): string[] {
  // Numbers follow from the start and the position, not from what each item has written. A start
  // of 0 is kept.
  const first = list.start === '' ? 1 : list.start;
  return list.items.flatMap((item, position) => {
    const marker = list.ordered ? `${first + position}.` : BULLET;
    // Lists inside are left out here and follow on their own lines, two spaces further in. White
    // space is squeezed so that the item's own text stays on one line.
    const text = item.tokens
      .filter((inner) => !isList(inner))
      .map((inner) => flatText(inner))
      .join(' ')
      .replace(/\s+/g, ' ')
      .trim();
    const nested = item.tokens.filter(isList).flatMap((inner) => listLines(inner, level + 1));
    return [`${'  '.repeat(level)}${marker} ${text}`, ...nested];
  });
}

function blockText(token: Token): string {
  if (isList(token)) return listLines(token).join('\n');
  if (isTable(token)) {
    return tableRows(token)
      .map((row) => row.map((cell) => inlineText(cell.tokens)).join('\t'))
      .join('\n');
  }
  const children = childrenOf(token);
  switch (token.type) {
    case 'code':
    case 'blockMath':
      // Not trimmed, so that the first line of code keeps its indentation unless it opens the
      // message.
      return 'text' in token ? String(token.text) : token.raw;
    case 'blockquote':
      return joinBlocks(children ?? [], '\n');
    case 'paragraph':
    case 'heading':
    case 'text':
      return children ? inlineText(children, '\n') : flatText(token);
    default:
      return flatText(token).trim();
  }
}

/**
 * Rules, definitions and other blocks without text are dropped before joining, or separators would
 * pile up where they stood.
 */
const joinBlocks = (tokens: readonly Token[], separator: string) =>
  tokens
    .map(blockText)
    .filter((text) => text.trim() !== '')
    .join(separator);

/** Lists draw the same texts again and again. */
const previews = createRecentCache<string>(500);

/** A message's text on one line, for lists. */
export function markdownPreviewText(markdown: string): string {
  const known = previews.get(markdown);
  // A message without visible text has an empty preview, which is a hit too.
  if (known !== undefined) return known;
  const text = lex(markdown)
    .map((token) => flatText(token))
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim();
  previews.set(markdown, text);
  return text;
}

/** A message's text without its markup, with its lines and lists. */
export function markdownPlainText(markdown: string): string {
  return joinBlocks(lex(markdown), '\n\n').trim();
}
