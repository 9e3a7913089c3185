import type { PhoneMember } from '../../caller';

export type PushKind = 'ios' | 'android' | 'activity';

/** What a phone wants to hear of while it sleeps. The host never shows it again. */
export type PushRegistration = {
  token: string | null;
  /** From it follow the keys that the phone opens messages with. */
  secret: string;
  away: boolean;
};

/** What phones say of notifications. */
export type NotificationWishes = PushRegistration & {
  level: 'all' | 'needs-me';
  /** In seconds since 1970. */
  mutedUntil: number | null;
  preview: boolean;
  sound: string;
};

type Entry = { member: PhoneMember; kind: PushKind; registration: PushRegistration };

/** The phones that want to be woken, by their sign-ins. */
export class PushRegistrations {
  readonly #entries = new Map<string, Entry>();

  /** A phone that registers once more replaces what it said before, also in an earlier sign-in. */
  keep(member: PhoneMember, kind: PushKind, registration: PushRegistration): void {
    const { token } = registration;
    for (const [key, entry] of this.#entries) {
      if (token !== null && entry.registration.token === token) this.#entries.delete(key);
    }
    this.#entries.set(`${kind} ${member.loginId}`, { member, kind, registration });
  }

  drop({ loginId }: PhoneMember, kind: PushKind): void {
    this.#entries.delete(`${kind} ${loginId}`);
  }

  of(loginId: string, kind: PushKind): PushRegistration | undefined {
    return this.#entries.get(`${kind} ${loginId}`)?.registration;
  }

  /** Those that show notifications. */
  get phones(): { member: PhoneMember; wishes: NotificationWishes }[] {
    return [...this.#entries.values()].flatMap(({ member, kind, registration }) =>
      kind === 'activity' ? [] : [{ member, wishes: registration as NotificationWishes }],
    );
  }

  /** The live activities that want to be updated. */
  get activities(): PushRegistration[] {
    return [...this.#entries.values()].flatMap(({ kind, registration }) =>
      kind === 'activity' ? registration : [],
    );
  }
}
