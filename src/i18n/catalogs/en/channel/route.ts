import { defineMessages } from '#/source-texts/translate';

/** What the pages about a channel are called. */
export const messages = defineMessages('mobile.channel.route', {
  'mobile.channel.route.info': 'Channel info',
  'mobile.channel.route.memories': 'Memory',
  'mobile.channel.route.memory': 'Memory',
  'mobile.channel.route.routines': 'Routines',
  'mobile.channel.route.routine': 'Routine',
});
