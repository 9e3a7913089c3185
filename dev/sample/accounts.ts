import type { AccountSample } from '../account/accounts';

/** Any other address may sign in too, and then begins with nothing. */
export const ACCOUNTS = [
  { email: 'ada@example.com', name: 'Ada Lovelace', desktop: 'Ada’s desk', photo: 'portrait.jpg' },
  { email: 'ben@example.com', name: 'Ben Okri' },
  { email: 'chiyo@example.com', name: '千代田 ちよ' },
  { email: 'dana@example.com', name: null },
  { email: 'emil@example.com', name: 'Emil Sørensen' },
  { email: 'fatou@example.com', name: 'Fatou Diallo' },
  { email: 'gita@example.com', name: 'गीता शर्मा' },
  { email: 'hana.novakova-prochazkova@long-domain.example.com', name: null },
  { email: 'ivo@example.com', name: 'Ivo' },
  { email: 'juno@example.com', name: 'Juno with the boat' },
  { email: 'karl@example.com', name: 'Karl Petersen' },
  { email: 'lena@example.com', name: 'Lena Berg' },
] as const satisfies readonly AccountSample[];

export type SampleEmail = (typeof ACCOUNTS)[number]['email'];

/** The account that owns, administers and merely uses hosts. */
export const MAIN_EMAIL: SampleEmail = 'ada@example.com';
