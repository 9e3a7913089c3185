import { defineMessages } from '../../translate';

/** What waits for the user. */
export const messages = defineMessages('mobile.home.attention', {
  'mobile.home.attention.review': 'Review',
});
