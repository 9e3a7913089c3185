import { expect, test } from 'vitest';
import { decodeAnalyticsV1Response, decodeHostAnalyticsV1Response } from './analytics-v1';

const totals = {
  uncachedInput: 1,
  cachedInput: null,
  cacheCreation: null,
  output: 2.5,
  estimatedCostUsd: 0,
  processedTokens: 3,
  sessions: 1,
  userMessages: 1,
  assistantMessages: 1,
  turns: 1,
  missingUsageTurns: 0,
  unpricedRecords: 0,
  incompleteRecords: 0,
};
const report = {
  startDate: '2026-03-01',
  endDate: '2026-03-02',
  timeZone: 'Europe/Berlin',
  collectionStartedAt: '2026-02-01',
  updatedAt: null,
  totals,
  daily: [{ ...totals, date: '2026-03-01' }],
  models: [{ ...totals, provider: 'claude', model: 'x', share: 1 }],
};
const providerDay = {
  date: '2026-03-01',
  provider: 'claude',
  processedTokens: 3,
  estimatedCostUsd: null,
};
const hostReport = {
  ...report,
  agents: [{ ...totals, agentId: 'mira', share: 0.5 }],
  providerDaily: [providerDay],
};

test('a host report keeps what version 1 knows, in its order', () => {
  const sent = { more: 1, ...hostReport, providerDaily: [{ cachedInput: 5, ...providerDay }] };
  expect(JSON.stringify(decodeHostAnalyticsV1Response(sent))).toBe(JSON.stringify(hostReport));
  expect(decodeHostAnalyticsV1Response({ ...sent, agentId: 'mira' }).agentId).toBe('mira');
});

const { cachedInput: _, ...totalsOfNoCache } = totals;
const ofModel = (members: object) => ({ models: [{ ...report.models[0], ...members }] });

test.each([
  ['no totals', { totals: null }, 'Invalid analytics response.'],
  [
    'totals without a member that may be null',
    { totals: totalsOfNoCache },
    'Invalid analytics number.',
  ],
  ['rows that are no list', { daily: {} }, 'Invalid analytics rows.'],
  ['a text that is too long', { timeZone: 'a'.repeat(257) }, 'Invalid analytics text.'],
  ['a share above 1', ofModel({ share: 1.2 }), 'Invalid analytics share.'],
  ['a negative share', ofModel({ share: -0.1 }), 'Invalid analytics number.'],
  ['no agent', { agentId: null }, 'Invalid analytics text.'],
])('%s is refused', (_, members, failure) => {
  const answer = { agentId: 'mira', ...hostReport, ...members };
  expect(() => decodeAnalyticsV1Response(answer)).toThrow(failure);
  expect(() => decodeHostAnalyticsV1Response(answer)).toThrow(failure);
});
