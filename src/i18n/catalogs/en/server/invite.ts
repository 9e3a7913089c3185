import { defineMessages } from '#/source-texts/translate';

/** What an invitation leads to, before the user accepts it. `{role}` is a lower-case role word. */
export const messages = defineMessages('mobile.server.invite', {
  'mobile.server.invite.noExpiry': '{role} · Does not expire',
  'mobile.server.invite.expires': '{role} · Expires on {date}',
  'mobile.server.invite.checking': 'Checking the invitation…',
  'mobile.server.invite.verifying': 'Verifying the server’s identity',
  'mobile.server.invite.unavailable': 'Invitation unavailable',
  'mobile.server.invite.verifyRequired': 'The server’s identity must be verified before you join.',
  'mobile.server.invite.loadFailed': 'Dovik could not load this invitation. Try again.',
  'mobile.server.invite.joinFailed': 'Dovik could not join this server. Try again.',
});
