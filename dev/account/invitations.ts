/*
 * Lets administrators issue, list and take back invitations to a host, and lets whoever holds a
 * token look at the invitation and accept it. Both token routes pass through `openInvite`, which
 * decides whether an invitation still counts. Accepting then checks the address, lets `join` write
 * the membership, and only after that marks the invitation as used.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import { normalizeEmailAddress } from '#/contracts/values/account-text-rules';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { RegisteredHost } from '../host-registry';
import { type AccountService, requireLogin } from './account-service';
import { adminAccessOf, isGivenRole } from './host-access';
import type { Invite } from './invites';
import { Refusal } from './refusal';
import { readRecord, textIn, valueIn } from './request-body';

export function invitationRoutes(service: AccountService): Hono {
  const { registry, invites, notify, membersChanged, sendMail } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  // Unknown, expired and revoked tokens, and those of a removed host, all end in the same 404.
  // Only an invitation that is otherwise still good is reported as used.
  const openInvite = (token: string): { invite: Invite; host: RegisteredHost } => {
    const invite = invites.all().find((one) => one.token === token);
    const host = invite && registry.get(invite.hostId);
    if (!host || invite.revokedAt || invite.expiresAt <= Date.now()) throw inviteNotFound();
    // A permanent invitation gets a `usedAt` as well, but stays open for the next person.
    if (invite.usedAt && !invite.permanent) {
      throw new Refusal(409, 'invite_already_used', 'This invitation was used before.');
    }
    return { invite, host };
  };

  routes.get('/v2/remote/hosts/:hostId/invites', signedIn, (context) => {
    const hostId = context.req.param('hostId');
    adminAccessOf(service, hostId, context.var.account.userId);
    const listed = invites.all().filter((invite) => invite.hostId === hostId);
    // The token is left out, so the list doesn't let its reader join; of these routes, only the
    // one that issues an invitation sends it.
    return context.json({ invites: listed.map(({ token, hostId, ...invite }) => invite) });
  });

  routes.post('/v2/remote/hosts/:hostId/invites', signedIn, async (context) => {
    const hostId = context.req.param('hostId');
    adminAccessOf(service, hostId, context.var.account.userId);
    const body = await readRecord(context);
    const permanent = body['permanent'] === true;
    // The invitation that reaches the limit is still issued, the next one is refused. Revoked ones
    // don't count, so taking one back makes room.
    if (permanent && invites.openPermanent(hostId).length >= INPUT_LIMITS.maxPermanentInvites) {
      throw new Refusal(409, 'permanent_invite_limit', 'Take back a permanent link first.');
    }
    // Only a body without `email` makes an invitation for anyone; a value that is there has to
    // pass as an address.
    const { inviteId, token, expiresAt } = invites.issue({
      hostId,
      email: body['email'] === undefined ? null : addressOf(textIn(body, 'email')),
      role: valueIn(body, 'role', isGivenRole),
      permanent,
    });
    return context.json({ inviteId, token, expiresAt });
  });

  routes.post('/v1/team-invitations/email', signedIn, async (context) => {
    const body = await readRecord(context);
    const text = `Join ${textIn(body, 'serverName')}: ${textIn(body, 'inviteUrl')}`;
    sendMail({ to: addressOf(textIn(body, 'email')), text });
    return context.body(null, 204);
  });

  routes.delete('/v2/remote/invites/:inviteId', signedIn, (context) => {
    // The path names no host, so the invitation has to be found first to know whose administrators
    // may take it back.
    const invite = invites.get(context.req.param('inviteId'));
    if (!invite) throw inviteNotFound();
    adminAccessOf(service, invite.hostId, context.var.account.userId);
    // Keeps the time of the first call; a repeat succeeds and changes nothing.
    invite.revokedAt ??= Date.now();
    return context.body(null, 204);
  });

  /** For people who have no account yet, too. */
  routes.post('/v2/remote/invites/preview', async (context) => {
    // Looking leaves `usedAt` and `useCount` alone, so an invitation for one use can still be
    // accepted afterwards.
    const { invite, host } = openInvite(textIn(await readRecord(context), 'token'));
    return context.json({
      hostId: host.hostId,
      hostName: host.name,
      role: invite.role,
      expiresAt: invite.expiresAt,
      emailBound: invite.email !== null,
      permanent: invite.permanent,
      devicePublicKey: host.identity.publicKey,
      keyHandovers: host.keyHandovers,
    });
  });

  routes.post('/v2/remote/invites/accept', signedIn, async (context) => {
    const { userId, email } = context.var.account;
    const { invite, host } = openInvite(textIn(await readRecord(context), 'token'));
    // `addressOf` has normalized this address, and signing in by code does the same for the
    // account's, so a plain comparison will do. Without an address, anyone with the token may
    // accept.
    if (invite.email && invite.email !== email) {
      throw new Refusal(403, 'invite_for_other_email', 'This invitation is for another address.');
    }
    // Has to come before the invitation is marked: when `join` throws because the server is full,
    // an invitation for one use is not spent.
    const membershipId = join(host, userId, invite.role);
    invite.usedAt = Date.now();
    invite.useCount += 1;
    notify(userId, 'account-servers-changed');
    membersChanged(host.hostId);
    return context.json({ hostId: host.hostId, membershipId, role: invite.role });
  });

  return routes;
}

/** Somebody who left before comes back under the old membership. */
export function join(host: RegisteredHost, userId: string, role: TeamRole): string {
  // Finds revoked members, too. Each user keeps a single entry per host this way, which the
  // lookups by `userId` count on.
  const former = host.members.find((member) => member.userId === userId);
  if (former?.status === 'active') {
    throw new Refusal(409, 'already_member', 'You are a member of this server already.');
  }
  // Revoked members take no place, and one who returns needs a free one like anybody else. With a
  // limit of 5, four active and two revoked members leave room for one; five active leave none. No
  // limit means no check.
  const active = host.members.filter(({ status }) => status === 'active').length;
  if (host.memberLimit !== undefined && active >= host.memberLimit) {
    throw new Refusal(409, 'member_limit_reached', 'This server has no room for more members.');
  }
  if (former) {
    // The role is that of the new invitation, not the one held before; `createdAt` stays that of
    // the first time.
    Object.assign(former, { role, status: 'active' });
    return former.membershipId;
  }
  const membershipId = randomUUID();
  host.members.push({ membershipId, userId, role, status: 'active', createdAt: Date.now() });
  return membershipId;
}

function addressOf(text: string): string {
  const email = normalizeEmailAddress(text);
  if (!email) throw new Refusal(400, 'invalid_email', 'Enter a valid e-mail address.');
  return email;
}

const inviteNotFound = () =>
  new Refusal(404, 'invite_not_found', 'This invitation has expired or was taken back.');
