/*
 * Feeds judgePath a probe and a series of samples and checks the verdict on the last one. The rows
 * first cover a request that has not fully left, then the wait for an answer once it has, and
 * finally a host that is sending data itself. The probe is taken at time 0, so times in the rows
 * are also the milliseconds since the request.
 */
import { expect, test } from 'vitest';
import { judgePath, type PathProbe } from './path-judge';

const PROBE: PathProbe = {
  at: 0,
  rttMs: 100,
  bytesSent: 1000,
  bytesReceived: 500,
  rpcBuffered: 50,
  probeBytes: 200,
  fresh: false,
  limitMs: 15_000,
};
/**
 * The total at which the request has left completely: 1000 + 50 + 200 = 1250 bytes.
 */
const CARRIED = PROBE.bytesSent + PROBE.rpcBuffered + PROBE.probeBytes;

type Sample = [at: number, bytesSent: number, bytesReceived?: number];

// A number is the time of the next check, a string the reason for giving up. With an rtt of 1000
// the wait is 3 * 1000 + 500 = 3500 ms, counted from the sample at 1000 that first reached
// CARRIED, hence 4500.
test.each<[string, Partial<PathProbe>, Sample[], number | string]>([
  ['nothing left within a second', {}, [[1000, 1000]], 2000],
  [
    'less than the request within two',
    {},
    [
      [1000, 1000],
      [2000, 1199],
    ],
    'send-stalled',
  ],
  [
    'it leaves slowly',
    {},
    [
      [1000, 1000],
      [2000, 1200],
    ],
    3000,
  ],
  [
    'it stalls on the way',
    {},
    [
      [1000, 1200],
      [2000, 1210],
      [3000, 1220],
    ],
    'send-stalled',
  ],
  ['it is still leaving at the deadline', { probeBytes: 9000 }, [[12_000, 9999]], 'send-stalled'],
  [
    'a quick path has 1.5 s to answer',
    {},
    [
      [1000, CARRIED],
      [2000, CARRIED],
    ],
    2500,
  ],
  [
    'and not more',
    {},
    [
      [1000, CARRIED],
      [2500, CARRIED],
    ],
    'no-answer',
  ],
  [
    'a slow path has more',
    { rttMs: 1000 },
    [
      [1000, CARRIED],
      [4400, CARRIED],
    ],
    4500,
  ],
  [
    'but at most 4 s',
    { rttMs: 2000 },
    [
      [1000, CARRIED],
      [5000, CARRIED],
    ],
    'no-answer',
  ],
  [
    'as one that is not measured',
    { rttMs: null },
    [
      [1000, CARRIED],
      [4900, CARRIED],
    ],
    5000,
  ],
  [
    'a new connection has 10 s',
    { fresh: true },
    [
      [1000, CARRIED],
      [10_500, CARRIED],
    ],
    11_000,
  ],
  [
    'within 12 s in all',
    { fresh: true },
    [
      [3000, CARRIED],
      [11_500, CARRIED],
    ],
    12_000,
  ],
  [
    'a host that sends may take its time',
    {},
    [
      [1000, CARRIED],
      [14_500, CARRIED, 501],
    ],
    15_000,
  ],
  [
    'up to the limit',
    {},
    [
      [1000, CARRIED],
      [15_000, CARRIED, 501],
    ],
    'no-answer',
  ],
  [
    'or a minute',
    { limitMs: 90_000 },
    [
      [1000, CARRIED],
      [60_000, CARRIED, 501],
    ],
    'no-answer',
  ],
])('%s', (_, probe, samples, verdict) => {
  // Without a third value the received bytes equal the probe's 500, which means a silent host; 501
  // is enough to count as sending.
  const measured = samples.map(([at, bytesSent, bytesReceived = 500]) => ({
    at,
    bytesSent,
    bytesReceived,
  }));
  // Taken out of the list, because judgePath expects the earlier samples and the latest one
  // separately.
  const latest = measured.pop();
  expect(latest && judgePath({ ...PROBE, ...probe }, measured, latest)).toEqual(
    typeof verdict === 'number'
      ? { kind: 'pending', recheckAt: verdict }
      : { kind: 'dead', reason: verdict },
  );
});
