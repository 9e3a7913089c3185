import type { MarkdownBlock, MarkdownInline, MarkdownListItem } from './content-types';

type Part = MarkdownBlock | MarkdownInline | MarkdownListItem;

const typeOf = (part: Part) => ('type' in part ? part.type : 'item');

function withSharedChildren<Next extends Part>(previous: Part, next: Next): Next {
  if ('items' in next && 'items' in previous) {
    return { ...next, items: shareParts(previous.items, next.items) };
  }
  if ('tokens' in next && next.tokens && 'tokens' in previous && previous.tokens) {
    return { ...next, tokens: shareParts<Part>(previous.tokens, next.tokens) };
  }
  if ('rows' in next && 'rows' in previous) {
    const rows = next.rows.map((row, position) => {
      const known = previous.rows[position];
      const isSame = row.every((cell, column) => cell.text === known?.[column]?.text);
      return known && isSame && known.length === row.length ? known : row;
    });
    return { ...next, rows };
  }
  return next;
}

/** The new parts, with the known object for each that stayed the same, so that it isn't drawn again. */
export function shareParts<Next extends Part>(
  previous: readonly Part[],
  next: readonly Next[],
): Next[] {
  return next.map((part, position) => {
    const known = previous[position];
    if (!known || typeOf(known) !== typeOf(part)) return part;
    // Parts of one type and source are equal.
    return known.raw === part.raw ? (known as Next) : withSharedChildren(known, part);
  });
}
