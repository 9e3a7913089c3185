import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { bytesToBase64Url } from '../values/base64';
import { isDynamicRecord, isString } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';

/** The host that a pairing link was shown by, and how to recognise it. */
export type MobileConnectHostBinding = {
  hostId: string;
  /** `remoteHostFingerprint` of the host's public key. */
  fingerprint: string;
};

/** What a desktop host shows, mostly as a QR code, to sign a phone in and pair it. */
export type MobileConnectUrl = {
  /** The origin of the account service. */
  apiUrl: string;
  /** Signs one phone in, once. */
  ticket: string;
  /** Links of old hosts name none. */
  host?: MobileConnectHostBinding;
};

const LINK_START = 'vosel-bot://mobile-connect';
const QUERY_KEYS = ['api', 'ticket', 'host', 'fingerprint'];
const TICKET = /^[A-Za-z0-9_-]{32,128}$/;
const HOST_ID = /^[A-Za-z0-9-]{1,128}$/;
const FINGERPRINT = /^[A-Za-z0-9_-]{43}$/;
const IPV4_ADDRESS = /^(\d{1,3})\.(\d{1,3})\.(\d{1,3})\.(\d{1,3})$/;

/** 43 characters that stand for a text: for a host's key, the key exactly as it was delivered. */
export function remoteHostFingerprint(text: string): string {
  return bytesToBase64Url(sha256(utf8ToBytes(text)));
}

/** This computer or a private network: only there may a connection go without TLS. */
export function isMobileConnectDevelopmentHost(hostName: string): boolean {
  if (hostName === 'localhost' || hostName === '127.0.0.1') return true;
  const parts = IPV4_ADDRESS.exec(hostName)?.slice(1).map(Number) ?? [];
  const [first, second = 0] = parts;
  if (parts.some((part) => part > 255)) return false;
  return (
    first === 10 ||
    (first === 172 && second >= 16 && second <= 31) ||
    (first === 192 && second === 168)
  );
}

/** The origin of an account service's address; null when the app must not sign in there. */
export function mobileConnectApiOrigin(address: string): string | null {
  const url = parseWebAddress(address);
  if (url === null || url.pathname !== '/' || url.search !== '' || url.hash !== '') return null;
  const isAllowed =
    url.protocol === 'https:' ||
    (url.protocol === 'http:' && isMobileConnectDevelopmentHost(url.hostname));
  return isAllowed ? url.origin : null;
}

function acceptedTicket(text: string): string | null {
  const ticket = text.trim();
  return TICKET.test(ticket) ? ticket : null;
}

export function isMobileConnectHostBinding(value: unknown): value is MobileConnectHostBinding {
  return (
    isDynamicRecord(value) &&
    isString(value.hostId) &&
    HOST_ID.test(value.hostId) &&
    isString(value.fingerprint) &&
    FINGERPRINT.test(value.fingerprint)
  );
}

/** Null for every other text. */
export function parseMobileConnectUrl(text: string): MobileConnectUrl | null {
  const url = parseWebAddress(text);
  if (
    url?.protocol !== 'vosel-bot:' ||
    url.hostname !== 'mobile-connect' ||
    (url.pathname !== '' && url.pathname !== '/') ||
    url.hash !== ''
  ) {
    return null;
  }
  const query = url.searchParams;
  const keys = [...query.keys()];
  if (new Set(keys).size < keys.length || !keys.every((key) => QUERY_KEYS.includes(key))) {
    return null;
  }
  const apiUrl = mobileConnectApiOrigin(query.get('api') ?? '');
  const ticket = acceptedTicket(query.get('ticket') ?? '');
  if (apiUrl === null || ticket === null) return null;
  if (!query.has('host') && !query.has('fingerprint')) return { apiUrl, ticket };
  const host = { hostId: query.get('host'), fingerprint: query.get('fingerprint') };
  return isMobileConnectHostBinding(host) ? { apiUrl, ticket, host } : null;
}

export function createMobileConnectUrl(content: MobileConnectUrl): string {
  const { host } = content;
  const api = mobileConnectApiOrigin(content.apiUrl);
  const ticket = acceptedTicket(content.ticket);
  if (api === null || ticket === null) throw new Error('Invalid Mobile Connect payload.');
  const query = new URLSearchParams({ api, ticket });
  if (host !== undefined) {
    if (!isMobileConnectHostBinding(host)) throw new Error('Invalid Mobile Connect host.');
    query.set('host', host.hostId);
    query.set('fingerprint', host.fingerprint);
  }
  return `${LINK_START}?${query}`;
}

/** What the account service made of the link must be the very host that showed it. */
export function validateMobileConnectHostBinding(
  shown: MobileConnectHostBinding,
  redeemed: unknown,
): MobileConnectHostBinding {
  if (
    !isMobileConnectHostBinding(redeemed) ||
    redeemed.hostId !== shown.hostId ||
    redeemed.fingerprint !== shown.fingerprint
  ) {
    throw new Error('The redeemed Mobile Connect code belongs to a different desktop identity.');
  }
  return redeemed;
}
