import { ed25519 } from '@noble/curves/ed25519.js';
import * as Effect from 'effect/Effect';
import { describe, expect, test, vi } from 'vitest';
import { bytesToBase64, bytesToBase64Url } from '#/contracts/values/base64';
import {
  createEd25519Identity,
  signEd25519,
  verifyEd25519Base64Url,
  verifyEd25519Pem,
} from '#/team-client/peer/ed25519';

/** Takes and gives what the native half of a phone's library does, with the rules of its OpenSSL. */
const natives = vi.hoisted(() => {
  const read = (buffer: ArrayBuffer) => {
    // A typed array fails here, so the phone module has to hand over buffers and not views.
    if (!(buffer instanceof ArrayBuffer)) throw new Error('This is not an ArrayBuffer.');
    return new Uint8Array(buffer);
  };
  // One secret serves every `KeyObjectHandle`, since the mock gives out the same object each time.
  // `initRawPrivate` must come before `exportRawPublic`.
  let secret = new Uint8Array();
  return {
    EdKeyPair: {
      setCurve() {},
      signSync: (message: ArrayBuffer, key: ArrayBuffer) =>
        ed25519.sign(read(message), read(key)).buffer,
      /** Looks closely at the point in the signature, and not at all at the key. */
      verifySync(signature: ArrayBuffer, message: ArrayBuffer, key: ArrayBuffer) {
        // A signature is 64 bytes: an encoded point in the first 32, then a number.
        const point = read(signature).subarray(0, 32);
        // `zip215` lets through unusual encodings and weak keys. Encoding the point again and
        // comparing it with the bytes received then refuses a point written in a second way, while
        // the key gets no such check.
        return (
          ed25519.verify(read(signature), read(message), read(key), { zip215: true }) &&
          Buffer.compare(ed25519.Point.fromBytes(point, true).toBytes(), point) === 0
        );
      },
    },
    KeyObjectHandle: {
      initRawPrivate(_type: string, key: ArrayBuffer) {
        secret = read(key);
      },
      exportRawPublic: () => ed25519.getPublicKey(secret).buffer,
    },
  };
});

// Vitest moves this call above the imports, so the factory can use `natives` only because
// `vi.hoisted` moves that up too.
vi.mock('react-native-nitro-modules', () => ({
  NitroModules: { createHybridObject: (name: keyof typeof natives) => natives[name] },
}));

const phone = await import('./ed25519.ts');
const browser = await import('./ed25519.web.ts');

const bytes = (hexadecimal: string) => Uint8Array.from(Buffer.from(hexadecimal, 'hex'));

// The second example of RFC 8032.
const SECRET = bytes('4ccd089b28ff96da9db6c346ec114e0f5b8a319f35aba624da8cf6ed4fb8a6fb');
const MESSAGE = bytes('72');
const SIGNATURE = bytes(
  '92a009a9f0d4cab8720e820b5f642540a2b27b5416503f8fb3762223ebdb69da' +
    '085ac1e43e15996e458f3613d0f11d8c387b2eaeb4302aeeb00d291612bb0c00',
);
const KEY = 'MCowBQYDK2VwAyEAPUAXw+hDiVqStwqnTRt+vJyYLM8uxJaMwM1V8Sr0Zgw=';
/**
 * The identity is compared with this text exactly: the body on one line, and no line break after
 * the frame.
 */
const pem = (body: string) => `-----BEGIN PUBLIC KEY-----\n${body}\n-----END PUBLIC KEY-----`;

/** The neutral point, and a second way to write it. */
const NEUTRAL = bytes(`01${'00'.repeat(31)}`);
/**
 * Coordinates count modulo p = 2^255 - 19, lowest byte first. These bytes are p + 1, which is 1
 * again, the coordinate of the neutral point.
 */
const NEUTRAL_AGAIN = bytes(`ee${'ff'.repeat(30)}7f`);
/**
 * The twelve bytes are the DER header of an Ed25519 public key, the same that `KEY` begins with;
 * with the 32 of the point they make 44.
 */
const keyOf = (point: Uint8Array) =>
  pem(bytesToBase64(Uint8Array.of(...bytes('302a300506032b6570032100'), ...point)));

describe.each([
  ['a phone', phone],
  ['a browser', browser],
])('on %s', (_, { ed25519: curve }) => {
  test('keys and signatures are those of the standard', async () => {
    const identity = await Effect.runPromise(createEd25519Identity(() => SECRET, curve));
    expect(identity).toEqual({ secretKey: SECRET, publicKeyPem: pem(KEY) });
    expect(await Effect.runPromise(signEd25519(MESSAGE, SECRET, curve))).toEqual(SIGNATURE);
    const short = createEd25519Identity(() => SECRET.subarray(1), curve);
    await expect(Effect.runPromise(short)).rejects.toThrow(/invalid Ed25519 secret key/);
  });

  // `null` marks a key that has to be refused with an error. Cutting four characters leaves proper
  // base64 of 42 bytes instead of 44, and "Vu" for "Vw" changes the last byte of the algorithm's
  // identifier from 0x70 to 0x6e, which is X25519.
  test.each([
    ['as it is written', pem(KEY), true],
    ['with other line breaks', ` ${pem(`${KEY.slice(0, 20)} \r\n${KEY.slice(20)}`)}\r\n`, true],
    ['of another length', pem(KEY.slice(0, -4)), null],
    ['of another kind', pem(`MCowBQYDK2Vu${KEY.slice(12)}`), null],
    ['that is no base64', pem(KEY.replace('+', '!')), null],
    ['without its frame', KEY, null],
  ])('a public key %s', async (_, key, isVerified) => {
    const verified = Effect.runPromise(verifyEd25519Pem(SIGNATURE, MESSAGE, key, curve));
    if (isVerified === null) {
      await expect(verified).rejects.toThrow('The server returned an invalid Ed25519 public key.');
    } else {
      expect(await verified).toBe(isVerified);
    }
  });

  // The reversed signature still has 64 bytes, so it fails in the calculation; the other two bad
  // ones fail by their form. None may throw.
  test.each([
    ['right', bytesToBase64Url(SIGNATURE), true],
    ['of another message', bytesToBase64Url(SIGNATURE.toReversed()), false],
    ['cut off', bytesToBase64Url(SIGNATURE.subarray(1)), false],
    ['unreadable', '!', false],
  ])('a signature that is %s', async (_, signature, isVerified) => {
    expect(
      await Effect.runPromise(verifyEd25519Base64Url(signature, MESSAGE, pem(KEY), curve)),
    ).toBe(isVerified);
  });

  // Relaxed rules take all of these. The first two fit any message whatever.
  test.each([
    ['by a key that anybody can sign with', [NEUTRAL, new Uint8Array(32)], keyOf(NEUTRAL)],
    ['by such a key in disguise', [NEUTRAL, new Uint8Array(32)], keyOf(NEUTRAL_AGAIN)],
    [
      'written in a second way',
      [NEUTRAL_AGAIN, bytes('0a0403c78756704394a791302d07acbdf846e02e6371010b73f9c021313bde01')],
      pem(KEY),
    ],
  ])('a signature %s proves nothing', async (_, parts, key) => {
    // With a neutral key, a neutral point and the number 0, both sides of the equation are neutral
    // whatever the message hashes to. The mocked phone library accepts the first two cases, so on
    // a phone their refusal has to come from the code above the curve. The third has a proper key
    // and fails by the encoding of its point.
    const signature = Uint8Array.from(parts.flatMap((part) => [...part]));
    expect(await Effect.runPromise(verifyEd25519Pem(signature, MESSAGE, key, curve))).toBe(false);
  });
});
