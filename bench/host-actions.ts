/*
 * Measures what the layer of actions costs on top of the connection manager. A host in a process
 * of its own answers a linked phone, and a wrapper around the manager notes the first request that
 * an action sends. That request and the whole action then take turns, so both ask the host for the
 * same thing.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { linkPhone } from '../dev/linked-phone';
import { HOSTS } from '../dev/sample/hosts';
import { asInBrowser } from './app-modules';
import { inTurns, type Measure } from './measure';

/** Many short ones: what else the machine does then slows as many of either kind. */
const ROUNDS = 4000;

const { hostId } = HOSTS.studio;

/** What an action adds to its request, beside the very same request without it. */
async function smallAction(): Promise<string> {
  const [{ createHostRequestActions }, { plainRequestContext }] = await asInBrowser(() =>
    Promise.all([
      import('#/features/workspace/api/host-request-actions'),
      import('#/features/workspace/testing/sample-request-context'),
    ]),
  );
  const host = fork(new URL('transport-host.ts', import.meta.url));
  const [accountOrigin] = await once(host, 'message');
  const manager = await linkPhone(accountOrigin, [hostId]);

  let request: (() => Promise<unknown>) | undefined;
  const watched: ConnectionManager = {
    ...manager,
    request(...call) {
      // Only the first call is kept, with its arguments. Repeating it goes straight to the manager
      // and not through this wrapper.
      request ??= () => manager.request(...call);
      return manager.request(...call);
    },
  };
  const { actions } = createHostRequestActions(plainRequestContext(watched, [hostId]));
  const action = () => actions.loadAgentThreadReads('mira', hostId);
  // Has to run before the rounds: it fills the request that they repeat, and its own time is not
  // counted.
  await action();
  if (!request) throw new Error('The action has sent nothing.');

  const { time, reference, ratio } = await inTurns(ROUNDS, request, action);
  return `${ratio.toFixed(2)} × connection manager (${time.toFixed(2)} ms, ${reference.toFixed(2)} ms)`;
}

export const hostActionMeasures: Measure[] = [{ name: 'Small request: action', run: smallAction }];
