/*
 * Checks which public key a client settles on for a host, by listing hosts from a scripted account
 * service through a directory client. Generated identities sign the handovers and the Ed25519
 * verifier checks them, so forged signatures can be tried too. The clients of one test share a key
 * store, so a new client stands for a later start that remembers the earlier decisions; each test
 * begins with an empty store.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  type HostKeyHandover,
  hostKeyHandoverStatement,
} from '#/contracts/links/host-key-handover';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { createHostIdentity, type HostIdentity } from '../../../dev/host-identity';
import { verifyEd25519Base64Url } from '../peer/ed25519';
import type { RemoteHost } from './directory-records';
import { createMemoryHostKeyStore, type HostKeyStore } from './host-key-trust';
import { RemoteTeamDirectoryClient } from './remote-team-directory';
import { runTeamEffect } from './run-team-effect';
import {
  type ScriptedAccountService,
  scriptedAccountService,
} from './testing/scripted-account-service';

const [first, second, third] = [createHostIdentity(), createHostIdentity(), createHostIdentity()];

let service: ScriptedAccountService;
let hostKeys: HostKeyStore;

beforeEach(() => {
  service = scriptedAccountService();
  hostKeys = createMemoryHostKeyStore();
});

/**
 * Both keys sign the same statement: the old one names its successor, and the new one shows that
 * its private half is held. The host id is fixed, so a handover made here fits only records of
 * 'host'.
 */
function handover(from: HostIdentity, to: HostIdentity, issuedAt = 1): HostKeyHandover {
  const change = {
    hostId: 'host',
    issuedAt,
    previousPublicKey: from.publicKey,
    publicKey: to.publicKey,
  };
  const statement = hostKeyHandoverStatement(change);
  return { ...change, previousSignature: from.sign(statement), signature: to.sign(statement) };
}

const record = (hostId: string, identity: HostIdentity, keyHandovers: HostKeyHandover[] = []) => ({
  hostId,
  name: 'Studio',
  logoKey: null,
  membershipId: 'm',
  role: 'owner',
  devicePublicKey: identity.publicKey,
  keyHandovers,
});

/**
 * The pairing gets no id of its own here. Tests that need a new pairing with the same host pass
 * another token.
 */
function client(token = 'token', pairedWith?: HostIdentity): RemoteTeamDirectoryClient {
  return new RemoteTeamDirectoryClient({
    apiUrl: 'https://account.test',
    token,
    fetch: service.fetch,
    hostKeys,
    verifyHostKeySignature: verifyEd25519Base64Url,
    pairedHost: pairedWith && {
      hostId: 'host',
      fingerprint: remoteHostFingerprint(pairedWith.publicKey),
    },
  });
}

/** The hosts as the service lists them, to a client that may have been paired. */
async function list(
  directory: RemoteTeamDirectoryClient,
  ...hosts: ReturnType<typeof record>[]
): Promise<RemoteHost[]> {
  // Replaces the earlier answer, so that one test can list the same host with different keys in
  // turn.
  service.answers['GET /v2/remote/hosts/'] = { body: { hosts } };
  return runTeamEffect(directory.listHosts());
}

const keyOf = ([host]: RemoteHost[]) => host?.devicePublicKey;

test('the first key stays until signed handovers lead to another', async () => {
  expect(keyOf(await list(client(), record('host', first)))).toBe(first.publicKey);
  expect(keyOf(await list(client(), record('host', second)))).toBe(first.publicKey);

  // The old key's signature is right, but the new key's signature comes from a statement about
  // another change, so the step does not hold.
  const forged = { ...handover(first, second), signature: handover(second, third).signature };
  expect(keyOf(await list(client(), record('host', second, [forged])))).toBe(first.publicKey);

  // The stored key is the first and the listed one the third, so both steps are needed. The time
  // reported is that of the step that leads to the third key: 7, not 5.
  const chain = [handover(first, second, 5), handover(second, third, 7)];
  const moved = await list(client(), record('host', third, chain));
  expect(moved).toMatchObject([{ devicePublicKey: third.publicKey, keyChangedAt: 7 }]);
  expect(await hostKeys.get('host')).toBe(third.publicKey);
});

test('a host that lost its key can be paired again', async () => {
  await list(client('old'), record('host', first));
  // Whoever has the old key now must not pass for the host.
  expect(keyOf(await list(client('new', second), record('host', first)))).toBe('');
  // The refusal above recorded no pairing, so the new link still outranks the stored key, and the
  // second key replaces the first.
  expect(keyOf(await list(client('new', second), record('host', second)))).toBe(second.publicKey);
  expect(await hostKeys.get('host')).toBe(second.publicKey);
});

test('a key that the host has left behind does not come back with the old link', async () => {
  await list(client('token', first), record('host', first));
  await list(client('token', first), record('host', second, [handover(first, second)]));
  // This pairing was recorded by the first listing and has had its say. The stored second key now
  // counts, and no handover leads from it back to the first.
  expect(keyOf(await list(client('token', first), record('host', first)))).toBe(second.publicKey);
  // The host itself shows the key again, after a restored backup perhaps.
  expect(keyOf(await list(client('again', first), record('host', first)))).toBe(first.publicKey);
});

test('a host other than the paired one is listed without a key, beside the rest', async () => {
  const directory = client('token', first);
  const listed = await list(directory, record('host', second), record('other', third));
  expect(listed.map(({ devicePublicKey }) => devicePublicKey)).toEqual(['', third.publicKey]);
  // A refused key is not stored, so the right one can still be accepted by the next listing.
  expect(await hostKeys.get('host')).toBeNull();
  expect(keyOf(await list(directory, record('host', first)))).toBe(first.publicKey);
});

test('of two keys at the same time, only one becomes the first', async () => {
  const keys = new Map<string, string>();
  // A store whose reads and writes both take a turn of the event loop. Two decisions running side
  // by side would both read null and each accept its own key; the lock makes the second one wait
  // until the first key is stored.
  hostKeys = {
    ...createMemoryHostKeyStore(),
    async get(hostId) {
      // The value is read before the wait, so a write in the meantime would go unnoticed.
      const key = keys.get(hostId) ?? null;
      await new Promise((resolve) => setTimeout(resolve));
      return key;
    },
    async set(hostId, publicKey) {
      await new Promise((resolve) => setTimeout(resolve));
      keys.set(hostId, publicKey);
    },
  };
  const hosts = await list(client(), record('host', first), record('host', second));
  expect(hosts.map((host) => host.devicePublicKey)).toEqual([first.publicKey, first.publicKey]);
});
