import { defineMessages } from '#/source-texts/translate';

/** Where the user types what to look for on a server. */
export const messages = defineMessages('mobile.home.search', {
  'mobile.home.search.placeholder': 'Find anything',
});
