import type { MarkdownBlock } from './content-types';

type Long = Extract<MarkdownBlock, { type: 'list' | 'table' }>;

/** A list or table that is still being written, up to its last item or row. */
export type OpenBlock = {
  block: Long;
  /** What has to stand before the rest, for it to be read as more of the same. */
  prefix: string;
};

function openList(list: Extract<Long, { type: 'list' }>): OpenBlock {
  const items = list.items.slice(0, -1);
  return { block: { ...list, items, raw: items.map(({ raw }) => raw).join('') }, prefix: '' };
}

function openTable(table: Extract<Long, { type: 'table' }>): OpenBlock {
  const rows = table.rows.slice(0, -1);
  const lines = table.raw.split('\n').map((line) => `${line}\n`);
  const raw = lines.slice(0, 2 + rows.length).join('');
  return { block: { ...table, rows, raw }, prefix: lines.slice(0, 2).join('') };
}

/** The part of the last block that stays as it is, whatever follows. */
export function openBlockOf(last: MarkdownBlock | undefined): OpenBlock | null {
  if (last?.type === 'list' && last.items.length > 1) return openList(last);
  if (last?.type === 'table' && last.rows.length > 1) return openTable(last);
  return null;
}

/** The blocks with the open one before them, or in one with the first where that goes on with it. */
export function continueBlock(
  { block, prefix }: OpenBlock,
  [next, ...others]: readonly MarkdownBlock[],
): MarkdownBlock[] {
  if (!next) return [block];
  const raw = block.raw + next.raw.slice(prefix.length);
  if (block.type === 'list' && next.type === 'list' && block.ordered === next.ordered) {
    return [{ ...block, raw, items: [...block.items, ...next.items] }, ...others];
  }
  if (block.type === 'table' && next.type === 'table') {
    return [{ ...block, raw, rows: [...block.rows, ...next.rows] }, ...others];
  }
  return [block, next, ...others];
}
