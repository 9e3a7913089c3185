import { defineMessages } from '../../translate';

/** Who drives an agent's browser. */
export const messages = defineMessages('mobile.more.browser', {
  'mobile.more.browser.title': '{name}’s browser',
  'mobile.more.browser.live': 'Live',
  'mobile.more.browser.watching': 'You are only watching. Take over to press.',
  'mobile.more.browser.handBack': 'Hand back',
});
