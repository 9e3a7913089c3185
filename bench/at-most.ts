import { ownTime } from '../dev/own-time';
import { comparedInTurns } from './measure';

const ROUNDS = 9;

async function workFor(call: () => unknown): Promise<number> {
  const start = ownTime();
  await call();
  return ownTime() - start;
}

type Comparison = {
  /** What the reference is, such as "the same with 100". */
  name: string;
  reference: () => unknown;
  call: () => unknown;
};

/** How many times the work of the reference a call takes. Fails above the limit, on a busy machine as on a quiet one. */
export async function atMost(
  limit: number,
  { name, reference, call }: Comparison,
): Promise<string> {
  const { ratio, time } = await comparedInTurns(
    ROUNDS,
    () => workFor(reference),
    () => workFor(call),
  );
  const result = `${ratio.toFixed(2)} × ${name} (${time.toFixed(0)} ms of work)`;
  if (!(ratio <= limit)) throw new Error(`${result}, ${limit} × at most`);
  return result;
}
