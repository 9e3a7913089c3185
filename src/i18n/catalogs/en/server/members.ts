/*
 * Texts for the members of a server and for the invitations that bring in new ones. They follow a
 * member from the list to the details, a role change and removal, and an invitation from the
 * choice of its kind to sharing and revoking it. An invitation is a one-time link, an e-mail or a
 * permanent link, and the wording keeps these apart: the one-time texts speak of a single use and
 * an expiry date, the permanent ones of reuse and no expiry.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `{limit}` has two meanings here: in `limitCount` and `full` it is the maximum number of members,
 * in `permanentHint` the maximum number of permanent links. With a count of 3 and a limit of 10,
 * `limitCount` reads "3 of 10 members". In the removal dialog `{name}` is the person and
 * `{server}` the server, so the two must not be swapped. `{uses}` needs no plural forms, because
 * "1 joined" and "4 joined" are both correct. `copyFailedBody` only makes sense together with
 * `copyFailed`, which says what went wrong.
 */
export const messages = defineMessages('mobile.server.members', {
  'mobile.server.members.loading': 'Loading the members…',
  'mobile.server.members.loadFailed': 'Could not load the members. Refresh to try again.',
  'mobile.server.members.empty': 'No members yet',
  'mobile.server.members.limitCount': '{count} of {limit} members',
  'mobile.server.members.rowLabel': '{name}, {role}',
  'mobile.server.members.you': '{name} (you)',
  'mobile.server.members.gone': 'This person is no longer a member of this server.',
  'mobile.server.members.role': 'Role',
  'mobile.server.members.roleHint':
    'Admins can invite people, manage members and change the server’s settings.',
  'mobile.server.members.ownerHint':
    'The owner has full access to this server. The owner’s role can’t be changed.',
  'mobile.server.members.joined': 'Joined',
  'mobile.server.members.updateFailed': 'Could not make this change. Try again.',
  'mobile.server.members.remove': 'Remove member',
  'mobile.server.members.removeTitle': 'Remove {name}?',
  'mobile.server.members.removeBody':
    'This person will lose access to {server}. They will need a new invitation to join again.',
  'mobile.server.members.invitePeople': 'Invite people',
  'mobile.server.members.inviteNotAllowed': 'Only an owner or admin can invite people.',
  'mobile.server.members.full':
    'This server has reached its maximum of {limit} members. Remove a member to invite someone new.',
  'mobile.server.members.inviteWith': 'Invite with',
  'mobile.server.members.inviteLink': 'One-time link',
  'mobile.server.members.linkHint': 'Share a one-time link to invite someone to this server.',
  'mobile.server.members.email': 'E-mail',
  'mobile.server.members.emailHint': 'Send a one-time invitation to an e-mail address.',
  'mobile.server.members.invalidEmail': 'Enter a valid e-mail address.',
  'mobile.server.members.permanentLink': 'Permanent link',
  'mobile.server.members.permanentHint':
    'Share a reusable link that does not expire. A server can have up to {limit} such links.',
  'mobile.server.members.permanentLimit':
    'Revoke a permanent invitation link before you create another.',
  'mobile.server.members.send': 'Send invitation',
  'mobile.server.members.create': 'Create invitation link',
  'mobile.server.members.inviteSent': 'Invitation sent to {email}',
  'mobile.server.members.oneTimeCreated': 'Share this one-time link. It expires on {date}.',
  'mobile.server.members.permanentCreated':
    'This link can be used more than once and does not expire. Revoke it to stop new joins.',
  'mobile.server.members.inviteUsed': 'Invitation accepted. The member joined this server.',
  'mobile.server.members.newLink': 'New link',
  'mobile.server.members.copyLink': 'Copy link',
  'mobile.server.members.shareLink': 'Share link',
  'mobile.server.members.copyFailed': 'Could not copy the link',
  'mobile.server.members.copyFailedBody': 'Try again.',
  'mobile.server.members.activeLinks': 'Active links',
  'mobile.server.members.invitationsLoadFailed':
    'Could not load the invitations. Refresh to try again.',
  'mobile.server.members.invited': 'Invited',
  'mobile.server.members.inviteRow': '{role} · Tap to revoke',
  'mobile.server.members.permanentInviteRow':
    '{role} · Does not expire · {uses} joined · Tap to revoke',
  'mobile.server.members.inviteGone': 'This invitation is no longer active.',
  'mobile.server.members.expires': 'Expires',
  'mobile.server.members.revokeInvitation': 'Revoke invitation',
  'mobile.server.members.revokeTitle': 'Revoke invitation?',
  'mobile.server.members.revokeBody': 'This invitation will stop working.',
  'mobile.server.members.revoke': 'Revoke',
});
