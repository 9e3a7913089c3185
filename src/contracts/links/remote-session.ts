/*
 * Turns unknown answers into a typed session or ticket, or throws at the first member that breaks
 * a rule. Both decoders check the outer record first, then copy the members they know, so anything
 * extra is dropped.
 */
import { decodeRecord, requiredString } from '../values/decoder-helpers';
import { parseWebAddress } from '../values/web-address';
import { isMobileConnectDevelopmentHost } from './mobile-connect';

/** The account's permission to reach one host. */
export type RemoteSession = { sessionId: string; hostId: string; expiresAt: number };

/** Opens the signal connection of a session. */
export type RemoteSessionTicket = { ticket: string; expiresAt: number; signalUrl: string };

/**
 * No text is converted, so '1' is refused like 1.5. The number isn't compared with the clock: a
 * time already past still decodes.
 */
function expiration(value: unknown, what: string): number {
  if (!Number.isSafeInteger(value)) throw new Error(`Invalid ${what} expiration.`);
  return value as number;
}

export function decodeRemoteSession(value: unknown): RemoteSession {
  const session = decodeRecord(value, 'remote session');
  return {
    sessionId: requiredString(session, 'sessionId'),
    hostId: requiredString(session, 'hostId'),
    expiresAt: expiration(session.expiresAt, 'remote session'),
  };
}

export function decodeRemoteSessionTicket(value: unknown): RemoteSessionTicket {
  const answer = decodeRecord(value, 'remote connection bootstrap');
  const signalUrl = requiredString(answer, 'signalUrl');
  const url = parseWebAddress(signalUrl);
  if (url === null) throw new Error('Invalid signalUrl.');
  if (
    url.protocol !== 'wss:' &&
    !(url.protocol === 'ws:' && isMobileConnectDevelopmentHost(url.hostname))
  ) {
    throw new Error('Invalid Divuva Reduda URL.');
  }
  // The address is returned as received, not as the parsed URL would write it.
  return {
    signalUrl,
    ticket: requiredString(answer, 'ticket'),
    expiresAt: expiration(answer.expiresAt, 'remote ticket'),
  };
}
