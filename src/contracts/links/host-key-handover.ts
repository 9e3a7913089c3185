import { utf8ToBytes } from '@noble/hashes/utils.js';
import { copyMembers, integerFrom, nonEmptyTextUpTo, textMatching } from '../values/record-guard';
import type { Guard } from '../values/value-guards';
import { isDynamicRecord } from '../values/value-guards';
import { remoteHostFingerprint } from './mobile-connect';

/** A host's move to a new key, signed by both keys, so that phones can follow it. */
export type HostKeyHandover = {
  hostId: string;
  /** Milliseconds since 1970. */
  issuedAt: number;
  /** The keys are in PEM form. */
  previousPublicKey: string;
  publicKey: string;
  /** The signatures are base64url without padding: the old key's, then the new one's. */
  previousSignature: string;
  signature: string;
};

/** False, never a failure, for a signature or a key that cannot be read. */
export type VerifySignature = (
  signature: string,
  message: Uint8Array,
  publicKey: string,
) => Promise<boolean>;

export const HOST_KEY_HANDOVER_LIMIT = 32;

const isKey = nonEmptyTextUpTo(512);
const isSignature: Guard<string> = textMatching(/^[A-Za-z0-9_-]{86}$/);

const FIELDS: { [Key in keyof HostKeyHandover]: Guard<HostKeyHandover[Key]> } = {
  hostId: nonEmptyTextUpTo(128),
  issuedAt: integerFrom(0),
  previousPublicKey: isKey,
  publicKey: isKey,
  previousSignature: isSignature,
  signature: isSignature,
};
const FIELD_NAMES = Object.keys(FIELDS) as (keyof HostKeyHandover)[];

export function decodeHostKeyHandover(value: unknown): HostKeyHandover {
  if (!isDynamicRecord(value)) throw new Error('Invalid host key handover.');
  for (const name of FIELD_NAMES) {
    if (!FIELDS[name](value[name])) throw new Error(`Invalid host key handover ${name}.`);
  }
  return copyMembers(value as HostKeyHandover, FIELD_NAMES);
}

/** All or nothing: a list that is too long or holds anything else counts as empty. */
export function optionalHostKeyHandovers(value: unknown): HostKeyHandover[] {
  if (!Array.isArray(value) || value.length > HOST_KEY_HANDOVER_LIMIT) return [];
  try {
    return value.map(decodeHostKeyHandover);
  } catch {
    // Without handovers the key that is trusted already stays.
    return [];
  }
}

/** What both keys sign. Hosts write it too, so it must not differ by a byte. */
export function hostKeyHandoverStatement(
  handover: Omit<HostKeyHandover, 'previousSignature' | 'signature'>,
): string {
  const { hostId, issuedAt, previousPublicKey, publicKey } = handover;
  return JSON.stringify([
    'tandrel-host-key-handover-v1',
    hostId,
    issuedAt,
    previousPublicKey,
    publicKey,
  ]);
}

async function isSigned(handover: HostKeyHandover, verify: VerifySignature): Promise<boolean> {
  const statement = utf8ToBytes(hostKeyHandoverStatement(handover));
  return (
    (await verify(handover.previousSignature, statement, handover.previousPublicKey)) &&
    (await verify(handover.signature, statement, handover.publicKey))
  );
}

/**
 * Whether the handovers lead from the trusted key to the advertised one. They are read once, from
 * the oldest on; a forged one on the way ends the search.
 */
export async function followHostKeyHandovers(search: {
  hostId: string;
  trustedFingerprint: string;
  advertisedPublicKey: string;
  handovers: readonly HostKeyHandover[];
  verify: VerifySignature;
}): Promise<boolean> {
  const target = remoteHostFingerprint(search.advertisedPublicKey);
  let current = search.trustedFingerprint;
  for (const handover of search.handovers) {
    if (current === target) break;
    if (
      handover.hostId !== search.hostId ||
      remoteHostFingerprint(handover.previousPublicKey) !== current
    ) {
      continue;
    }
    if (!(await isSigned(handover, search.verify))) return false;
    current = remoteHostFingerprint(handover.publicKey);
  }
  return current === target;
}

/** When the host came to this key; null when no valid handover tells. */
export async function hostKeyChangedAt(search: {
  hostId: string;
  publicKey: string;
  handovers: readonly HostKeyHandover[];
  verify: VerifySignature;
}): Promise<number | null> {
  const fingerprint = remoteHostFingerprint(search.publicKey);
  const handover = search.handovers.findLast(
    ({ hostId, publicKey }) =>
      hostId === search.hostId && remoteHostFingerprint(publicKey) === fingerprint,
  );
  return handover && (await isSigned(handover, search.verify)) ? handover.issuedAt : null;
}
