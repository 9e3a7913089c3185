import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** Ends a request with an error that the app understands by its code. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    /** Some screens show it as it is. */
    message: string,
    readonly retryAfterSeconds?: number,
  ) {
    super(message);
  }
}

export function answerWithError(error: Error, context: Context): Response {
  if (!(error instanceof Refusal)) {
    console.error(error);
    return answerWithError(
      new Refusal(500, 'internal_error', 'Something went wrong. Try again.'),
      context,
    );
  }
  const { status, code, message, retryAfterSeconds } = error;
  if (retryAfterSeconds) context.header('Retry-After', String(retryAfterSeconds));
  return context.json({ error: { code, message } }, status);
}
