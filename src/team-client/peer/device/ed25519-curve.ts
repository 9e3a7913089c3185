import { ed25519 } from '@noble/curves/ed25519.js';

/** Ed25519 on keys of 32 bytes, as RFC 8032 has it; `../ed25519` says which keys are taken. */
export type Ed25519Curve = {
  publicKeyOf(secretKey: Uint8Array): Uint8Array;
  sign(message: Uint8Array, secretKey: Uint8Array): Uint8Array;
  /** False for a signature that is written in another way than the standard's. */
  verify(signature: Uint8Array, message: Uint8Array, publicKey: Uint8Array): boolean;
};

/** Runs everywhere. A phone's own is some hundred times faster there. */
export const scriptEd25519: Ed25519Curve = {
  publicKeyOf: (secretKey) => ed25519.getPublicKey(secretKey),
  sign: (message, secretKey) => ed25519.sign(message, secretKey),
  // The relaxed rules let some signatures be written in several ways.
  verify: (signature, message, key) => ed25519.verify(signature, message, key, { zip215: false }),
};
