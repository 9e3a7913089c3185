/*
 * Does Ed25519 with the phone's native objects, behind the `Ed25519Curve` interface. Every call
 * makes a native object of its own, so no key stays behind for the next one, and every argument
 * passes through `wholeBuffer`, because the native methods take buffers and not views.
 */
import { NitroModules } from 'react-native-nitro-modules';
import type { EdKeyPair } from 'react-native-quick-crypto/lib/typescript/specs/edKeyPair.nitro';
import type { KeyObjectHandle } from 'react-native-quick-crypto/lib/typescript/specs/keyObjectHandle.nitro';
import type { Ed25519Curve } from '#/team-client/peer/device/ed25519-curve';
import { wholeBuffer } from './whole-buffer';

function createCurve(): EdKeyPair {
  const curve = NitroModules.createHybridObject<EdKeyPair>('EdKeyPair');
  curve.setCurve('ed25519');
  return curve;
}

export const ed25519: Ed25519Curve = {
  publicKeyOf(secretKey) {
    // A key pair only tells the public key of a secret that it has drawn itself.
    const key = NitroModules.createHybridObject<KeyObjectHandle>('KeyObjectHandle');
    // The handle must hold the secret before it can export the public key.
    key.initRawPrivate('ed25519', wholeBuffer(secretKey));
    return new Uint8Array(key.exportRawPublic());
  },
  sign: (message, secretKey) =>
    new Uint8Array(createCurve().signSync(wholeBuffer(message), wholeBuffer(secretKey))),
  verify: (signature, message, publicKey) =>
    createCurve().verifySync(wholeBuffer(signature), wholeBuffer(message), wholeBuffer(publicKey)),
};
