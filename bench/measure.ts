const ROUNDS = 60;
const ROUND_MS = 5;

/** One row of the report. */
export type Measure = { name: string; run(): string | Promise<string> };

type Call = () => unknown;

function timeOf(call: Call, times: number): number {
  const start = performance.now();
  for (let index = 0; index < times; index++) call();
  return (performance.now() - start) / times;
}

/** How often to call in one round, so that it is long enough for the clock. */
function callsPerRound(call: Call): number {
  let times = 1;
  while (timeOf(call, times) * times < ROUND_MS) times *= 2;
  return times;
}

function median(values: number[]): number {
  return values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
}

/**
 * How long the call takes beside another one, such as "0.42 × JSON.parse (0.31 ms)". The two take
 * turns, so that whatever else the machine does slows both.
 */
export function comparedWith(name: string, reference: Call, call: Call): string {
  const referenceCalls = callsPerRound(reference);
  const calls = callsPerRound(call);
  const rounds = Array.from({ length: ROUNDS }, () => {
    const time = timeOf(call, calls);
    return { time, ratio: time / timeOf(reference, referenceCalls) };
  });
  const ratio = median(rounds.map((round) => round.ratio));
  const time = median(rounds.map((round) => round.time));
  return `${ratio.toFixed(2)} × ${name} (${time.toFixed(2)} ms)`;
}

/**
 * The median times of two calls that wait for something, and the median of how many times longer the
 * second takes. They take turns, and turns at being first.
 */
export async function inTurns(
  rounds: number,
  reference: () => Promise<unknown>,
  call: () => Promise<unknown>,
): Promise<{ reference: number; time: number; ratio: number }> {
  const timeOfEach = async (each: () => Promise<unknown>) => {
    const start = performance.now();
    await each();
    return performance.now() - start;
  };
  const times: { reference: number; time: number }[] = [];
  // The first round only warms up.
  for (let round = 0; round <= rounds; round++) {
    const isReferenceFirst = round % 2 === 0;
    const first = await timeOfEach(isReferenceFirst ? reference : call);
    const second = await timeOfEach(isReferenceFirst ? call : reference);
    if (round === 0) continue;
    times.push(
      isReferenceFirst ? { reference: first, time: second } : { reference: second, time: first },
    );
  }
  return {
    reference: median(times.map((each) => each.reference)),
    time: median(times.map((each) => each.time)),
    ratio: median(times.map((each) => each.time / each.reference)),
  };
}
