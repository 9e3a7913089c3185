import type { HostRegistry } from '../host-registry';
import type { RemoteSessions } from '../remote-sessions';
import { DevelopmentHost, type HostAccount } from './host';
import { CONTENTS } from './sample/contents';

/** Starts every registered host that has something to show. */
export function startHosts(
  registry: HostRegistry,
  sessions: RemoteSessions,
  accountOf: (userId: string) => HostAccount,
): Map<string, DevelopmentHost> {
  const hosts = new Map<string, DevelopmentHost>();
  for (const registered of registry.all()) {
    const { hostId } = registered;
    const content = CONTENTS.get(hostId);
    if (content) hosts.set(hostId, new DevelopmentHost(registered, sessions, content, accountOf));
  }
  return hosts;
}
