/*
 * Calls readHostAnalytics with a stub in place of the request function; the stub notes the method
 * and path and returns a prepared answer. The one test goes through a host without the capability,
 * an answer for the requested range and an answer for other days.
 */
import { expect, test } from 'vitest';
import type { HostAnalytics } from '#/contracts/hosts/usage-analytics';
import { readHostAnalytics } from './host-analytics';
import { runTeamEffect } from './run-team-effect';

const range = { startDate: '2026-02-01', endDate: '2026-02-02', timeZone: 'UTC', agentId: 'mira' };

test('a host is asked for a report only if it makes any, and for these days', async () => {
  const asked: string[] = [];
  const read = (capabilities: string[], answer: object) =>
    runTeamEffect(
      readHostAnalytics(
        async (method, path) => {
          asked.push(`${method} ${path}`);
          return answer as HostAnalytics;
        },
        capabilities,
        range,
      ),
    );
  // The capability list is looked at before anything is sent, so the answer prepared here goes
  // unused.
  expect(await read([], range)).toBeNull();
  expect(asked).toEqual([]);
  expect(await read(['host-analytics'], range)).toEqual(range);
  expect(asked).toEqual([
    'GET /v1/analytics?startDate=2026-02-01&endDate=2026-02-02&timeZone=UTC&agentId=mira',
  ]);
  // One day longer than the range asked for: the scope check throws, and its error arrives as the
  // cause.
  const otherDays = { ...range, endDate: '2026-02-03' };
  await expect(read(['host-analytics'], otherDays)).rejects.toMatchObject({
    _tag: 'AnalyticsRequestError',
    cause: new Error('Analytics response does not match the request.'),
  });
});
