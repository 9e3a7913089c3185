import { guardedListDecoder } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import { nonEmptyTextUpTo, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isFiniteNumber } from '../values/value-guards';

/** A table of data on a host that its agents keep. */
export type SharedTable = {
  /** The table's key. */
  name: string;
  /** The agent that keeps the table; null for one made outside any agent. */
  ownerAgentId: string | null;
  /** Null when the host did not count. */
  rowCount: number | null;
};
export type DeleteSharedTableInput = { name: string };

const isTableName = nonEmptyTextUpTo(INPUT_LIMITS.sharedTableName);

export const isSharedTable = recordGuard<SharedTable>({
  name: isTableName,
  ownerAgentId: nullableOf(textUpTo(INPUT_LIMITS.identifier)),
  rowCount: nullableOf(isFiniteNumber),
});

export const decodeSharedTables = guardedListDecoder(isSharedTable, 'remote shared tables');

export const isDeleteSharedTableInput = recordGuard<DeleteSharedTableInput>({ name: isTableName });
