/*
 * Fills the empty stores of a new platform with the sample accounts, hosts and invitations.
 * Accounts come before hosts, because a host's members are given by address and must be turned
 * into user ids. Ids and times are made on each run, while the hosts' own ids stay fixed.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { Accounts } from '../account/accounts';
import type { Invites } from '../account/invites';
import type { Logins } from '../account/logins';
import { SAMPLE_FILES, sampleFile } from '../host/sample/files';
import type { HostMember, HostRegistry } from '../host-registry';
import { ACCOUNTS } from './accounts';
import { HOSTS, type HostSample } from './hosts';

export function addSamples(
  accounts: Accounts,
  logins: Logins,
  registry: HostRegistry,
  signalUrl: string,
): void {
  for (const sample of ACCOUNTS) {
    const account = accounts.withEmail(sample.email);
    account.name = sample.name;
    if ('photo' in sample) {
      account.photo = { id: randomUUID(), ...pictureOf(sample.photo) };
    }
    if ('desktop' in sample) {
      logins.begin(account.userId, { id: randomUUID(), name: sample.desktop, kind: 'desktop' });
    }
  }
  for (const { members, former, runs, logo, ...host } of Object.values<HostSample>(HOSTS)) {
    const memberOf = ([email, role]: [string, TeamRole]): HostMember => ({
      membershipId: randomUUID(),
      userId: accounts.withEmail(email).userId,
      role,
      status: email === former ? 'revoked' : 'active',
      createdAt: Date.now(),
    });
    const all: [string, TeamRole][] = Object.entries(members);
    // The former member stands apart in the sample but becomes a membership like the rest, only
    // revoked. The studio thus gets ten: nine active ones and one revoked.
    if (former) all.push([former, 'member']);
    // A logo whose file is not among the samples still gets a key, but no picture, so the host
    // claims a logo that can't be loaded. Without a name, both are null.
    registry.add({
      ...host,
      logoKey: logo ? randomUUID() : null,
      logo: logo && SAMPLE_FILES.includes(logo) ? pictureOf(logo) : null,
      signalUrl,
      members: all.map(memberOf),
    });
  }
}

const DAY_MS = 24 * 3_600_000;

/** One of each kind, as an administrator of the studio would find them. */
export function addInvitations(invites: Invites): void {
  const { hostId } = HOSTS.studio;
  const now = Date.now();
  invites.issue({ hostId, role: 'member', email: 'lotte@example.com' });
  invites.issue({ hostId, role: 'admin' });
  invites.issue({ hostId, role: 'member', permanent: true, useCount: 4, usedAt: now - DAY_MS });
  invites.issue({ hostId, role: 'member', usedAt: now - DAY_MS, useCount: 1 });
  invites.issue({ hostId, role: 'member', email: 'late@example.com', expiresAt: now - DAY_MS });
  invites.issue({ hostId, role: 'member', revokedAt: now - DAY_MS });
}

function pictureOf(name: string) {
  const { path, mimeType } = sampleFile(name);
  return { mimeType, bytes: new Uint8Array(readFileSync(path)) };
}
