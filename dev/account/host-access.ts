import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { anyOf } from '#/contracts/values/record-guard';
import type { HostMember, RegisteredHost } from '../host-registry';
import type { AccountService } from './account-service';
import { Refusal } from './refusal';

/** A host has one owner, for good. */
export const isGivenRole = anyOf(['admin', 'member'] as const);

type HostAccess = { host: RegisteredHost; member: HostMember };

/** The host as the user may see it; refused when the user is no member, or no longer. */
export function accessOf({ registry }: AccountService, hostId: string, userId: string): HostAccess {
  const host = registry.get(hostId);
  const member = host?.members.find((one) => one.userId === userId);
  if (!host || !member) throw new Refusal(404, 'host_not_found', 'This server is not known.');
  if (member.status === 'revoked') {
    throw new Refusal(403, 'membership_not_found', 'You are no longer a member of this server.');
  }
  return { host, member };
}

export function adminAccessOf(service: AccountService, hostId: string, userId: string): HostAccess {
  const access = accessOf(service, hostId, userId);
  if (!canAdministerServer(access.member.role)) throw notAllowed();
  return access;
}

export const notAllowed = () =>
  new Refusal(403, 'permission_denied', 'Your role on this server does not allow this.');
