import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { Accounts } from '../account/accounts';
import type { Logins } from '../account/logins';
import { SAMPLE_FILES, sampleFile } from '../host/sample/files';
import type { HostRegistry } from '../host-registry';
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
  for (const { members, runs, logo, ...host } of Object.values<HostSample>(HOSTS)) {
    registry.add({
      ...host,
      logoKey: logo ? randomUUID() : null,
      logo: logo && SAMPLE_FILES.includes(logo) ? pictureOf(logo) : null,
      signalUrl,
      members: Object.entries<TeamRole>(members).map(([email, role]) => ({
        membershipId: randomUUID(),
        userId: accounts.withEmail(email).userId,
        role,
        status: 'active',
        createdAt: Date.now(),
      })),
    });
  }
}

function pictureOf(name: string) {
  const { path, mimeType } = sampleFile(name);
  return { mimeType, bytes: new Uint8Array(readFileSync(path)) };
}
