/*
 * Plays the native objects of the crypto library with Node's own crypto. The app hands over plain
 * ArrayBuffers and gets plain ones back, so bytes and buffer convert at the edges. Raw Ed25519
 * keys are framed before Node can read them. HYBRID_OBJECTS makes a new object for each call, so
 * two hashes or two key handles share no state.
 */
import {
  createHash,
  createPrivateKey,
  createPublicKey,
  type Hash,
  type KeyObject,
  pbkdf2Sync,
  randomFillSync,
  sign,
  verify,
} from 'node:crypto';
import type { ModuleBody } from '../native-modules';

// What stands before a raw Ed25519 key in its standard frame.
const SECRET_FRAME = Buffer.from('302e020100300506032b657004220420', 'hex');
const PUBLIC_FRAME = Buffer.from('302a300506032b6570032100', 'hex');

const bytes = (buffer: ArrayBuffer) => new Uint8Array(buffer);
/**
 * Copies on purpose: a Node Buffer may be a view into a larger shared pool, whose whole memory its
 * own .buffer would give away.
 */
const buffer = (data: Uint8Array) => Uint8Array.from(data).buffer;

const secretKey = (raw: ArrayBuffer): KeyObject =>
  createPrivateKey({
    key: Buffer.concat([SECRET_FRAME, bytes(raw)]),
    format: 'der',
    type: 'pkcs8',
  });

const publicKey = (raw: ArrayBuffer): KeyObject =>
  createPublicKey({ key: Buffer.concat([PUBLIC_FRAME, bytes(raw)]), format: 'der', type: 'spki' });

function hash(): ModuleBody {
  // Set by createHash, which must come before update and digest. After digest, a new createHash is
  // needed.
  let running: Hash;
  return {
    createHash(algorithm: string) {
      running = createHash(algorithm);
    },
    update: (data: ArrayBuffer | string) =>
      void running.update(typeof data === 'string' ? data : bytes(data)),
    digest: () => buffer(running.digest()),
  };
}

const edKeyPair = (): ModuleBody => ({
  setCurve(curve: string) {
    if (curve !== 'ed25519') throw new Error(`The curve ${curve} is not played.`);
  },
  // The algorithm is null because Ed25519 does its own hashing.
  signSync: (message: ArrayBuffer, key: ArrayBuffer) =>
    buffer(sign(null, bytes(message), secretKey(key))),
  verifySync: (signature: ArrayBuffer, message: ArrayBuffer, key: ArrayBuffer) =>
    verify(null, bytes(message), publicKey(key), bytes(signature)),
});

function keyObjectHandle(): ModuleBody {
  let key: KeyObject;
  return {
    initRawPrivate(_: string, raw: ArrayBuffer) {
      key = secretKey(raw);
      return true;
    },
    exportRawPublic() {
      const framed = createPublicKey(key).export({ format: 'der', type: 'spki' });
      // Cuts the frame off again: of 44 bytes, the 12 of the frame go and the raw 32 of the key
      // stay.
      return buffer(framed.subarray(PUBLIC_FRAME.length));
    },
  };
}

const derive = (
  password: ArrayBuffer,
  salt: ArrayBuffer,
  iterations: number,
  length: number,
  digest: string,
) => buffer(pbkdf2Sync(bytes(password), bytes(salt), iterations, length, digest));

/** The objects of the crypto library, by the names that it makes them by. */
export const HYBRID_OBJECTS: Readonly<Record<string, () => ModuleBody>> = {
  EdKeyPair: edKeyPair,
  Hash: hash,
  KeyObjectHandle: keyObjectHandle,
  Pbkdf2: () => ({ pbkdf2: derive, pbkdf2Sync: derive }),
  Random: () => ({
    randomFillSync: (into: ArrayBuffer, offset: number, size: number) => {
      // Fills the caller's own memory through a view, with offset and size in bytes. A copy here
      // would leave the caller's buffer unfilled.
      randomFillSync(bytes(into), offset, size);
      return into;
    },
  }),
};
