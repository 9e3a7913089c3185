import { defineMessages } from '../../translate';

/** What the user has got from the marketplace. */
export const messages = defineMessages('mobile.personal.owned', {
  'mobile.personal.owned.linkSignInTitle': 'From the marketplace',
  'mobile.personal.owned.linkSignInBody': 'Sign in to see what this link leads to.',
  'mobile.personal.owned.updateRequired':
    'Update Dovik on this server to add the version that you bought.',
});
