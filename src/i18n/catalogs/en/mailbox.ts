import { defineMessages } from '../../translate';

export const messages = defineMessages('mobile.mailbox', {
  'mobile.mailbox.builtIn': 'Built in',
});
