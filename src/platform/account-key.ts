import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import type { SCOPED_KEY_PREFIXES } from './storage-keys';

type Prefix = (typeof SCOPED_KEY_PREFIXES)[keyof typeof SCOPED_KEY_PREFIXES];

/** The end of all secure-store keys of what belongs to one account. */
export const accountFingerprint = (apiUrl: string, userId: string): string =>
  remoteHostFingerprint(JSON.stringify([new URL(apiUrl).origin, userId]));

export const accountKey = (prefix: Prefix, apiUrl: string, userId: string): string =>
  `${prefix}.${accountFingerprint(apiUrl, userId)}`;
