/*
 * Feeds made-up WebRTC statistics to the functions that tell the route, the relay use and the
 * traffic of a connection. The entries are keyed by id, and a pair refers to its candidates by the
 * ids "l" and "r", so each case decides by its keys what can be found.
 */
import * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import { ScriptedConnection } from '../testing/scripted-network';
import { selectedRoute, sentOnPath, usesRelay } from './path-diagnostics';

const LOCAL = { type: 'local-candidate', candidateType: 'host', protocol: 'udp' };
const RELAY = { type: 'remote-candidate', candidateType: 'relay', protocol: 'tcp' };
const PAIR = { type: 'candidate-pair', localCandidateId: 'l', remoteCandidateId: 'r' };
const CHOSEN = { ...PAIR, state: 'succeeded', nominated: true, bytesSent: 5 };
const transport = (id: string) => ({ type: 'transport', selectedCandidatePairId: id });

// Each row holds the statistics, the expected route and whether it counts as relayed. In the
// first, another nominated pair comes earlier, yet the one that the transport names wins. In the
// second, a nominated but failed pair is passed over. Without any pair the route is null, which
// counts as relayed.
test.each<[string, Record<string, object>, string | null, boolean]>([
  [
    'the transport names the pair',
    { other: { ...CHOSEN, remoteCandidateId: '' }, p: PAIR, t: transport('p'), l: LOCAL, r: RELAY },
    'host/udp -> relay/tcp',
    true,
  ],
  [
    'only the pair itself tells',
    { t: transport(''), failed: { ...CHOSEN, state: 'failed' }, p: CHOSEN, l: LOCAL, r: LOCAL },
    'host/udp -> host/udp',
    false,
  ],
  ['the candidates are unknown', { p: CHOSEN }, 'unknown/unknown -> unknown/unknown', false],
  ['there is no pair', { l: LOCAL }, null, true],
])('the route when %s', async (_, statistics, route, isRelayed) => {
  const connection = new ScriptedConnection({ iceServers: [], bundlePolicy: 'max-bundle' });
  connection.getStats = async () => new Map(Object.entries(statistics)) as never;
  expect(await Effect.runPromise(selectedRoute(connection))).toBe(route);
  expect(await Effect.runPromise(usesRelay(connection))).toBe(isRelayed);
});

test('what the path carried, and nothing when it cannot be read', async () => {
  const connection = new ScriptedConnection({ iceServers: [], bundlePolicy: 'max-bundle' });
  connection.statistics = new Map([['p', { ...CHOSEN, currentRoundTripTime: 0.25 }]]);
  // A missing byte count adds 0, and the round trip time turns from seconds into milliseconds:
  // 0.25 becomes 250.
  expect(await Effect.runPromise(sentOnPath(connection))).toEqual({
    bytesSent: 5,
    bytesReceived: 0,
    rttMs: 250,
  });
  // A rejected read becomes null and no error, and so again counts as relayed.
  connection.getStats = () => Promise.reject(new Error('Closed.'));
  expect(await Effect.runPromise(sentOnPath(connection))).toBeNull();
  expect(await Effect.runPromise(usesRelay(connection))).toBe(true);
});
