const ROUNDS = 40;
const ROUND_MS = 10;

/** One row of the report. */
export type Measure = { name: string; run(): string };

function timeOf(call: () => unknown, times: number): number {
  const start = performance.now();
  for (let index = 0; index < times; index++) call();
  return performance.now() - start;
}

/** Milliseconds of one call: the median of many rounds, each long enough for the clock. */
export function medianTime(call: () => unknown): number {
  let times = 1;
  while (timeOf(call, times) < ROUND_MS) times *= 2;
  const rounds = Array.from({ length: ROUNDS }, () => timeOf(call, times) / times);
  return rounds.sort((a, b) => a - b)[ROUNDS / 2] ?? Number.NaN;
}

/** How long the call takes beside another one, such as "0.42 × JSON.parse (0.31 ms)". */
export function comparedWith(name: string, reference: () => unknown, call: () => unknown): string {
  const time = medianTime(call);
  return `${(time / medianTime(reference)).toFixed(2)} × ${name} (${time.toFixed(2)} ms)`;
}
