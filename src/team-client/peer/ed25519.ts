/*
 * Creates Ed25519 identities, signs, and verifies signatures against public keys in PEM form,
 * leaving the arithmetic to a curve that the caller may replace. The work runs inside `attempt`,
 * which turns whatever is thrown into an `Ed25519Error`. To verify, the key is read from its PEM
 * text, then the signature's length and the key itself are tested, and only then is the curve
 * asked. A key that cannot be read fails the effect, whereas a refused key or a wrong signature
 * gives false.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { errorText } from '#/base/error-text';
import { base64ToBytes, base64UrlToBytes, bytesToBase64 } from '#/contracts/values/base64';
import { type Ed25519Curve, scriptEd25519 } from './device/ed25519-curve';
import type { Ed25519Identity } from './remote-peer-types';

export class Ed25519Error extends Data.TaggedError('Ed25519Error')<{ readonly message: string }> {}

const KEY_BYTES = 32;
const SIGNATURE_BYTES = 64;
const PEM_BEGIN = '-----BEGIN PUBLIC KEY-----';
const PEM_END = '-----END PUBLIC KEY-----';
/** What stands before the key in the SubjectPublicKeyInfo of RFC 8410. */
const KEY_PREFIX = Uint8Array.of(48, 42, 48, 5, 6, 3, 43, 101, 112, 3, 33, 0);

// A key is a number, lowest byte first, with a sign in its highest bit.
const KEYS_BEYOND_FIELD = /^(e[d-f]|f.)(ff){30}7f$/;
/** Points of small order: with one of them as the key, a signature fits any message. */
const WEAK_KEYS = new Set([
  '0000000000000000000000000000000000000000000000000000000000000000',
  '0100000000000000000000000000000000000000000000000000000000000000',
  'ecffffffffffffffffffffffffffffffffffffffffffffffffffffffffffff7f',
  '26e8958fc2b227b045c3f489f2ef98f0d5dfac05d3c63339b13802886d53fc05',
  'c7176a703d4dd84fba3c0b760d10670f2a2053fa2c39ccc64ec7fd7792ac037a',
]);

/** The OpenSSL of phones takes any key. */
function isSoundKey(key: Uint8Array): boolean {
  // A copy, because the curve still needs the key with its sign bit.
  const unsigned = key.slice();
  // Clears the sign, so one entry covers both signs of a point: a key `ecff…ff` becomes `ecff…7f`
  // and is found in the set.
  unsigned[KEY_BYTES - 1] = (key[KEY_BYTES - 1] ?? 0) & 0x7f;
  const digits = bytesToHex(unsigned);
  // The pattern matches numbers from 2^255 - 19 upward, where the field ends; such a number is a
  // second spelling of a smaller one.
  return !KEYS_BEYOND_FIELD.test(digits) && !WEAK_KEYS.has(digits);
}

/**
 * The step runs each time the effect is run, not when it is made, so every run of
 * `createEd25519Identity` draws new bytes.
 */
const attempt = <Value>(step: () => Value): Effect.Effect<Value, Ed25519Error> =>
  Effect.try({
    try: step,
    catch: (error) => new Ed25519Error({ message: errorText(error) }),
  });

/** All 44 bytes fit on one line. */
function publicKeyToPem(key: Uint8Array): string {
  if (key.length !== KEY_BYTES) throw new Error('The Ed25519 public key is invalid.');
  return [PEM_BEGIN, bytesToBase64(Uint8Array.of(...KEY_PREFIX, ...key)), PEM_END].join('\n');
}

function readPem(pem: string): Uint8Array | null {
  const text = pem.trim();
  if (!text.startsWith(PEM_BEGIN) || !text.endsWith(PEM_END)) return null;
  // Only line breaks and spaces are dropped; a tab within the body stays and fails the pattern
  // below.
  const body = text.slice(PEM_BEGIN.length, -PEM_END.length).replace(/[\n\r ]/g, '');
  if (!/^[A-Za-z0-9+/]+={0,2}$/.test(body)) return null;
  const bytes = base64ToBytes(body);
  // 12 bytes of prefix and 32 of key make 44. The prefix is compared as well, since another kind
  // of key can have the same length.
  const isEd25519 =
    bytes.length === KEY_PREFIX.length + KEY_BYTES &&
    KEY_PREFIX.every((byte, index) => bytes[index] === byte);
  return isEd25519 ? bytes.subarray(KEY_PREFIX.length) : null;
}

function publicKeyFromPem(pem: string): Uint8Array {
  let key: Uint8Array | null = null;
  try {
    key = readPem(pem);
  } catch {
    // Base64 of an impossible length is as wrong as any other text.
  }
  if (key === null) throw new Error('The server returned an invalid Ed25519 public key.');
  return key;
}

export const createEd25519Identity = (
  randomBytes: (count: number) => Uint8Array,
  curve: Ed25519Curve = scriptEd25519,
): Effect.Effect<Ed25519Identity, Ed25519Error> =>
  attempt(() => {
    // Copied, so the secret does not change if the source uses its buffer again.
    const secretKey = Uint8Array.from(randomBytes(KEY_BYTES));
    if (secretKey.length !== KEY_BYTES) {
      throw new Error('The random source returned an invalid Ed25519 secret key.');
    }
    return { secretKey, publicKeyPem: publicKeyToPem(curve.publicKeyOf(secretKey)) };
  });

export const signEd25519 = (
  message: Uint8Array,
  secretKey: Uint8Array,
  curve: Ed25519Curve = scriptEd25519,
): Effect.Effect<Uint8Array, Ed25519Error> => attempt(() => curve.sign(message, secretKey));

/** Only a key that cannot be read is a failure. */
export const verifyEd25519Pem = (
  signature: Uint8Array,
  message: Uint8Array,
  publicKeyPem: string,
  curve: Ed25519Curve = scriptEd25519,
): Effect.Effect<boolean, Ed25519Error> =>
  attempt(() => {
    const key = publicKeyFromPem(publicKeyPem);
    // The order matters: a signature of another length gives false here and never reaches the
    // curve, which might throw and so fail the effect.
    return (
      signature.length === SIGNATURE_BYTES &&
      isSoundKey(key) &&
      curve.verify(signature, message, key)
    );
  });

/**
 * Gives false for every failure, an unreadable public key included, so a caller cannot tell the
 * causes apart.
 */
export const verifyEd25519Base64Url = (
  signature: string,
  message: Uint8Array,
  publicKeyPem: string,
  curve?: Ed25519Curve,
): Effect.Effect<boolean> =>
  attempt(() => base64UrlToBytes(signature)).pipe(
    Effect.flatMap((bytes) => verifyEd25519Pem(bytes, message, publicKeyPem, curve)),
    Effect.orElseSucceed(() => false),
  );
