import type { HostRegistry } from '../host-registry';
import type { RemoteSessions } from '../remote-sessions';
import { DevelopmentHost } from './host';
import { CONTENTS } from './sample/contents';

/** Starts every registered host that has something to show. */
export function startHosts(
  registry: HostRegistry,
  sessions: RemoteSessions,
  nameOf: (userId: string) => string,
): Map<string, DevelopmentHost> {
  const hosts = new Map<string, DevelopmentHost>();
  for (const registered of registry.all()) {
    const { hostId } = registered;
    const content = CONTENTS.get(hostId);
    if (content) hosts.set(hostId, new DevelopmentHost(registered, sessions, content, nameOf));
  }
  return hosts;
}
