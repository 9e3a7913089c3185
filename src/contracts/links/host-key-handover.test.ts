/*
 * Checks how trust in a host's key moves along signed handovers, when a key change is dated, and
 * how stored lists are decoded. Keys are single letters and signatures come from a hash, so whole
 * chains such as A to B to C can be written down in a few words.
 */
import { sha512 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { expect, test } from 'vitest';
import { bytesToBase64Url } from '../values/base64';
import {
  decodeHostKeyHandover,
  followHostKeyHandovers,
  type HostKeyHandover,
  hostKeyChangedAt,
  hostKeyHandoverStatement,
  optionalHostKeyHandovers,
  type VerifySignature,
} from './host-key-handover';
import { remoteHostFingerprint } from './mobile-connect';

/** Stands in for Ed25519: as long, and tied to the key and the message. */
const sign = (message: Uint8Array, key: string) =>
  bytesToBase64Url(sha512(Uint8Array.of(...utf8ToBytes(key), ...message)));
/**
 * Repeats the signing and compares. The 64 bytes of SHA-512 give 86 base64url characters, the
 * length that the decoder demands.
 */
const verify: VerifySignature = async (signature, message, key) => signature === sign(message, key);

function handover(
  previousPublicKey: string,
  publicKey: string,
  changes: Partial<HostKeyHandover> = {},
): HostKeyHandover {
  // The changes go in before signing, so a different host or time is covered by valid signatures.
  // They are applied again at the end, where a forged signature replaces the computed one.
  const change = { hostId: 'host', issuedAt: 1, previousPublicKey, publicKey, ...changes };
  const statement = utf8ToBytes(hostKeyHandoverStatement(change));
  return {
    ...change,
    previousSignature: sign(statement, previousPublicKey),
    signature: sign(statement, publicKey),
    ...changes,
  };
}

/**
 * Has the right form but belongs to another text, so it fails when verified and not when decoded.
 */
const forged = sign(utf8ToBytes('something else'), 'A');
const [aToB, bToC] = [handover('A', 'B'), handover('B', 'C')];

test('both keys sign one exact text', () => {
  // The quote and the line break must be escaped and the é left as it is, since both signers need
  // identical bytes.
  const change = { hostId: 'h"1', issuedAt: 1700, previousPublicKey: 'A\nA', publicKey: 'Bé' };
  expect(hostKeyHandoverStatement(change)).toBe(
    '["tandrel-host-key-handover-v1","h\\"1",1700,"A\\nA","Bé"]',
  );
});

// The list is read once, in order. With B to C first, that step is skipped because A is still the
// current key, and the search ends at B. A forged first step ends it too, even though a valid step
// from A to C follows.
test.each([
  ['step by step', [aToB, bToC], true],
  ['past a step of another host', [handover('A', 'X', { hostId: 'other' }), aToB, bToC], true],
  ['not from the newest on', [bToC, aToB], false],
  ['not without the first step', [bToC], false],
  ['not without any', [], false],
  [
    'not past a forged step',
    [handover('A', 'B', { signature: forged }), handover('A', 'C')],
    false,
  ],
  ['not when only the new key signs', [handover('A', 'C', { previousSignature: forged })], false],
  ['not when only the old key signs', [handover('A', 'C', { signature: forged })], false],
])('handovers lead from A to C: %s', async (_, handovers, expected) => {
  const isTrusted = await followHostKeyHandovers({
    hostId: 'host',
    trustedFingerprint: remoteHostFingerprint('A'),
    advertisedPublicKey: 'C',
    handovers,
    verify,
  });
  expect(isTrusted).toBe(expected);
});

// The place in the list decides, not the time: the later entry with 1 wins over the earlier one
// with 5. A forged last entry gives null, without falling back to the valid one before it.
test.each([
  ['the last change to the key counts', [handover('A', 'C', { issuedAt: 5 }), bToC], 1],
  ['a forged one tells nothing', [bToC, handover('A', 'C', { signature: forged })], null],
  ['one of another host neither', [handover('B', 'C', { hostId: 'other' })], null],
])('%s', async (_, handovers, expected) => {
  const changedAt = await hostKeyChangedAt({ hostId: 'host', publicKey: 'C', handovers, verify });
  expect(changedAt).toBe(expected);
});

// The last two rows miss the signature's form in different ways: one has 85 characters, the other
// has 86 but ends in padding.
test.each([
  ['hostId', ''],
  ['issuedAt', 1.5],
  ['previousPublicKey', 'A'.repeat(513)],
  ['publicKey', null],
  ['previousSignature', forged.slice(1)],
  ['signature', `${forged.slice(1)}=`],
])('a bad %s is named, and spoils its whole list', (field, value) => {
  const bad = { ...bToC, [field]: value };
  expect(() => decodeHostKeyHandover(bad)).toThrow(`Invalid host key handover ${field}.`);
  expect(optionalHostKeyHandovers([aToB, bad])).toEqual([]);
});

test('a list is read whole, up to its limit', () => {
  // Members that are not known are dropped, not refused.
  expect(optionalHostKeyHandovers([{ ...aToB, more: 1 }, bToC])).toEqual([aToB, bToC]);
  // Repeated handovers are kept, and 32 is the last length that passes; one more empties the list.
  expect(optionalHostKeyHandovers(Array(32).fill(aToB))).toHaveLength(32);
  expect(optionalHostKeyHandovers(Array(33).fill(aToB))).toEqual([]);
  expect(optionalHostKeyHandovers(undefined)).toEqual([]);
});
