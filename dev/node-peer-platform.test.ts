/*
 * Runs the app's peer against a small host over a local signalling socket and a real WebRTC
 * connection. The peer gets a ticket and the socket's address from getBootstrap; hello, offer,
 * answer and candidates then pass over the socket, and the proof of keys over the data channel.
 * The test passes when connect reports success and the authenticated step was seen.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, test } from 'vitest';
import { type WebSocket, WebSocketServer } from 'ws';
import { createRemoteTeamPeer } from '#/team-client/peer/remote-team-peer';
import { ScriptedHost } from '#/team-client/peer/testing/scripted-network';
import { NodePeerConnection } from './node-peer-connection';
import { nodePeerPlatform } from './node-peer-platform';

const closers: (() => void)[] = [];

afterEach(() => {
  // splice empties the list as it hands it over, so nothing is closed a second time after a later
  // test.
  for (const close of closers.splice(0)) close();
});

const fingerprintOf = (description: { sdp: string } | null) =>
  /a=fingerprint:sha-256 (\S+)/.exec(description?.sdp ?? '')?.[1] ?? '';

/** The host's end of one connection: it answers, then proves its key. */
function answerPhone(host: ScriptedHost, signal: WebSocket): void {
  const connection = new NodePeerConnection();
  closers.push(() => connection.close());
  const send = (message: object) =>
    signal.send(JSON.stringify({ version: 1, connectionId: 'c1', channel: 'team', ...message }));

  connection.onicecandidate = ({ candidate }) => {
    // The end of gathering comes without a candidate, and isn't passed on.
    if (candidate?.candidate) send({ type: 'ice-candidate', ...candidate.toJSON() });
  };
  connection.ondatachannel = ({ channel }) => {
    channel.onmessage = ({ data }) => {
      const frame = JSON.parse(data);
      const reply = (answer: object) => channel.send(JSON.stringify({ version: 2, ...answer }));
      if (frame.type === 'auth-complete') reply({ ...frame, type: 'auth-confirmed' });
      // auth-complete has had its reply above; from here on only auth-init is left to answer.
      if (frame.type !== 'auth-init') return;
      // The host signs for both fingerprints as its own connection has them: the remote
      // description is the phone's, the local one the host's.
      reply(
        host.signedReady(frame, 'session', {
          clientFingerprint: fingerprintOf(connection.remoteDescription),
          hostFingerprint: fingerprintOf(connection.localDescription),
        }),
      );
    };
  };
  signal.on('message', async (data) => {
    const message = JSON.parse(String(data));
    if (message.type === 'hello') {
      const iceServers = [{ urls: 'stun:127.0.0.1:9' }];
      send({ type: 'ready', resumeToken: 'resume', iceServers });
    } else if (message.type === 'ice-candidate') {
      await connection.addIceCandidate(message);
    } else if (message.type === 'offer') {
      await connection.setRemoteDescription({ type: 'offer', sdp: message.sdp });
      const answer = await connection.createAnswer();
      // The answer goes out before the local description is set, since that starts the host's
      // candidates and the phone needs the answer first.
      send({ type: 'answer', sdp: answer.sdp });
      await connection.setLocalDescription(answer);
    }
  });
}

test('a peer reaches a host over real WebRTC', async () => {
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  closers.push(() => server.close());
  // Port 0 leaves the choice to the system, so the address can be read only once the server
  // listens.
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  const host = new ScriptedHost();
  server.on('connection', (signal) => answerPhone(host, signal));

  const steps: string[] = [];
  const current = {
    getBootstrap: async () => ({
      sessionId: 'session',
      ticket: 'ticket',
      signalUrl: `ws://127.0.0.1:${port}`,
    }),
    endSession: async () => {},
    onConnectionUpdate: () => {},
    onTeamEvent: () => {},
    onDiagnostic: ({ step }: { step: string }) => void steps.push(step),
  };
  const peer = createRemoteTeamPeer({ current }, { platform: nodePeerPlatform });
  const { hostId, hostPublicKey } = host;
  const result = await peer.execute({ id: '1', type: 'connect', hostId, hostPublicKey });
  expect(result).toEqual({ commandId: '1', ok: true });
  expect(steps).toContain('authenticated');
  await peer.dispose();
}, 20_000);
