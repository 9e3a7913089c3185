import * as Effect from 'effect/Effect';
import type { ClockTimer } from '../../clock';
import { sentOnPath } from '../connection/path-diagnostics';
import type { PeerConnectionRecord, PeerServices } from '../remote-peer-types';
import {
  judgePath,
  PATH_CHECK_INTERVAL_MS,
  type PathProbe,
  type PathSample,
  unmeasuredProbeMs,
} from './path-judge';

/** Measures the path just before a request is sent on it; null when it cannot be measured. */
export const measurePath = (
  peer: PeerConnectionRecord,
  probeBytes: number,
  limitMs: number,
): Effect.Effect<PathProbe | null> =>
  Effect.gen(function* () {
    const path = peer.connection && (yield* sentOnPath(peer.connection));
    if (path === null) return null;
    const rpcBuffered = peer.channels.get('rpc')?.bufferedAmount ?? 0;
    const fresh = !peer.answeredRequest;
    return { at: Date.now(), ...path, rpcBuffered, probeBytes, fresh, limitMs };
  });

/**
 * Watches the path on which the first request of a connection went out, so that a dead one is found
 * within seconds. The timer is the request's own: once that is over, nothing is checked any more.
 */
export function watchPath(
  services: Pick<PeerServices, 'diagnose' | 'runInBackground'>,
  watched: {
    peer: PeerConnectionRecord;
    probe: PathProbe | null;
    limitMs: number;
    timer: ClockTimer;
    isPending: () => boolean;
    expire: () => void;
  },
): void {
  const { peer, probe, limitMs, timer, isPending, expire } = watched;
  if (probe === null) {
    timer.start(Math.min(unmeasuredProbeMs(!peer.answeredRequest), limitMs), expire);
    return;
  }
  const samples: PathSample[] = [];

  const check = Effect.gen(function* () {
    const path = peer.connection && (yield* sentOnPath(peer.connection));
    if (!isPending()) return;
    if (path === null) return expire();
    const { bytesSent, bytesReceived } = path;
    const sample = { at: Date.now(), bytesSent, bytesReceived };
    const verdict = judgePath(probe, samples, sample);
    samples.push(sample);
    if (verdict.kind === 'pending') return checkAfter(verdict.recheckAt - sample.at);
    services.diagnose(peer, 'path-check', verdict.reason);
    expire();
  });

  function checkAfter(delayMs: number): void {
    timer.start(delayMs, () => services.runInBackground(check));
  }
  checkAfter(Math.min(PATH_CHECK_INTERVAL_MS, limitMs));
}
