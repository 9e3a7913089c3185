/*
 * Wires a real peer to a scripted network and host and hands back the handles to drive and observe
 * it. A test calls connect without awaiting it, then reachServer, openChannels and authenticate in
 * that order, since each step answers what the peer sent in the one before; goOnline runs the
 * whole path. The callbacks record what the peer reports in arrays that the tests read directly.
 */
import { vi } from 'vitest';
import type {
  PeerBootstrap,
  PeerConnectionUpdate,
  RemoteCommandResult,
  RemotePeerCallbacks,
  RemotePeerOptions,
} from '../remote-peer-types';
import { createRemoteTeamPeer } from '../remote-team-peer';
import { HOST_FINGERPRINT, ScriptedHost, ScriptedNetwork, sdpWith } from './scripted-network';

/** Lets everything happen that waits for no time. */
export async function settle(): Promise<void> {
  // Moving the clock by zero fires timers that are already due and lets promises run; one step may
  // schedule the next, hence several rounds.
  for (let round = 0; round < 8; round++) await vi.advanceTimersByTimeAsync(0);
}

export async function pass(ms: number): Promise<void> {
  await vi.advanceTimersByTimeAsync(ms);
  await settle();
}

/** For tests: a real peer in a scripted network, with time that is moved by hand. */
export function startPeer(options: RemotePeerOptions = {}) {
  // Only these three are faked, and they stay so until the test calls vi.useRealTimers.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], now: 1_000_000_000 });
  const network = new ScriptedNetwork();
  const host = new ScriptedHost();
  const updates: PeerConnectionUpdate[] = [];
  const steps: string[] = [];
  const ended: string[] = [];
  let sessions = 0;
  const getBootstrap = vi.fn(
    async (_hostId: string, _key: string, reused: string | null): Promise<PeerBootstrap> => {
      // A reused session keeps its id and so its ticket; only a null counts up, which makes the
      // first one session-1, the default of authenticate.
      const sessionId = reused ?? `session-${++sessions}`;
      return { sessionId, ticket: `ticket-of-${sessionId}`, signalUrl: 'wss://signal.example' };
    },
  );
  const callbacks: RemotePeerCallbacks = {
    getBootstrap,
    endSession: async (sessionId) => ended.push(sessionId),
    onConnectionUpdate: (update) => void updates.push(update),
    onTeamEvent: () => {},
    onDiagnostic: ({ step, detail }) => void steps.push(detail ? `${step}: ${detail}` : step),
  };
  const peer = createRemoteTeamPeer({ current: callbacks }, { platform: network, ...options });

  const connect = (to: ScriptedHost = host): Promise<RemoteCommandResult> =>
    peer.execute({
      id: 'connect',
      type: 'connect',
      hostId: to.hostId,
      hostPublicKey: to.hostPublicKey,
    });

  /** Up to the offer: the signal server answers, the host not yet. */
  async function reachServer(): Promise<void> {
    await settle();
    network.socket.accept();
    network.socket.ready();
    await settle();
  }

  /** The host answers, and all channels open. */
  async function openChannels(): Promise<void> {
    const { socket, connection } = network;
    const sdp = sdpWith(HOST_FINGERPRINT);
    socket.receive({ type: 'answer', connectionId: 'c1', channel: 'team', sdp });
    await settle();
    connection.become('connected');
    for (const channel of connection.channels) channel.open();
    await settle();
  }

  async function authenticate(sessionId = 'session-1'): Promise<void> {
    const rpc = network.connection.channel('rpc');
    const [init = {}] = rpc.frames<Record<string, string>>();
    rpc.receive(host.signedReady(init, sessionId));
    await settle();
    // Frame 1 is the phone's auth-complete; sent back under another type, it carries both nonces
    // that the confirmation must match.
    rpc.receive({ ...rpc.frames()[1], type: 'auth-confirmed' });
    await settle();
  }

  async function goOnline(): Promise<void> {
    // Not awaited here: the promise settles only once the steps below have run.
    const connected = connect();
    await reachServer();
    await openChannels();
    await authenticate();
    const result = await connected;
    if (!result.ok) throw new Error(result.error);
    // Emptied in place, because the returned object holds these same arrays.
    updates.length = 0;
    steps.length = 0;
  }

  return {
    peer,
    network,
    host,
    callbacks,
    updates,
    steps,
    ended,
    getBootstrap,
    connect,
    reachServer,
    openChannels,
    authenticate,
    goOnline,
  };
}
