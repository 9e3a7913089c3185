/*
 * Checks the two decoders of usage reports against sample reports: what they keep, what they drop
 * and which message a malformed report gets.
 */
import { expect, test } from 'vitest';
import { decodeHostAnalytics } from '#/contracts/hosts/usage-analytics';
import { agentReport, hostReport } from '../v1/testing/sample-records';
import { decodeAnalyticsV1Response, decodeHostAnalyticsV1Response } from './analytics-v1';

test('a host report keeps what version 1 knows, in its order', () => {
  // The extra member would show if rows were copied whole. Comparing JSON text also fixes the
  // order of the members, which toEqual would not.
  const providerDaily = hostReport.providerDaily.map((day) => ({ more: 1, ...day }));
  const sent = { more: 1, ...hostReport, providerDaily };
  expect(JSON.stringify(decodeHostAnalyticsV1Response(sent))).toBe(JSON.stringify(hostReport));
  expect(decodeHostAnalyticsV1Response({ ...sent, agentId: 'mira' }).agentId).toBe('mira');
});

// The last value is what remains after both decoders: null stays distinct from a missing count,
// and '5' is dropped without an error.
test.each([
  ['a count', 5, 5],
  ['an unknown count', null, null],
  ['an older host', undefined, undefined],
  ['what is no count', '5', undefined],
])('cache reads of a provider: %s', (_, cachedInput, kept) => {
  const [day] = hostReport.providerDaily;
  const sent = { ...hostReport, providerDaily: [{ ...day, cachedInput }] };
  const { providerDaily } = decodeHostAnalytics(decodeHostAnalyticsV1Response(sent));
  expect(providerDaily[0]?.cachedInput).toBe(kept);
});

const { cachedInput: _, ...totalsOfNoCache } = hostReport.totals;
const ofModel = (members: object) => ({ models: [{ ...hostReport.models[0], ...members }] });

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
  // Holds the members of both reports, so each malformed member can be tried on both decoders. A
  // null agentId fails for a host too, where only undefined counts as absent.
  const answer = { ...agentReport, ...hostReport, ...members };
  expect(() => decodeAnalyticsV1Response(answer)).toThrow(failure);
  expect(() => decodeHostAnalyticsV1Response(answer)).toThrow(failure);
});
