/*
 * Creates a development host for each registered host that has sample content and returns them by
 * host id. The sessions, the account lookup and the push service are shared by all of them, while
 * each gets its own callback for telling its members of a change.
 */
import type { HostRegistry } from '../host-registry';
import type { PushService } from '../push-service';
import type { RemoteSessions } from '../remote-sessions';
import type { AccountNotice } from '../signal/signal-server';
import { DevelopmentHost, type HostAccount } from './host';
import { CONTENTS } from './sample/contents';

/** Starts every registered host that has something to show. */
export function startHosts(
  registry: HostRegistry,
  sessions: RemoteSessions,
  accountOf: (userId: string) => HostAccount,
  notify: (userId: string, notice: AccountNotice) => void,
  pushService: PushService,
): Map<string, DevelopmentHost> {
  const hosts = new Map<string, DevelopmentHost>();
  for (const registered of registry.all()) {
    const { hostId } = registered;
    const content = CONTENTS.get(hostId);
    // A registered host without content is left out of the map, so a lookup by its id can find
    // nothing.
    if (!content) continue;
    // Goes through the members when it is called, not when the host starts.
    const tellAccounts = () => {
      for (const { userId } of registered.members) notify(userId, 'account-servers-changed');
    };
    const host = new DevelopmentHost(
      registered,
      sessions,
      content,
      accountOf,
      tellAccounts,
      pushService,
    );
    hosts.set(hostId, host);
  }
  return hosts;
}
