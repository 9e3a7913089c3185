import { hashKey, type QueryKey } from '@tanstack/react-query';
import type { RoutineCalendarOwner } from '#/contracts/automation/routines';
import { MOBILE_SEARCH_FILTERS, type MobileSearchFilter } from './search-types';

/** A server is asked once nothing has been typed for this long. */
export const MOBILE_SEARCH_DEBOUNCE_MS = 150;

/** Without the kinds that the server does not have. */
export function availableSearchFilters(server: {
  hasChannels: boolean;
  canSearchFiles: boolean;
}): MobileSearchFilter[] {
  return MOBILE_SEARCH_FILTERS.filter(
    (filter) =>
      (filter !== 'channels' || server.hasChannels) &&
      (filter !== 'files' || server.canSearchFiles),
  );
}

/**
 * Whether the hits of an earlier search may stay until those of the new one are there: one word has
 * grown out of the other, and all else is the same. Both keys end in the text that is looked for.
 */
export function keepsEarlierHits(earlier: QueryKey, current: QueryKey): boolean {
  const before = String(earlier.at(-1));
  const after = String(current.at(-1));
  return (
    (before.startsWith(after) || after.startsWith(before)) &&
    hashKey(earlier.slice(0, -1)) === hashKey(current.slice(0, -1))
  );
}

/** Routines are read anew only when their owners change. */
export const routineOwnersKey = (owners: readonly RoutineCalendarOwner[]): string =>
  owners
    .map((owner) => (owner.kind === 'agent' ? `a:${owner.agentId}` : `c:${owner.channelId}`))
    .join(',');
