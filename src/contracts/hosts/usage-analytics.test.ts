/*
 * Checks the decoding of usage reports, the parsing of date ranges and the matching of an answer
 * to its request. The samples build on each other: a range and totals form a report, to which the
 * host report adds an agent filter, agent rows and provider days. The error table spreads its
 * changes over that host report and so fixes the order of the checks. The closing tests cover the
 * default range, the query text and the token count.
 */
import { expect, test } from 'vitest';
import {
  AnalyticsInputError,
  analyticsDate,
  analyticsRange,
  hostAnalyticsQuery,
  parseAgentAnalyticsInput,
  parseAnalyticsRange,
  parseHostAnalyticsInput,
} from './analytics-range';
import {
  analyticsTokens,
  assertAnalyticsScope,
  assertHostAnalyticsScope,
  decodeAgentAnalytics,
  decodeHostAnalytics,
  emptyAnalyticsTotals,
} from './usage-analytics';

/**
 * Both ends count: 28 days of February and two of March make 30 days.
 */
const range = { startDate: '2026-02-01', endDate: '2026-03-02', timeZone: 'Europe/Berlin' };
/**
 * The sample mixes null, zero and fractions to show what is allowed where. `assistantMessages` may
 * be 12.5, while the same fraction in `output` is refused in the table below. The processed tokens
 * are 120,000 + 0 + 8,000 = 128,000.
 */
const totals = {
  uncachedInput: 120_000,
  cachedInput: null,
  cacheCreation: 0,
  output: 8000,
  processedTokens: 128_000,
  estimatedCostUsd: 1.25,
  sessions: 3,
  userMessages: 12,
  assistantMessages: 12.5,
  turns: 14,
  missingUsageTurns: 0,
  unpricedRecords: 1,
  incompleteRecords: 0,
};
const report = {
  ...range,
  collectionStartedAt: '2026-01-01T00:00:00.000Z',
  updatedAt: null,
  totals,
  daily: [{ ...totals, date: '2026-02-01' }],
  models: [{ ...totals, provider: '', model: 'claude-sonnet-4.5', share: 1 }],
};
const agentRow = { ...totals, agentId: 'mira', share: 0.5 };
const providerDay = {
  date: '2026-02-01',
  provider: 'claude',
  processedTokens: 10,
  cachedInput: null,
  estimatedCostUsd: null,
};
/**
 * Takes `cachedInput` out, for a row from a host that does not send it. Such a row must decode
 * without the member being added as null or undefined.
 */
const { cachedInput: _cachedInput, ...olderProviderDay } = providerDay;
const hostReport = {
  ...report,
  agentId: 'mira',
  agents: [agentRow],
  providerDaily: [providerDay, olderProviderDay],
};

test('full reports come out as they were, without unknown members', () => {
  const agentReport = { ...report, agentId: 'mira' };
  expect(decodeAgentAnalytics({ ...agentReport, cost: 1 })).toStrictEqual(agentReport);
  // The extra name in an agent row must be dropped, just like the extra `cost` at the top of the
  // agent report.
  const extended = { ...hostReport, agents: [{ ...agentRow, name: 'Mira' }] };
  expect(decodeHostAnalytics(extended)).toStrictEqual(hostReport);
});

// Every row is wrong in a second place too: the check that comes first decides the text.
test.each([
  ['no record', null, 'Invalid analytics request.'],
  ['dates before lists', { startDate: '2026-02-30', daily: 1 }, 'Invalid analytics date.'],
  ['time zone after dates', { timeZone: 'Mars/Base', daily: 1 }, 'Invalid analytics time zone.'],
  ['lists before times', { models: {}, updatedAt: 1 }, 'Invalid agent analytics.'],
  ['times before totals', { updatedAt: 'soon', totals: 1 }, 'Invalid analytics timestamp.'],
  ['totals before days', { totals: 1, daily: [1] }, 'Invalid analytics totals.'],
  [
    'a part of a token, before a negative count',
    { totals: { ...totals, output: 12.5, sessions: -1 } },
    'Invalid analytics token count.',
  ],
  ['a missing count', { totals: { ...totals, turns: undefined } }, 'Invalid analytics number.'],
  ['days before models', { daily: [1], models: [1] }, 'Invalid daily analytics.'],
  ['a day without date', { daily: [totals], models: [1] }, 'Invalid analytics date.'],
  [
    'share before totals of a model',
    { models: [{ provider: '', model: '', share: 1.01 }] },
    'Invalid model analytics.',
  ],
  ['filter after report', { agentId: null, agents: 1 }, 'Invalid analytics agent filter.'],
  ['agents before providers', { agents: 1, providerDaily: 1 }, 'Invalid agent analytics rows.'],
  [
    'an agent above the whole',
    { agents: [{ ...agentRow, share: 1.01 }] },
    'Invalid agent analytics row.',
  ],
  ['a provider without name', { providerDaily: [{}] }, 'Invalid provider analytics row.'],
])('%s', (_, change, message) => {
  // For the row with null, `change &&` passes null itself instead of spreading it into a valid
  // report.
  expect(() => decodeHostAnalytics(change && { ...hostReport, ...change })).toThrow(
    expect.objectContaining({ message }),
  );
});

