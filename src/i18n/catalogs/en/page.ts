import { defineMessages } from '#/source-texts/translate';

/** Why a page can't be used now, where it has no words of its own for it. */
export const messages = defineMessages('mobile.page', {
  'mobile.page.away': 'This server is not connected. Connect to it to see this.',
  'mobile.page.refused':
    'Your role on this server does not allow this, or Dovik there needs an update.',
  'mobile.page.adminsOnly': 'Only owners and admins of this server can change this.',
  'mobile.page.failed': 'Could not load this page. Try again.',
  'mobile.page.partFailed': 'This can’t be shown.',
  'mobile.page.gone': 'This no longer exists.',
});
