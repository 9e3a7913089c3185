import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useLinkStatus } from './use-link-status';
import { useServer } from './use-server';

export type HostCapability = 'supported' | 'unsupported' | 'unknown';

/** Whether the server can do something. Nobody knows while its link is not online: it may come back updated. */
export function useHostCapability(serverId: string, capability: string): HostCapability {
  const { phase, capabilities } = useLinkStatus(serverId);
  if (phase !== 'online') return 'unknown';
  return capabilities.includes(capability) ? 'supported' : 'unsupported';
}

/**
 * Whether the user may see and change what only owners and admins do. What a server could do before it went
 * away holds: it is most likely back in a moment.
 */
export function useAdminFeature(serverId: string, capability: string): boolean {
  const { capabilities } = useLinkStatus(serverId);
  return canAdministerServer(useServer(serverId)?.role) && capabilities.includes(capability);
}