// Null in the last column means that the range is accepted as it is. 2025 has 365 days, so 1
// January 2025 to 2 January 2026 is 367 days with both ends counted, and one day more is refused.
test.each([
  ['367 days', { startDate: '2025-01-01', endDate: '2026-01-02' }, null],
  ['one day', { startDate: '2024-02-29', endDate: '2024-02-29' }, null],
  ['368 days', { startDate: '2025-01-01', endDate: '2026-01-03' }, /at most 367 days/],
  ['the end before the start', { endDate: '2026-01-31' }, /at most 367 days/],
  ['no leap year', { startDate: '2025-02-29' }, /date/],
  ['a long zone name', { timeZone: 'x'.repeat(101), startDate: 1 }, /request/],
  ['no zone name', { timeZone: '' }, /time zone/],
])('a range of %s', (_, change, message) => {
  const asked = { ...range, ...change };
  if (message === null) {
    expect(parseAnalyticsRange(asked)).toStrictEqual(asked);
  } else {
    // Called twice because one toThrow checks the error's class and the other its text.
    expect(() => parseAnalyticsRange(asked)).toThrow(AnalyticsInputError);
    expect(() => parseAnalyticsRange(asked)).toThrow(message);
  }
});

test('an agent report needs the agent first of all, a host report checks it last', () => {
  // The start date is wrong as well, but the missing agent is found first and gives the text for
  // the request. The host variant accepts a missing agent and refuses an empty one.
  expect(() => parseAgentAnalyticsInput({ startDate: 1 })).toThrow('Invalid analytics request.');
  expect(() => parseHostAnalyticsInput({ ...range, agentId: '' })).toThrow(
    'Invalid analytics agent filter.',
  );
  expect(parseHostAnalyticsInput(range)).toStrictEqual(range);
});

test('the default range ends today where the phone is', () => {
  // At 23:30 UTC it is 08:30 on the next day in Tokyo and 18:30 on the same day in New York.
  const now = new Date('2026-03-01T23:30:00Z');
  expect(analyticsDate(now, 'Asia/Tokyo')).toBe('2026-03-02');
  expect(analyticsDate(now, 'America/New_York')).toBe('2026-03-01');
  // analyticsRange uses the time zone of the machine, so the expected day is computed with that
  // zone to make the test pass anywhere.
  const today = analyticsDate(now, Intl.DateTimeFormat().resolvedOptions().timeZone);
  expect(analyticsRange('mira', 1, now)).toMatchObject({ startDate: today, endDate: today });
  const month = analyticsRange('mira', undefined, now);
  // The default is 30 days with both ends counted, so the two dates lie 29 days apart. Date-only
  // text is parsed as UTC, so a change to summer time cannot shift the difference.
  expect(Date.parse(month.endDate) - Date.parse(month.startDate)).toBe(29 * 86_400_000);
});

test('the query carries the range, and the agent only when one is asked about', () => {
  const query = 'startDate=2026-02-01&endDate=2026-03-02&timeZone=Europe%2FBerlin';
  expect(hostAnalyticsQuery(range)).toBe(query);
  // The ampersand in the agent id must be escaped, or it would start a new parameter.
  expect(hostAnalyticsQuery({ ...range, agentId: 'a&b' })).toBe(`${query}&agentId=a%26b`);
});

test('an answer to another question is refused', () => {
  const asked = { ...range, agentId: 'mira' };
  const answer = decodeAgentAnalytics({ ...report, agentId: 'mira' });
  expect(assertAnalyticsScope(answer, asked)).toBe(answer);
  expect(() => assertAnalyticsScope(answer, { ...asked, timeZone: 'UTC' })).toThrow(
    'Analytics response does not match the request.',
  );
  // The report is for the agent 'mira' but the request names none, so a filtered answer may not
  // stand in for the whole host.
  expect(() => assertHostAnalyticsScope(decodeHostAnalytics(hostReport), range)).toThrow();
});

test('cache reads never make the tokens negative', () => {
  const tokens = { ...emptyAnalyticsTotals(), processedTokens: 100 };
  // Unknown cache reads (null) take nothing away, so 100 stays 100. With 150 cache reads the
  // difference would be -50, and 0 is returned instead.
  expect(analyticsTokens(tokens)).toBe(100);
  expect(analyticsTokens({ ...tokens, cachedInput: 150 })).toBe(0);
});
