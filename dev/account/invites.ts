/*
 * Makes invitations and keeps them in memory by `inviteId`, also after they were used or revoked.
 * Callers get the stored objects, write `usedAt`, `revokedAt` and `useCount` straight into them,
 * and judge for themselves whether one is still open.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { PERMANENT_INVITE_EXPIRES_AT_MS } from '#/contracts/links/invite-links';

const INVITE_MS = 7 * 24 * 3_600_000;

export type Invite = {
  inviteId: string;
  token: string;
  hostId: string;
  email: string | null;
  role: 'admin' | 'member';
  expiresAt: number;
  usedAt: number | null;
  revokedAt: number | null;
  permanent: boolean;
  useCount: number;
};

type NewInvite = Pick<Invite, 'hostId' | 'role'> & Partial<Invite>;

/** The invitations to all hosts, also those that no longer lead anywhere. */
export class Invites {
  readonly #invites = new Map<string, Invite>();

  issue({ permanent = false, ...members }: NewInvite): Invite {
    // `members` is spread last, so what the caller passes wins over these defaults. `permanent`
    // was taken out before, as the expiry depends on it.
    const invite: Invite = {
      inviteId: randomUUID(),
      token: randomBytes(32).toString('base64url'),
      email: null,
      expiresAt: permanent ? PERMANENT_INVITE_EXPIRES_AT_MS : Date.now() + INVITE_MS,
      usedAt: null,
      revokedAt: null,
      permanent,
      useCount: 0,
      ...members,
    };
    this.#invites.set(invite.inviteId, invite);
    return invite;
  }

  get(inviteId: string): Invite | undefined {
    return this.#invites.get(inviteId);
  }

  openPermanent(hostId: string): Invite[] {
    return this.all().filter(
      (invite) => invite.hostId === hostId && invite.permanent && !invite.revokedAt,
    );
  }

  all(): Invite[] {
    return [...this.#invites.values()];
  }
}
