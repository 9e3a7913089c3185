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

export function median(values: number[]): number {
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

type Comparison = { reference: number; time: number; ratio: number };

/**
 * The medians of what two calls give, and the median of how many times more the second gives. They take
 * turns, and turns at being first.
 */
export async function comparedInTurns(
  rounds: number,
  reference: () => Promise<number>,
  call: () => Promise<number>,
): Promise<Comparison> {
  const values: { reference: number; time: number }[] = [];
  // The first round only warms up.
  for (let round = 0; round <= rounds; round++) {
    const isReferenceFirst = round % 2 === 0;
    const first = await (isReferenceFirst ? reference : call)();
    const second = await (isReferenceFirst ? call : reference)();
    if (round === 0) continue;
    values.push(
      isReferenceFirst ? { reference: first, time: second } : { reference: second, time: first },
    );
  }
  return {
    reference: median(values.map((each) => each.reference)),
    time: median(values.map((each) => each.time)),
    ratio: median(values.map((each) => each.time / each.reference)),
  };
}

/** The same for the times that two calls take. */
export function inTurns(
  rounds: number,
  reference: () => Promise<unknown>,
  call: () => Promise<unknown>,
): Promise<Comparison> {
  const timed = (each: () => Promise<unknown>) => async () => {
    const start = performance.now();
    await each();
    return performance.now() - start;
  };
  return comparedInTurns(rounds, timed(reference), timed(call));
}
