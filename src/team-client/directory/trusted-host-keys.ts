import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import type { HostKeyStore } from './host-key-trust';

/** The phone's secure store. */
export type HostKeyStorage = {
  getItemAsync(key: string): Promise<string | null>;
  setItemAsync(key: string, text: string): Promise<void>;
};

/**
 * The keys that an account trusts its hosts by. They stay when the account signs out, and no other
 * account on this phone sees them. All their entries begin with the prefix.
 */
export function trustedHostKeys(
  apiUrl: string,
  userId: string,
  storage: HostKeyStorage,
  keyPrefix: string,
): HostKeyStore {
  const account = remoteHostFingerprint(JSON.stringify([new URL(apiUrl).origin, userId]));
  const keyEntry = (hostId: string) => `${keyPrefix}.${account}.${remoteHostFingerprint(hostId)}`;
  const pairingEntry = (hostId: string) => `${keyEntry(hostId)}.pairing`;
  return {
    get: (hostId) => storage.getItemAsync(keyEntry(hostId)),
    set: (hostId, publicKey) => storage.setItemAsync(keyEntry(hostId), publicKey),
    getPairing: (hostId) => storage.getItemAsync(pairingEntry(hostId)),
    setPairing: (hostId, pairing) => storage.setItemAsync(pairingEntry(hostId), pairing),
  };
}
