import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { createMiddleware } from 'hono/factory';
import { Refusal } from './refusal';

/** What is to happen to one request; with a path or a method, to the first one of those. */
export type AnswerFault = { path?: string; method?: string } & (
  | { kind: 'error'; status?: number; code?: string; message?: string; retryAfterSeconds?: number }
  /** The request is carried out, but its answer is lost. */
  | { kind: 'lost' }
);

/** Spoils answers of the account service, once each. */
export class NextAnswer {
  readonly #faults: AnswerFault[] = [];

  spoil(fault: AnswerFault): void {
    this.#faults.push(fault);
  }

  readonly middleware = createMiddleware<{ Bindings: HttpBindings }>(async (context, next) => {
    const { req } = context;
    const position = this.#faults.findIndex(
      ({ path = '/', method = req.method }) => req.path.startsWith(path) && req.method === method,
    );
    const [fault] = position < 0 ? [] : this.#faults.splice(position, 1);
    if (fault?.kind === 'error') {
      const { status = 500, code = 'internal_error', message = 'Something went wrong.' } = fault;
      throw new Refusal(status as 500, code, message, fault.retryAfterSeconds);
    }
    await next();
    if (!fault) return;
    // A request that gets no answer at all is repeated by browsers themselves. This answer can't be read.
    const { socket } = context.env.incoming;
    socket.end('Lost\r\n\r\n', () => socket.destroy());
    context.res = RESPONSE_ALREADY_SENT;
  });
}
