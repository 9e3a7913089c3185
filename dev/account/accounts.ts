import { randomUUID } from 'node:crypto';

export type AccountSample = {
  email: string;
  name: string | null;
  /** Name of a computer that is signed in, too. */
  desktop?: string;
  /** A file beside those of the hosts' messages. */
  photo?: string;
};

export type Account = {
  /** New at every start, so that no phone takes a host of today for one of yesterday. */
  userId: string;
  email: string;
  name: string | null;
  photo: { id: string; mimeType: string; bytes: Uint8Array<ArrayBuffer> } | null;
  analytics: { enabled: boolean; chosenAt: number } | null;
};

export class Accounts {
  readonly #accounts = new Map<string, Account>();

  /** Opens an account for an address that has none. */
  withEmail(email: string): Account {
    const known = this.#find((account) => account.email === email);
    if (known) return known;
    const account = { userId: randomUUID(), email, name: null, photo: null, analytics: null };
    this.#accounts.set(account.userId, account);
    return account;
  }

  get(userId: string): Account | undefined {
    return this.#accounts.get(userId);
  }

  photo(id: string): Account['photo'] {
    return this.#find((account) => account.photo?.id === id)?.photo ?? null;
  }

  #find(matches: (account: Account) => boolean): Account | undefined {
    return [...this.#accounts.values()].find(matches);
  }
}

export const avatarUrlOf = ({ photo }: Account) => photo && `/v1/avatars/${photo.id}`;

/** The user as the app reads it. */
export function userRecord(account: Account) {
  return {
    id: account.userId,
    email: account.email,
    name: account.name,
    avatarUrl: avatarUrlOf(account),
    analyticsEnabled: account.analytics?.enabled ?? null,
  };
}
