import type { AccountSample } from '../account/accounts';

/** Any other address may sign in too, and then begins with nothing. */
export const ACCOUNTS = [
  { email: 'ada@example.com', name: 'Ada Lovelace', desktop: 'Ada’s desk', photo: 'portrait.jpg' },
  { email: 'ben@example.com', name: 'Ben Okri' },
  { email: 'chiyo@example.com', name: '千代田 ちよ' },
  { email: 'dana@example.com', name: null },
] as const satisfies readonly AccountSample[];

export type SampleEmail = (typeof ACCOUNTS)[number]['email'];

/** The account that owns, administers and merely uses hosts. */
export const MAIN_EMAIL: SampleEmail = 'ada@example.com';
