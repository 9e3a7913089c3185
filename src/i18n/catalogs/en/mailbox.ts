import { defineMessages } from '../../translate';

export const messages = defineMessages('mobile.mailbox', {
  'mobile.mailbox.title': 'Mailbox',
  'mobile.mailbox.builtIn': 'Built in',
});
