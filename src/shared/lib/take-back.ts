import { pause } from './pause';
import { requestFate } from './request-fate';

/** The delays before each try: a server that is away is told again. */
const DELAYS_MS = [0, 5000, 15_000, 60_000, 300_000];

/**
 * Takes back what a server keeps for a page that the user has left, such as a sign-in that was begun. Nobody hears
 * of it when it fails in the end: the server then forgets it by itself.
 */
export async function takeBack(send: () => Promise<unknown>): Promise<void> {
  for (const delayMs of DELAYS_MS) {
    if (delayMs > 0) await pause(delayMs);
    try {
      await send();
      return;
    } catch (error) {
      // It has no such thing any more: that is all that was wanted.
      if (requestFate(error) === 'refused') return;
    }
  }
}
