/** The path of a connection just before its first request is sent. */
export type PathProbe = {
  at: number;
  rttMs: number | null;
  /** What the path has carried in all. */
  bytesSent: number;
  bytesReceived: number;
  /** What waits on the request's channel before it. */
  rpcBuffered: number;
  probeBytes: number;
  /** No request has been answered on this connection yet. */
  fresh: boolean;
  limitMs: number;
};

export type PathSample = Pick<PathProbe, 'at' | 'bytesSent' | 'bytesReceived'>;

export type PathVerdict =
  { kind: 'pending'; recheckAt: number } | { kind: 'dead'; reason: 'send-stalled' | 'no-answer' };

export const PATH_CHECK_INTERVAL_MS = 1000;
const PATH_SEND_DEADLINE_MS = 12_000;
/** The path has to carry at least the request within so many checks. */
const PATH_STALL_SAMPLES = 2;
const PATH_RECEIVING_DEADLINE_MS = 60_000;
const PATH_FRESH_ANSWER_MS = 10_000;
const PATH_UNMEASURED_ANSWER_MS = 4000;
const PATH_MIN_ANSWER_MS = 1500;
const PATH_RTT_FACTOR = 3;
const PATH_RTT_MARGIN_MS = 500;

/** How long an answer may take on a path that cannot be measured. */
export function unmeasuredProbeMs(fresh: boolean): number {
  return fresh ? PATH_FRESH_ANSWER_MS : PATH_UNMEASURED_ANSWER_MS;
}

function answerWaitMs({ fresh, rttMs }: PathProbe): number {
  if (fresh || rttMs === null) return unmeasuredProbeMs(fresh);
  const expected = PATH_RTT_FACTOR * rttMs + PATH_RTT_MARGIN_MS;
  return Math.min(PATH_UNMEASURED_ANSWER_MS, Math.max(PATH_MIN_ANSWER_MS, expected));
}

function isStalled(probe: PathProbe, samples: readonly PathSample[], latest: PathSample): boolean {
  const older = [probe, ...samples, latest].at(-1 - PATH_STALL_SAMPLES);
  return older !== undefined && latest.bytesSent - older.bytesSent < probe.probeBytes;
}

/** Judges by what the path really carried whether an answer can still come. */
export function judgePath(
  probe: PathProbe,
  samples: readonly PathSample[],
  latest: PathSample,
): PathVerdict {
  const pendingUntil = (deadline: number): PathVerdict => ({
    kind: 'pending',
    recheckAt: Math.min(deadline, latest.at + PATH_CHECK_INTERVAL_MS),
  });
  const sendDeadline = probe.at + Math.min(PATH_SEND_DEADLINE_MS, probe.limitMs);
  const carried = probe.bytesSent + probe.rpcBuffered + probe.probeBytes;
  const sent = [...samples, latest].find(({ bytesSent }) => bytesSent >= carried);

  if (sent === undefined) {
    return latest.at >= sendDeadline || isStalled(probe, samples, latest)
      ? { kind: 'dead', reason: 'send-stalled' }
      : pendingUntil(sendDeadline);
  }
  // A host that is sending may only be slow.
  const answerDeadline =
    latest.bytesReceived > probe.bytesReceived
      ? probe.at + Math.min(PATH_RECEIVING_DEADLINE_MS, probe.limitMs)
      : Math.min(sendDeadline, sent.at + answerWaitMs(probe));
  return latest.at >= answerDeadline
    ? { kind: 'dead', reason: 'no-answer' }
    : pendingUntil(answerDeadline);
}
