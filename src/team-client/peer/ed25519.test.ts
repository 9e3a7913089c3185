/*
 * Holds key creation, signing and both ways of verifying against a published example, with the
 * script curve that is the default. Two tables then vary one input at a time: first the text of
 * the public key, then the text of the signature.
 */
import * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import { bytesToBase64Url } from '#/contracts/values/base64';
import {
  createEd25519Identity,
  signEd25519,
  verifyEd25519Base64Url,
  verifyEd25519Pem,
} from './ed25519';

const bytes = (hexadecimal: string) => Uint8Array.from(Buffer.from(hexadecimal, 'hex'));

// The second example of RFC 8032.
const SECRET = bytes('4ccd089b28ff96da9db6c346ec114e0f5b8a319f35aba624da8cf6ed4fb8a6fb');
const MESSAGE = bytes('72');
const SIGNATURE = bytes(
  '92a009a9f0d4cab8720e820b5f642540a2b27b5416503f8fb3762223ebdb69da' +
    '085ac1e43e15996e458f3613d0f11d8c387b2eaeb4302aeeb00d291612bb0c00',
);
const KEY = 'MCowBQYDK2VwAyEAPUAXw+hDiVqStwqnTRt+vJyYLM8uxJaMwM1V8Sr0Zgw=';
const pem = (body: string) => `-----BEGIN PUBLIC KEY-----\n${body}\n-----END PUBLIC KEY-----`;

test('keys and signatures are those of the standard', async () => {
  const identity = await Effect.runPromise(createEd25519Identity(() => SECRET));
  expect(identity).toEqual({ secretKey: SECRET, publicKeyPem: pem(KEY) });
  expect(await Effect.runPromise(signEd25519(MESSAGE, SECRET))).toEqual(SIGNATURE);
  // Leaves 31 bytes, which the length check refuses before the curve sees them.
  const short = createEd25519Identity(() => SECRET.subarray(1));
  await expect(Effect.runPromise(short)).rejects.toThrow(/invalid Ed25519 secret key/);
});

// Null stands for an effect that fails, as opposed to one that gives false. Cutting four
// characters leaves 42 bytes instead of 44, and the key of another kind differs only within the
// prefix.
test.each([
  ['as it is written', pem(KEY), true],
  ['with other line breaks', ` ${pem(`${KEY.slice(0, 20)} \r\n${KEY.slice(20)}`)}\r\n`, true],
  ['of another length', pem(KEY.slice(0, -4)), null],
  ['of another kind', pem(`MCowBQYDK2Vu${KEY.slice(12)}`), null],
  ['that is no base64', pem(KEY.replace('+', '!')), null],
  ['without its frame', KEY, null],
])('a public key %s', async (_, key, isVerified) => {
  const verified = Effect.runPromise(verifyEd25519Pem(SIGNATURE, MESSAGE, key));
  if (isVerified === null) {
    await expect(verified).rejects.toThrow('The server returned an invalid Ed25519 public key.');
  } else {
    expect(await verified).toBe(isVerified);
  }
});

// The reversed signature still has 64 bytes, so its length does not give it away. The cut one has
// 63, and the last cannot be decoded; both give false instead of failing.
test.each([
  ['right', bytesToBase64Url(SIGNATURE), true],
  ['of another message', bytesToBase64Url(SIGNATURE.toReversed()), false],
  ['cut off', bytesToBase64Url(SIGNATURE.subarray(1)), false],
  ['unreadable', '!', false],
])('a signature that is %s', async (_, signature, isVerified) => {
  expect(await Effect.runPromise(verifyEd25519Base64Url(signature, MESSAGE, pem(KEY)))).toBe(
    isVerified,
  );
});
