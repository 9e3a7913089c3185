import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.start.splash', {
  'mobile.start.splash.loading': 'Dovik is starting',
  // The last word stands in the accent colour.
  'mobile.start.splash.tagline': 'Your agents, in your pocket',
});
