/*
 * Checks what becomes of an approval when ids repeat, somebody else has answered, or the server
 * stays silent. A scripted workspace plays the server: tell delivers its events, and the respond
 * function decides how each request ends. Fake timers let the waits pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { TransportError } from '#/team-client/links/transport-error';
import type { PendingApproval } from '../model/live-types';
import { approval, resolved, runtimeSnapshot } from '../testing/sample-live-state';
import { online, scriptedWorkspace } from '../testing/scripted-workspace';

// Vitest may take what a hook returns for a cleanup function; void makes it return nothing.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Each argument changes fields of the sample approval, so an empty object stands for the sample as
 * it is.
 */
const waitingFor = (...requests: Partial<PendingApproval>[]) =>
  runtimeSnapshot({
    pendingApprovals: requests.map((fields) => ({ ...approval(fields), truncated: false })),
  });
const waiting = waitingFor({});

test.each([
  ['the server takes', () => ({})],
  [
    'somebody else was faster with',
    () => {
      // This answer fails, yet its request must leave the list just as an accepted one does.
      throw new TransportError('inactive-request', 'Settled.');
    },
  ],
])('of two requests with one id, only the one goes whose answer %s', async (_, respond) => {
  const { actions, liveState, tell } = scriptedWorkspace([online('studio')], respond);
  const both = waitingFor({}, { agentId: 'bruno' });
  tell('studio', both);
  const answer = actions.respondToApproval('studio', approval({ agentId: 'bruno' }), 'accept');
  // An answer can be held back until the server has told what waits there; this snapshot comes
  // after the call and lets it go on.
  tell('studio', both);
  await Promise.allSettled([answer]);
  const { approvals } = liveState.get().personalAttentionByServer.get('studio') ?? {};
  // Closing by id alone would have taken mira's request away as well.
  expect(approvals?.map(({ agentId }) => agentId)).toEqual(['mira']);
});

test.each([
  ['has arrived if nobody waits for it any more', resolved('approval', 'a1'), 'fulfilled'],
  [
    'has arrived if another request has got its id',
    waitingFor({ turnId: 'a later turn' }),
    'fulfilled',
  ],
  ['counts as lost while its agent goes on waiting', waiting, 'rejected'],
])('an answer of which the server says nothing %s', async (_, later, expected) => {
  // The approval request never settles, so only a time limit can end it.
  const { actions, tell } = scriptedWorkspace([online('studio')], (route) =>
    route === TEAM_API_ROUTES.respond.approval ? new Promise(() => {}) : {},
  );
  tell('studio', waiting);
  const answer = Promise.allSettled([actions.respondToApproval('studio', approval(), 'accept')]);
  tell('studio', waiting);
  await vi.advanceTimersByTimeAsync(1000);
  tell('studio', later);
  // Long enough for the answer to be given up; what waits by then decides between fulfilled and
  // rejected.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await answer).toMatchObject([{ status: expected }]);
});
