/*
 * Reads plan limits from a fake server whose account requests fail, once by a refusal and once by
 * a lost link, and compares the outcomes.
 */
import { expect, test } from 'vitest';
import { TransportError } from '#/team-client/links/transport-error';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import { mapTransportError } from '../api/send-team-request';
import { readPlanLimits } from './plan-limits';
import { runTeamRequest } from './team-request';

const window = { usedPercent: 4, windowDurationMins: 300, resetsAt: null };
/**
 * Without an accountId this counts as the server's own sign-in, so it stays in the merged limits.
 */
const own = { id: 'claude', label: 'Claude', primary: window, secondary: null };

/** A server that tells of its own sign-in, and fails to tell of all other accounts. */
const serverThat = (failure: TransportError) =>
  (async (method, route, decode) => {
    if (method === 'GET') return decode({ limits: [own] });
    throw mapTransportError(failure, method, route);
  }) as TeamApiFunction;

test('accounts that a server does not tell are left out, those that a lost link has cut off are not', async () => {
  const refusal = serverThat(new TransportError('http', 'No.', { status: 403 }));
  expect(await runTeamRequest(readPlanLimits(refusal, true))).toEqual({
    usage: { limits: [own] },
    accounts: null,
  });
  // The sign-in usage is still answered here, yet the whole read must fail and not pass off that
  // half as complete.
  const loss = serverThat(new TransportError('disconnected', 'The link is gone.'));
  await expect(runTeamRequest(readPlanLimits(loss, true))).rejects.toThrow('The link is gone.');
});
