import { randomUUID } from 'node:crypto';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { Accounts } from '../account/accounts';
import type { Logins } from '../account/logins';
import type { HostRegistry } from '../host-registry';
import { ACCOUNTS } from './accounts';
import { HOSTS } from './hosts';

export function addSamples(
  accounts: Accounts,
  logins: Logins,
  registry: HostRegistry,
  signalUrl: string,
): void {
  for (const sample of ACCOUNTS) {
    const account = accounts.withEmail(sample.email);
    account.name = sample.name;
    if ('desktop' in sample) {
      logins.begin(account.userId, { id: randomUUID(), name: sample.desktop, kind: 'desktop' });
    }
  }
  for (const { members, runs, ...host } of Object.values(HOSTS)) {
    registry.add({
      ...host,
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
