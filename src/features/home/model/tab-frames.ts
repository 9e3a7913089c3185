import { useEffect, useMemo } from 'react';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type TabFrame, tabFrames } from '#/features/workspace/model/caches/tab-frame-cache';
import type { RequestLane } from '#/team-client/links/link-types';
import type { TabRead, TabReads } from './home-types';

// Stale while revalidating: a home tab shows what it last knew until each of its sources has answered.

/** The longest title that a saved row keeps. */
export const SAVED_TITLE_LENGTH = 160;

export const clipTitle = (title: string): string => title.slice(0, SAVED_TITLE_LENGTH);

/** The tabs shown since the screen was made: the same set when the tab is among them. */
export function withVisited<Tab extends string>(
  visited: ReadonlySet<Tab>,
  tab: Tab,
): ReadonlySet<Tab> {
  return visited.has(tab) ? visited : new Set([...visited, tab]);
}

/** A read begins once a tab that needs it is shown, and then goes on. */
export function readEnabled<Tab extends string>(
  reads: TabReads<Tab>,
  visited: ReadonlySet<Tab>,
  read: TabRead,
): boolean {
  return [...visited].some((tab) => reads[tab].includes(read));
}

/** The lane of a read while the tab is shown; undefined for its usual one. */
export function readLane<Tab extends string>(
  reads: TabReads<Tab>,
  tab: Tab,
  read: TabRead,
): RequestLane | undefined {
  return reads[tab].includes(read) ? 'visible' : undefined;
}

export type CachedRowsOptions<Row> = {
  key: (row: Row) => string;
  /** Names what the row comes from. */
  source: (row: Row) => string;
  /** The source has answered: from then on it alone decides. */
  settled: (source: string) => boolean;
  /** The row is still about something that exists; always so when absent. */
  known?: (row: Row) => boolean;
  compare?: (one: Row, other: Row) => number;
};

/** The live rows, with saved ones for the sources that have yet to answer. Always a new list. */
export function withCachedRows<Row>(
  live: readonly Row[],
  saved: readonly Row[] | null,
  { key, source, settled, known, compare }: CachedRowsOptions<Row>,
): Row[] {
  const liveKeys = new Set(live.map(key));
  const kept = (saved ?? []).filter(
    (row) => !liveKeys.has(key(row)) && !settled(source(row)) && (known?.(row) ?? true),
  );
  const rows = [...live, ...kept];
  return compare && kept.length > 0 ? rows.sort(compare) : rows;
}

export type TabFrameRequest<Row, Saved> = {
  rows: readonly Row[];
  /** Every source of the tab has answered, so that the rows may take the place of the saved ones. */
  complete: boolean;
  /** Gives the form in which a row is kept; rows are kept as they are when absent. */
  save?: (row: Row) => Saved;
};

/**
 * What the tab showed last on this server and for this account. What is saved meanwhile shows the next
 * time. `decodeRow` gives null for a row to be left out; it and `save` have to stay the same functions.
 */
export function useTabFrame<Row, Saved = Row>(
  serverId: string,
  frameKey: string,
  decodeRow: (row: unknown) => Saved | null,
  { rows, complete, save }: TabFrameRequest<Row, Saved>,
): TabFrame<Saved> | null {
  const [apiUrl = '', userId = ''] = useQueryScope();
  const scope = useMemo(
    () => ({ serverId, account: `${apiUrl} ${userId}` }),
    [serverId, apiUrl, userId],
  );
  useEffect(() => {
    if (complete) tabFrames.write(scope, frameKey, save ? rows.map(save) : rows);
  }, [scope, frameKey, rows, complete, save]);
  return useMemo(() => tabFrames.read(scope, frameKey, decodeRow), [scope, frameKey, decodeRow]);
}
