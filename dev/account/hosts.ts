/*
 * Lists the hosts a user belongs to and manages their members. Each handler first gets host and
 * membership through `accessOf` or `adminAccessOf`, which throw before anything has changed.
 * Changes are then written straight into the member objects, so the code counts on `registry`
 * handing out its own objects; after that the people concerned are notified and sessions that lost
 * their ground are ended.
 */
import { Hono } from 'hono';
import type { HostMember, RegisteredHost } from '../host-registry';
import { type AccountService, requireLogin } from './account-service';
import { avatarUrlOf } from './accounts';
import { accessOf, adminAccessOf, isGivenRole, notAllowed } from './host-access';
import { Refusal } from './refusal';
import { readRecord, valueIn } from './request-body';

export function hostRoutes(service: AccountService): Hono {
  const { accounts, registry, sessions, notify, membersChanged } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  routes.get('/v2/remote/hosts/', signedIn, (context) => {
    const { userId } = context.var.account;
    return context.json({
      hosts: registry.all().flatMap((host) => {
        // The empty array drops a host of which the user is no member.
        const member = registry.membership(host.hostId, userId);
        return member ? [hostRecord(host, member)] : [];
      }),
    });
  });

  routes.delete('/v2/remote/hosts/:hostId/', signedIn, (context) => {
    const { host, member } = accessOf(
      service,
      context.req.param('hostId'),
      context.var.account.userId,
    );
    // Stricter than `adminAccessOf`: an administrator is refused here, too.
    if (member.role !== 'owner') throw notAllowed();
    registry.remove(host.hostId);
    sessions.endWhere(({ hostId }) => hostId === host.hostId);
    // `host` was fetched before the removal, so its members can still be told. The loop doesn't
    // look at `status`, so revoked members hear of it as well.
    for (const { userId } of host.members) notify(userId, 'account-servers-changed');
    return context.body(null, 204);
  });

  routes.get('/v2/remote/hosts/:hostId/logo', signedIn, (context) => {
    const { host } = accessOf(service, context.req.param('hostId'), context.var.account.userId);
    const { logo } = host;
    if (!logo) throw new Refusal(404, 'logo_not_found', 'This logo is gone.');
    return context.body(logo.bytes, 200, { 'Content-Type': logo.mimeType });
  });

  routes.get('/v2/remote/hosts/:hostId/members/', signedIn, (context) => {
    const { host } = accessOf(service, context.req.param('hostId'), context.var.account.userId);
    // `userId` is taken out and not sent. Revoked members stay in the list with their `status`; a
    // member whose account is unknown is left out.
    return context.json({
      members: host.members.flatMap(({ userId, ...member }) => {
        const account = accounts.get(userId);
        if (!account) return [];
        const { email, name } = account;
        return [{ ...member, email, name, avatarUrl: avatarUrlOf(account) }];
      }),
    });
  });

  routes.patch('/v2/remote/hosts/:hostId/members/:membershipId', signedIn, async (context) => {
    const { hostId, membershipId } = context.req.param();
    const { host } = adminAccessOf(service, hostId, context.var.account.userId);
    const role = valueIn(await readRecord(context), 'role', isGivenRole);
    const target = activeMember(host, membershipId);
    // `isGivenRole` lets nobody become owner, and this line keeps the owner from becoming anything
    // else.
    if (target.role === 'owner') throw notAllowed();
    target.role = role;
    notify(target.userId, 'account-servers-changed');
    membersChanged(hostId);
    return context.body(null, 204);
  });

  /** A member leaves, or is removed by an administrator. */
  routes.delete('/v2/remote/hosts/:hostId/members/:membershipId', signedIn, (context) => {
    const { hostId, membershipId } = context.req.param();
    const { userId } = context.var.account;
    const { host, member } = accessOf(service, hostId, userId);
    const target = activeMember(host, membershipId);
    // Both come from the same `members` array, so the same object means that users remove
    // themselves, which needs no rights. A plain member who names somebody else is refused here.
    if (target !== member) adminAccessOf(service, hostId, userId);
    if (target.role === 'owner') throw notAllowed();
    // The entry stays: `accessOf` needs it to answer 403 instead of 404, and `join` revives it
    // under the same id.
    target.status = 'revoked';
    notify(target.userId, 'account-servers-changed');
    sessions.endWhere((session) => session.membershipId === membershipId);
    membersChanged(hostId);
    return context.body(null, 204);
  });

  return routes;
}

/**
 * An unknown id and a revoked member get the same 404, so a membership can't be changed or revoked
 * again once it has ended.
 */
function activeMember(host: RegisteredHost, membershipId: string): HostMember {
  const member = host.members.find((one) => one.membershipId === membershipId);
  if (member?.status !== 'active') {
    throw new Refusal(404, 'membership_not_found', 'This person is no longer a member.');
  }
  return member;
}

/**
 * `membershipId` and `role` are those of the user who asks, so two members get different records
 * of one host.
 */
const hostRecord = (host: RegisteredHost, { membershipId, role }: HostMember) => ({
  hostId: host.hostId,
  name: host.name,
  logoKey: host.logoKey,
  devicePublicKey: host.identity.publicKey,
  keyHandovers: host.keyHandovers,
  membershipId,
  role,
  memberLimit: host.memberLimit,
  hosted: host.hosted,
});
