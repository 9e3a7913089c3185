import { defineMessages } from '#/source-texts/translate';

/** What the user has got from the marketplace. */
export const messages = defineMessages('mobile.personal.owned', {
  'mobile.personal.owned.body':
    'What you have bought in the marketplace. Open an item to add it to your server.',
  'mobile.personal.owned.empty': 'You have not bought anything yet.',
  'mobile.personal.owned.failed': 'Could not load what you have bought. Try again.',
  'mobile.personal.owned.unavailable': 'No longer available',
  'mobile.personal.owned.linkSignInTitle': 'From the marketplace',
  'mobile.personal.owned.linkSignInBody': 'Sign in to see what this link leads to.',
  'mobile.personal.owned.updateRequired':
    'Update Dovik on this server to add the version that you bought.',
  'mobile.personal.owned.applyVersion': 'Use this version',
  'mobile.personal.owned.versionChange':
    'Your agent has a different version. You can replace it with the one that you bought.',
});
