import { defineMessages } from '../../translate';

/** The tab that is about the user. */
export const messages = defineMessages('mobile.start.me', {
  'mobile.start.me.account': 'Account',
  'mobile.start.me.signOutFailed': 'You are still signed in',
});
