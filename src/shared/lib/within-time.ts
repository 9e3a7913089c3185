import { type Clock, systemClock } from '#/team-client/clock';

/** The timeout of an answer, which then counts as lost: the request itself waits for minutes. */
export const LONGEST_ANSWER_MS = 20_000;

/** Phones and browsers name such errors the same, so the user is told of it in the same words. */
class NoAnswerError extends Error {
  override readonly name = 'TimeoutError';
}

/** Fails when the work takes longer. It goes on all the same, and may still be carried out. */
export function withinTime<Value>(
  work: Promise<Value>,
  limitMs = LONGEST_ANSWER_MS,
  clock: Clock = systemClock,
): Promise<Value> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new NoAnswerError('No answer came in time.'));
    const timer = clock.setTimeout(giveUp, limitMs);
    work.then(resolve, reject).finally(() => clock.clearTimeout(timer));
  });
}
