/*
 * Builds a connection manager on top of a scripted peer and returns the handles with which a test
 * plays host and network. Requests made through the manager show up as frames on the "rpc"
 * channel; asked() lists the unanswered ones and answer() feeds a response back. A test first
 * connects the host, then authenticates it and answers its compatibility request, which goOnline()
 * does in one go. Logs and phases collect in arrays that the test can inspect.
 */
import * as Effect from 'effect/Effect';
import { vi } from 'vitest';
import { systemClock } from '../../clock';
import { createRemoteTeamPeer } from '../../peer/remote-team-peer';
import { settle, startPeer } from '../../peer/testing/scripted-peer';
import { createConnectionManagerWith } from '../connection-manager';
import type { LinkStatus } from '../link-types';
import type { NetworkReading } from '../network-monitor';

const SUPPORT = {
  appVersion: '1.2.3',
  protocol: { minimum: 1, maximum: 9 },
  capabilities: ['browser-control'],
};

type Frame = { type: string; requestId: string; payload: { method: string; path: string } };

/** For tests: real links and peers in a scripted network, with time that is moved by hand. */
export function startLinks() {
  const { network, host, getBootstrap, ...signal } = startPeer();
  const endSession = vi.fn(async (_sessionId: string) => {});
  const lines: string[] = [];
  const membershipChanged = vi.fn();
  // Does nothing until the manager subscribes to the network and its listener takes this place.
  let tellNetwork = (_: NetworkReading) => {};
  const manager = createConnectionManagerWith(
    {
      directory: {
        createBootstrap: (...session) =>
          Effect.tryPromise({ try: () => getBootstrap(...session), catch: (error) => error }),
        endSession: (sessionId) => Effect.promise(() => endSession(sessionId)),
      },
      // Gives lines such as "<host id> link started", with "-" where an entry belongs to no host.
      log: ({ hostId, text }) => lines.push(`${hostId ?? '-'} ${text}`),
      text: (phase) => `It is ${phase}.`,
      onMembershipChanged: membershipChanged,
    },
    {
      createPeer: (callbacks, { hostProtocols }) =>
        createRemoteTeamPeer({ current: callbacks }, { hostProtocols, platform: network }),
      randomBytes: network.randomBytes,
      clock: systemClock,
      network: {
        // Never settles, so the readings come solely from tellNetwork.
        current: () => new Promise(() => {}),
        subscribe(listener) {
          tellNetwork = listener;
          return () => {};
        },
      },
    },
  );
  const { hostId } = host;
  const phases: string[] = [];
  manager.subscribeStatus(hostId, ({ phase }: LinkStatus) => {
    // Status changes within the same phase add nothing, so the list shows transitions.
    if (phase !== phases.at(-1)) phases.push(phase);
  });

  const answered = new Set<string>();
  /** What the host was asked on its present connection and has not answered. */
  const requests = () =>
    network.connection
      .channel('rpc')
      .frames<Frame>()
      .filter(({ type, requestId }) => type === 'request' && !answered.has(requestId));
  const asked = () => requests().map(({ payload }) => `${payload.method} ${payload.path}`);

  /** Answers the latest request of this kind, such as "GET /v1/agents". */
  async function answer(call: string, body: unknown, status = 200): Promise<void> {
    // Both lists have the same order, so the index fits. With two open "GET /v1/agents", the newer
    // is answered first and a second call answers the older. A call that was not asked gives index
    // -1, hence undefined and the error below.
    const request = requests()[asked().lastIndexOf(call)];
    if (request === undefined) throw new Error(`The host was not asked: ${call}`);
    const { requestId } = request;
    answered.add(requestId);
    const result = { status, body };
    network.connection.channel('rpc').receive({ type: 'response', requestId, result });
    // Lets the link react to the response before the test goes on.
    await settle();
  }

  /** The host connects and proves its identity; the link has not been told yet what it speaks. */
  async function authenticate(sessionId = 'session-1'): Promise<void> {
    await signal.reachServer();
    await signal.openChannels();
    await signal.authenticate(sessionId);
  }

  const acceptHost = () => answer('GET /v1/compatibility', SUPPORT);

  async function goOnline(): Promise<void> {
    manager.connect(host);
    await authenticate();
    await acceptHost();
    // Keeps just the latest phase: "connecting", "online" becomes "online", so a test sees what
    // happens from here on.
    phases.splice(0, phases.length - 1);
  }

  const readAgents = () => manager.request(hostId, 'GET', '/v1/agents', (body) => body);
  const deleteAgent = () => manager.request(hostId, 'DELETE', '/v1/agents/a1', () => 'deleted');

  return {
    manager,
    network,
    host,
    endSession,
    getBootstrap,
    lines,
    phases,
    membershipChanged,
    // A test names what differs; { isConnected: false } leaves the other two null.
    tellNetwork: (reading: Partial<NetworkReading>) =>
      tellNetwork({ isConnected: true, isInternetReachable: null, type: null, ...reading }),
    asked,
    answer,
    authenticate,
    acceptHost,
    goOnline,
    readAgents,
    deleteAgent,
  };
}
