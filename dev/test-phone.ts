/*
 * Plays a phone against the platform over real HTTP and sockets. `signIn` gets a session token,
 * `bootstrap` uses it to get a ticket and the address of a signal server, and `TestSignal.open`
 * takes these two to say hello. From then on messages queue up as they arrive, and a test takes
 * them off one at a time with `next`.
 */
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { decodeSignalServerMessage } from '#/contracts/signal-protocol/decode-signal-message';
import type { SignalServerMessage } from '#/contracts/signal-protocol/signal-messages';

// For tests of the platform itself: phones that know the protocols, and nothing of the app.

export type CallOptions = { token?: string; body?: unknown; headers?: Record<string, string> };

/** Calls the account service; `token` is the signed-in phone's. */
export async function call(
  origin: string,
  method: string,
  path: string,
  { token, body, headers }: CallOptions = {},
) {
  const response = await fetch(new URL(path, origin), {
    method,
    headers: {
      ...(token && { Authorization: `Bearer ${token}` }),
      ...(body !== undefined && { 'Content-Type': 'application/json' }),
      ...headers,
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  const { status } = response;
  // An empty body is no JSON and would throw, so it is read as null.
  return { status, headers: response.headers, body: JSON.parse(text || 'null') };
}

export const newDevice = () => ({
  deviceId: randomUUID(),
  deviceName: 'Test phone',
  platform: 'unknown',
});

export async function signIn(origin: string, email: string): Promise<string> {
  const { body: start } = await call(origin, 'POST', '/v1/auth/email/start', { body: { email } });
  // The service hands the code out with the challenge, so no mail has to be read.
  const { challengeId, developmentCode: code } = start;
  const { body } = await call(origin, 'POST', '/v1/mobile-auth/email/verify', {
    body: { challengeId, code, ...newDevice() },
  });
  return body.sessionToken;
}

export type Bootstrap = { sessionId: string; ticket: string; signalUrl: string };

export async function bootstrap(
  origin: string,
  token: string,
  hostId: string,
  { clientPublicKey = 'key', sessionId = '' } = {},
): Promise<Bootstrap> {
  // With a session id the ticket is for that session, which lets a test come back to its
  // connection; otherwise a new session begins. The key has a fixed default, so repeated calls
  // look like the same phone unless a test passes another.
  const session = sessionId || (await beginSession(origin, token, hostId));
  const path = `/v2/remote/sessions/${session}/ticket`;
  const { body } = await call(origin, 'POST', path, { token, body: { clientPublicKey } });
  return { sessionId: session, ticket: body.ticket, signalUrl: body.signalUrl };
}

async function beginSession(origin: string, token: string, hostId: string): Promise<string> {
  const { body } = await call(origin, 'POST', '/v2/remote/sessions/', { token, body: { hostId } });
  return body.sessionId;
}

type Kind = SignalServerMessage['type'];

/** A phone's signal socket. Every message that comes must decode as the app decodes it. */
export class TestSignal {
  readonly #socket: WebSocket;
  readonly #received: (SignalServerMessage | null)[] = [];
  #wake: () => void = () => {};

  private constructor(url: string) {
    this.#socket = new WebSocket(url);
    this.#socket.on('message', (data) => {
      // A message that decodes to null is queued all the same, so `next` fails on it instead of
      // passing over it.
      this.#received.push(decodeSignalServerMessage(JSON.parse(String(data))));
      this.#wake();
    });
  }

  static async open(url: string, token: string, members: object = {}): Promise<TestSignal> {
    const signal = new TestSignal(url);
    // The message listener is set in the constructor, before the socket opens, so an early message
    // is not lost. If the connection fails, `once` rejects with the error.
    await once(signal.#socket, 'open');
    // `members` comes last and can therefore replace parts of the hello.
    signal.send({ type: 'hello', peer: 'client', token, ...members });
    return signal;
  }

  send(message: object): void {
    this.#socket.send(JSON.stringify({ version: 1, ...message }));
  }

  /** The next message, which must be of this kind. */
  async next<Type extends Kind>(type: Type): Promise<Extract<SignalServerMessage, { type: Type }>> {
    while (this.#received.length === 0) {
      await new Promise<void>((resolve) => {
        // There is room for one waiter only. Calls to `next` must follow one another, as a second
        // one would overwrite the first one's resolver and leave it hanging.
        this.#wake = resolve;
      });
    }
    const message = this.#received.shift();
    // Strict about order: the message is already off the queue, and one of another kind throws
    // instead of being skipped.
    if (message?.type !== type) {
      throw new Error(`Expected "${type}", received ${JSON.stringify(message)}`);
    }
    return message as Extract<SignalServerMessage, { type: Type }>;
  }

  get waiting(): number {
    return this.#received.length;
  }

  closed(): Promise<number> {
    // Has to be called before the socket closes; the event is not repeated, and the promise would
    // stay pending.
    return once(this.#socket, 'close').then(([code]) => code);
  }
}
