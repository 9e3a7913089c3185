/*
 * Copies the usage report of an agent or a host into a new record, member by member, and throws at
 * the first member whose form is wrong. Small readers for texts, amounts and shares make up the
 * row readers, and readReport joins those into the part that both reports have in common. Members
 * are picked by name, so any others are left behind.
 */
import { nullable } from '../../values/decoder-helpers';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isBoundedString, isFiniteNumber } from '../../values/value-guards';

// Usage reports as hosts of every version send them. Only the form is tested here: the app's own
// decoders test dates, ranges and the agent that was asked for.

const NULLABLE_TOTALS = [
  'uncachedInput',
  'cachedInput',
  'cacheCreation',
  'output',
  'estimatedCostUsd',
] as const;
/**
 * These have to be numbers, while the names in the list above may also be null. The two lists also
 * set the order in which readTotals writes its members.
 */
const TOTALS = [
  'processedTokens',
  'sessions',
  'userMessages',
  'assistantMessages',
  'turns',
  'missingUsageTurns',
  'unpricedRecords',
  'incompleteRecords',
] as const;

function readRecord(value: unknown): DynamicRecord {
  if (!isDynamicRecord(value)) throw new Error('Invalid analytics response.');
  return value;
}

function readRows(value: unknown): unknown[] {
  if (!Array.isArray(value)) throw new Error('Invalid analytics rows.');
  return value;
}

function readText(value: unknown): string {
  if (!isBoundedString(value, 256)) throw new Error('Invalid analytics text.');
  return value;
}

/**
 * Zero and fractions pass; negative numbers are refused.
 */
function readAmount(value: unknown): number {
  if (!isFiniteNumber(value) || value < 0) throw new Error('Invalid analytics number.');
  return value;
}

const readNullableAmount = nullable(readAmount);

/**
 * The amount is tested first, so -0.1 fails as a number and 1.2 as a share. Both 0 and 1 pass.
 */
function readShare(value: unknown): number {
  const share = readAmount(value);
  if (share > 1) throw new Error('Invalid analytics share.');
  return share;
}

/**
 * A total that may be null still has to be present: null passes, a missing member throws.
 */
function readTotals(value: unknown): DynamicRecord {
  const record = readRecord(value);
  const totals: DynamicRecord = {};
  for (const name of NULLABLE_TOTALS) totals[name] = readNullableAmount(record[name]);
  for (const name of TOTALS) totals[name] = readAmount(record[name]);
  return totals;
}

function readDay(value: unknown): DynamicRecord {
  const row = readRecord(value);
  return { ...readTotals(row), date: readText(row.date) };
}

function readModel(value: unknown): DynamicRecord {
  const row = readRecord(value);
  // Read ahead of the totals, so a row with both wrong is reported for its share.
  const share = readShare(row.share);
  return {
    ...readTotals(row),
    provider: readText(row.provider),
    model: readText(row.model),
    share,
  };
}

function readAgent(value: unknown): DynamicRecord {
  const row = readRecord(value);
  const share = readShare(row.share);
  return { ...readTotals(row), agentId: readText(row.agentId), share };
}

/** The cache reads came later: an old host has none, and no host is refused for them. */
function readProviderDay(value: unknown): DynamicRecord {
  const row = readRecord(value);
  const { cachedInput } = row;
  // Any other value is left out instead of refused: 5 and null are kept, '5' and a missing count
  // leave no member, since spreading false adds nothing.
  const isCount = Number.isSafeInteger(cachedInput) && Number(cachedInput) >= 0;
  return {
    date: readText(row.date),
    provider: readText(row.provider),
    processedTokens: readAmount(row.processedTokens),
    ...((cachedInput === null || isCount) && { cachedInput }),
    estimatedCostUsd: readNullableAmount(row.estimatedCostUsd),
  };
}

/**
 * Both callers test their lists before any text is read, so a report with a wrong list and a wrong
 * date is reported for the list.
 */
function readReport(answer: DynamicRecord, daily: unknown[], models: unknown[]): DynamicRecord {
  return {
    startDate: readText(answer.startDate),
    endDate: readText(answer.endDate),
    timeZone: readText(answer.timeZone),
    collectionStartedAt: readText(answer.collectionStartedAt),
    updatedAt: answer.updatedAt === null ? null : readText(answer.updatedAt),
    totals: readTotals(answer.totals),
    daily: daily.map(readDay),
    models: models.map(readModel),
  };
}

export function decodeAnalyticsV1Response(value: unknown): DynamicRecord {
  const answer = readRecord(value);
  const daily = readRows(answer.daily);
  const models = readRows(answer.models);
  return { agentId: readText(answer.agentId), ...readReport(answer, daily, models) };
}

export function decodeHostAnalyticsV1Response(value: unknown): DynamicRecord {
  const answer = readRecord(value);
  const daily = readRows(answer.daily);
  const models = readRows(answer.models);
  const agents = readRows(answer.agents);
  const providerDaily = readRows(answer.providerDaily);
  // Only an absent agentId is passed over; null reaches readText and throws. The report of a
  // single agent always needs the id.
  return {
    ...(answer.agentId !== undefined && { agentId: readText(answer.agentId) }),
    ...readReport(answer, daily, models),
    agents: agents.map(readAgent),
    providerDaily: providerDaily.map(readProviderDay),
  };
}
