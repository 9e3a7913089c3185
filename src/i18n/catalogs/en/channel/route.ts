import { defineMessages } from '../../../translate';

/** What the pages about a channel are called. */
export const messages = defineMessages('mobile.channel.route', {
  'mobile.channel.route.info': 'Channel info',
});
