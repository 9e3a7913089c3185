import { hasLostConnection } from '#/features/workspace/api/send-team-request';

/** The timeout before a retry: longer than any server needs that has heard of the message. */
const LATE_MS = 8000;

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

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
      const failRepeat = (error: unknown) => {
        // With its connection, the first request ends too. A server that is away for a while has not even heard of it.
        if (hasLostConnection(error)) return;
        // That a repeat is refused does not mean that the first request was: nobody knows what became of that.
        reject(new Error(messageOf(error)));
      };
      timer = setInterval(() => {
        if (mayRepeat()) ask().then(resolve, failRepeat);
      }, LATE_MS);
      ask().then(resolve, reject);
    });
  } finally {
    clearInterval(timer);
  }
}
