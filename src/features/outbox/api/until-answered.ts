/** Longer than any server needs that has heard of the message. */
const LATE_MS = 8000;

/**
 * Asks again for as long as nothing comes back: an answer can get lost while the connection stays. `mayRepeat`
 * tells whether the server is there, and does nothing twice.
 */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer>,
  mayRepeat: () => boolean,
): Promise<Answer> {
  let timer: ReturnType<typeof setInterval> | undefined;
  try {
    return await new Promise<Answer>((resolve, reject) => {
      const tryOnce = () => void ask().then(resolve, reject);
      timer = setInterval(() => mayRepeat() && tryOnce(), LATE_MS);
      tryOnce();
    });
  } finally {
    clearInterval(timer);
  }
}
