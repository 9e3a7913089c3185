import { randomBytes, randomUUID } from 'node:crypto';
import { sign, verify } from 'hono/jwt';
import {
  REMOTE_TICKET_AUDIENCE,
  REMOTE_TICKET_PROTOCOL_VERSION,
} from '#/contracts/signal-protocol/signal-messages';

const SESSION_MS = 24 * 3_600_000;
const TICKET_MS = 10 * 60_000;

/** A phone's permission to reach one host. The account service gives it and takes it back. */
export type RemoteSession = {
  sessionId: string;
  hostId: string;
  userId: string;
  membershipId: string;
  /** The sign-in it was made with, and ends with. */
  loginId: string;
  expiresAt: number;
};

/** What a ticket says: which session, and the one phone key that may use it. */
export type RemoteTicket = { session: RemoteSession; clientPublicKey: string; signalUrl: string };

export class RemoteSessions {
  readonly #sessions = new Map<string, RemoteSession>();
  readonly #secret = randomBytes(32).toString('base64url');

  constructor(private readonly onEnded: (session: RemoteSession) => void) {}

  create(session: Omit<RemoteSession, 'sessionId' | 'expiresAt'>): RemoteSession {
    const created = { ...session, sessionId: randomUUID(), expiresAt: Date.now() + SESSION_MS };
    this.#sessions.set(created.sessionId, created);
    return created;
  }

  /** Undefined once the session has ended or expired. */
  get(sessionId: string): RemoteSession | undefined {
    const session = this.#sessions.get(sessionId);
    return session && session.expiresAt > Date.now() ? session : undefined;
  }

  /** How many nobody has ended. */
  get open(): number {
    return this.#sessions.size;
  }

  endWhere(matches: (session: RemoteSession) => boolean): void {
    for (const session of [...this.#sessions.values()].filter(matches)) {
      this.#sessions.delete(session.sessionId);
      this.onEnded(session);
    }
  }

  async issueTicket(
    session: RemoteSession,
    clientPublicKey: string,
    signalUrl: string,
  ): Promise<{ ticket: string; expiresAt: number }> {
    const expiresAt = Date.now() + TICKET_MS;
    const claims = {
      aud: REMOTE_TICKET_AUDIENCE,
      version: REMOTE_TICKET_PROTOCOL_VERSION,
      exp: Math.floor(expiresAt / 1000),
      session: session.sessionId,
      key: clientPublicKey,
      signal: signalUrl,
    };
    return { ticket: await sign(claims, this.#secret, 'HS256'), expiresAt };
  }

  /** For the signal server and for hosts; null for a ticket that is not, or no longer, valid. */
  async readTicket(ticket: string): Promise<RemoteTicket | null> {
    const claims = await verify(ticket, this.#secret, {
      alg: 'HS256',
      aud: REMOTE_TICKET_AUDIENCE,
    }).catch(() => null);
    const session = claims && this.get(String(claims['session']));
    return session
      ? { session, clientPublicKey: String(claims['key']), signalUrl: String(claims['signal']) }
      : null;
  }
}
