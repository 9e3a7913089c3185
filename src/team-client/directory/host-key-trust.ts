import * as Effect from 'effect/Effect';
import * as Semaphore from 'effect/Semaphore';
import {
  followHostKeyHandovers,
  type HostKeyHandover,
  hostKeyChangedAt,
  type VerifySignature,
} from '#/contracts/links/host-key-handover';
import {
  type MobileConnectHostBinding,
  remoteHostFingerprint,
} from '#/contracts/links/mobile-connect';
import { type RemoteDirectoryOperationError, toDirectoryFailure } from './directory-error';

/** Where an account's trust in its hosts is kept. */
export type HostKeyStore = {
  /** The public key that the host has to prove. */
  get(hostId: string): Promise<string | null>;
  set(hostId: string, publicKey: string): Promise<void>;
  /** The pairing that has decided about the host's key last. */
  getPairing(hostId: string): Promise<string | null>;
  setPairing(hostId: string, pairing: string): Promise<void>;
};

/** What somebody else says of a host's key, and nobody has checked yet. */
export type AdvertisedKey = {
  hostId: string;
  publicKey: string;
  handovers: readonly HostKeyHandover[];
};

type Decision<Value> = Effect.Effect<Value, RemoteDirectoryOperationError>;

export type HostKeyTrust = {
  /**
   * Gives the key to trust: the first one seen, and after it only one that signed handovers lead to.
   * Null when the phone was paired with another host than this.
   */
  trust(advertised: AdvertisedKey): Decision<string | null>;
  /** Whether the key has the fingerprint, or signed handovers lead from there to it. */
  belongsTo(fingerprint: string, advertised: AdvertisedKey): Decision<boolean>;
  /** When the host moved to the key; null if no valid handover tells. */
  changedAt(key: AdvertisedKey): Decision<number | null>;
};

/** `id` tells this pairing from an earlier one with the same host. */
export type HostPairing = MobileConnectHostBinding & { id: string };

export function createMemoryHostKeyStore(): HostKeyStore {
  const keys = new Map<string, string>();
  const pairings = new Map<string, string>();
  return {
    get: async (hostId) => keys.get(hostId) ?? null,
    set: async (hostId, publicKey) => void keys.set(hostId, publicKey),
    getPairing: async (hostId) => pairings.get(hostId) ?? null,
    setPairing: async (hostId, pairing) => void pairings.set(hostId, pairing),
  };
}

const decision = <Value>(decide: () => Promise<Value>): Decision<Value> =>
  Effect.tryPromise({ try: decide, catch: toDirectoryFailure });

export function createHostKeyTrust(
  store: HostKeyStore,
  verify: VerifySignature,
  pairing: HostPairing | null,
): HostKeyTrust {
  const lock = Semaphore.makeUnsafe(1);

  const belongsTo = (trustedFingerprint: string, advertised: AdvertisedKey) =>
    followHostKeyHandovers({
      ...advertised,
      advertisedPublicKey: advertised.publicKey,
      trustedFingerprint,
      verify,
    });

  async function trust(advertised: AdvertisedKey): Promise<string | null> {
    const { hostId, publicKey } = advertised;
    const stored = await store.get(hostId);

    // The link came from the host itself, so it outranks what the phone knew before: the host may
    // have lost its old key. It does so only once. Later on, a key that the host has left behind must
    // not come back because the link still names it.
    if (
      pairing?.hostId === hostId &&
      (stored === null || (await store.getPairing(hostId)) !== pairing.id)
    ) {
      if (await belongsTo(pairing.fingerprint, advertised)) {
        await store.set(hostId, publicKey);
        await store.setPairing(hostId, pairing.id);
        return publicKey;
      }
      const isPaired =
        stored !== null &&
        (await belongsTo(pairing.fingerprint, { ...advertised, publicKey: stored }));
      return isPaired ? stored : null;
    }

    if (stored === publicKey) return stored;
    if (stored !== null && !(await belongsTo(remoteHostFingerprint(stored), advertised))) {
      return stored;
    }
    await store.set(hostId, publicKey);
    return publicKey;
  }

  return {
    // One at a time and each to its end: the next one has to see what this one stores.
    trust: (advertised) =>
      lock.withPermit(Effect.uninterruptible(decision(() => trust(advertised)))),
    belongsTo: (fingerprint, advertised) => decision(() => belongsTo(fingerprint, advertised)),
    changedAt: (key) => decision(() => hostKeyChangedAt({ ...key, verify })),
  };
}
