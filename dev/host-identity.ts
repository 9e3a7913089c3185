import { generateKeyPairSync, sign } from 'node:crypto';
import { bytesToBase64Url } from '#/contracts/values/base64';

/** The Ed25519 key of a host. It lives as long as the platform: nothing is written to disk. */
export type HostIdentity = {
  /** SPKI in PEM form, as the account service lists it. */
  publicKey: string;
  /** Signs the UTF-8 bytes of the text; the signature is base64url without padding. */
  sign(text: string): string;
};

export function createHostIdentity(): HostIdentity {
  const { publicKey, privateKey } = generateKeyPairSync('ed25519');
  return {
    publicKey: String(publicKey.export({ type: 'spki', format: 'pem' })).trim(),
    sign: (text) => bytesToBase64Url(sign(null, Buffer.from(text), privateKey)),
  };
}
