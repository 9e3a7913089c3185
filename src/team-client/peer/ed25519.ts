import { ed25519 } from '@noble/curves/ed25519.js';
import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { base64ToBytes, base64UrlToBytes, bytesToBase64 } from '#/contracts/values/base64';
import { errorText } from '#/shared/lib/error-text';
import type { Ed25519Identity } from './remote-peer-types';

export class Ed25519Error extends Data.TaggedError('Ed25519Error')<{ readonly message: string }> {}

const KEY_BYTES = 32;
const PEM_BEGIN = '-----BEGIN PUBLIC KEY-----';
const PEM_END = '-----END PUBLIC KEY-----';
/** What stands before the key in the SubjectPublicKeyInfo of RFC 8410. */
const KEY_PREFIX = Uint8Array.of(48, 42, 48, 5, 6, 3, 43, 101, 112, 3, 33, 0);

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
  const body = text.slice(PEM_BEGIN.length, -PEM_END.length).replace(/[\n\r ]/g, '');
  if (!/^[A-Za-z0-9+/]+={0,2}$/.test(body)) return null;
  const bytes = base64ToBytes(body);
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
): Effect.Effect<Ed25519Identity, Ed25519Error> =>
  attempt(() => {
    const secretKey = Uint8Array.from(randomBytes(KEY_BYTES));
    if (secretKey.length !== KEY_BYTES) {
      throw new Error('The random source returned an invalid Ed25519 secret key.');
    }
    return { secretKey, publicKeyPem: publicKeyToPem(ed25519.getPublicKey(secretKey)) };
  });

export const signEd25519 = (
  message: Uint8Array,
  secretKey: Uint8Array,
): Effect.Effect<Uint8Array, Ed25519Error> => attempt(() => ed25519.sign(message, secretKey));

/** Only a key that cannot be read is a failure. */
export const verifyEd25519Pem = (
  signature: Uint8Array,
  message: Uint8Array,
  publicKeyPem: string,
): Effect.Effect<boolean, Ed25519Error> =>
  attempt(() => {
    const key = publicKeyFromPem(publicKeyPem);
    // RFC 8032 to the letter; the relaxed rules let some signatures be written in several ways.
    return signature.length === 64 && ed25519.verify(signature, message, key, { zip215: false });
  });

export const verifyEd25519Base64Url = (
  signature: string,
  message: Uint8Array,
  publicKeyPem: string,
): Effect.Effect<boolean> =>
  attempt(() => base64UrlToBytes(signature)).pipe(
    Effect.flatMap((bytes) => verifyEd25519Pem(bytes, message, publicKeyPem)),
    Effect.orElseSucceed(() => false),
  );
