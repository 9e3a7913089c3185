import * as Effect from 'effect/Effect';
import { isNumber, isString } from '#/contracts/values/value-guards';
import { callInBackground } from '../background-call';
import type { PeerConnection, PeerStatistics } from '../device/peer-platform';
import type { Diagnose, RemotePeerCallbackHolder } from '../remote-peer-types';
import { markRemoteSync } from '../sync-profile';

type Entry = Readonly<Record<string, unknown>>;

/** A connection that is closed meanwhile may never answer; a busy phone is only late. */
const STATISTICS_LIMIT_MS = 5000;

export function createDiagnose(callbacks: RemotePeerCallbackHolder): Diagnose {
  return ({ hostId }, step, detail) => {
    markRemoteSync(`peer:${step}`);
    callInBackground(() =>
      callbacks.current.onDiagnostic?.({ hostId, step, ...(detail && { detail }) }),
    );
  };
}

function entryOf(statistics: PeerStatistics, id: unknown): Entry | undefined {
  return isString(id) && id !== '' ? statistics.get(id) : undefined;
}

/** The pair of candidates that carries the connection. Not every stack names it in its transport. */
function selectedPair(statistics: PeerStatistics): Entry | undefined {
  const entries = [...statistics.values()];
  const transport = entries.find(
    ({ type, selectedCandidatePairId: id }) => type === 'transport' && isString(id) && id !== '',
  );
  return (
    entryOf(statistics, transport?.selectedCandidatePairId) ??
    entries.find(
      ({ type, state, nominated }) =>
        type === 'candidate-pair' && state === 'succeeded' && nominated === true,
    )
  );
}

/** Null without a selected pair. */
export function selectedCandidates(
  statistics: PeerStatistics,
): { local: Entry | undefined; remote: Entry | undefined } | null {
  const pair = selectedPair(statistics);
  if (pair === undefined) return null;
  return {
    local: entryOf(statistics, pair.localCandidateId),
    remote: entryOf(statistics, pair.remoteCandidateId),
  };
}

/** Such as "relay/udp". */
export function candidateRoute(candidate: Entry | undefined): string {
  const part = (value: unknown) => (isString(value) && value !== '' ? value : 'unknown');
  return `${part(candidate?.candidateType)}/${part(candidate?.protocol)}`;
}

/** Null when the statistics cannot be read, too. */
const readStatistics = <Value>(
  connection: PeerConnection,
  read: (statistics: PeerStatistics) => Value | null,
): Effect.Effect<Value | null> =>
  Effect.tryPromise(async () => read(await connection.getStats())).pipe(
    Effect.timeout(STATISTICS_LIMIT_MS),
    Effect.orElseSucceed(() => null),
  );

/** Both ends of the path, such as "host/udp -> relay/udp". */
export const selectedRoute = (connection: PeerConnection): Effect.Effect<string | null> =>
  readStatistics(connection, (statistics) => {
    const candidates = selectedCandidates(statistics);
    return (
      candidates && `${candidateRoute(candidates.local)} -> ${candidateRoute(candidates.remote)}`
    );
  });

/** A path that nothing is known of counts as relayed: its credentials are then renewed in time. */
export const usesRelay = (connection: PeerConnection): Effect.Effect<boolean> =>
  Effect.map(
    readStatistics(connection, selectedCandidates),
    (candidates) =>
      candidates === null ||
      candidates.local?.candidateType === 'relay' ||
      candidates.remote?.candidateType === 'relay',
  );

/**
 * What the path has carried so far. It may move to a better pair, such as from a relay to a direct
 * one, which counts from zero: only all pairs together never go back.
 */
export const sentOnPath = (
  connection: PeerConnection,
): Effect.Effect<{ bytesSent: number; bytesReceived: number; rttMs: number | null } | null> =>
  readStatistics(connection, (statistics) => {
    const selected = selectedPair(statistics);
    if (selected === undefined) return null;
    const pairs = [...statistics.values()].filter(({ type }) => type === 'candidate-pair');
    const total = (field: 'bytesSent' | 'bytesReceived') =>
      pairs.reduce((sum, { [field]: bytes }) => sum + (isNumber(bytes) ? bytes : 0), 0);
    const { currentRoundTripTime: rtt } = selected;
    return {
      bytesSent: total('bytesSent'),
      bytesReceived: total('bytesReceived'),
      rttMs: isNumber(rtt) && Number.isFinite(rtt) ? rtt * 1000 : null,
    };
  });
