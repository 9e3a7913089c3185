import { randomBytes } from 'node:crypto';

const TICKET_MS = 3_600_000;

type Pairing = { userId: string; hostId: string };

/** What the pairing links of desktop hosts carry. Each one signs in a single phone. */
export class PairingTickets {
  readonly #pairings = new Map<string, Pairing & { expiresAt: number }>();

  issue(pairing: Pairing): string {
    const ticket = randomBytes(32).toString('base64url');
    this.#pairings.set(ticket, { ...pairing, expiresAt: Date.now() + TICKET_MS });
    return ticket;
  }

  redeem(ticket: string): Pairing | undefined {
    const pairing = this.#pairings.get(ticket);
    this.#pairings.delete(ticket);
    return pairing && pairing.expiresAt > Date.now() ? pairing : undefined;
  }
}
