import { defineMessages } from '../../translate';

/** The list of the account's servers. */
export const messages = defineMessages('mobile.server.drawer', {
  'mobile.server.drawer.title': 'Servers',
  'mobile.server.drawer.actionFailed': 'That did not work. Try again.',
});
