/*
 * Keeps the signed-in devices in memory, found by the token that `begin` gives out and `use` looks
 * up. Replacing a login and signing out both go through `end`.
 */
import { randomBytes, randomUUID } from 'node:crypto';

export type Device = { id: string; name: string; kind: 'desktop' | 'mobile' };

/** One signed-in device. */
export type Login = {
  loginId: string;
  token: string;
  userId: string;
  device: Device;
  connectedAt: number;
  lastActiveAt: number;
};

export class Logins {
  readonly #logins = new Map<string, Login>();

  constructor(private readonly onEnded: (login: Login) => void) {}

  /** A device that signs in again takes the place of its earlier login. */
  begin(userId: string, device: Device): Login {
    // `of` returns a fresh array, so `end` may delete from the map during the loop. Only this
    // user's logins are compared: one phone can be signed in to two accounts.
    for (const login of this.of(userId)) if (login.device.id === device.id) this.end(login);
    const now = Date.now();
    const login: Login = {
      loginId: randomUUID(),
      token: randomBytes(32).toString('base64url'),
      userId,
      device,
      connectedAt: now,
      lastActiveAt: now,
    };
    this.#logins.set(login.token, login);
    return login;
  }

  /** Undefined once the login has ended. */
  use(token: string): Login | undefined {
    const login = this.#logins.get(token);
    if (login) login.lastActiveAt = Date.now();
    return login;
  }

  of(userId: string): Login[] {
    return [...this.#logins.values()].filter((login) => login.userId === userId);
  }

  end(login: Login): void {
    // `delete` is false for a login already gone, so `onEnded` runs once per login.
    if (this.#logins.delete(login.token)) this.onEnded(login);
  }
}
