export type PushKind = 'ios' | 'android' | 'activity';

/** What a phone wants to hear of while it sleeps. The host never shows it again. */
export type PushRegistration = { token: string | null; level?: string; away: boolean };

/** The phones that want to be woken, by their sign-ins. */
export class PushRegistrations {
  readonly #registrations = new Map<string, PushRegistration>();

  /** A phone that registers once more replaces what it said before. */
  keep(loginId: string, kind: PushKind, registration: PushRegistration): void {
    this.#registrations.set(`${kind} ${loginId}`, registration);
  }

  drop(loginId: string, kind: PushKind): void {
    this.#registrations.delete(`${kind} ${loginId}`);
  }

  of(loginId: string, kind: PushKind): PushRegistration | undefined {
    return this.#registrations.get(`${kind} ${loginId}`);
  }
}
