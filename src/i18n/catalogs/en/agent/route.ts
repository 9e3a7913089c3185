import { defineMessages } from '#/source-texts/translate';

/** Titles of the agent's pages. */
export const messages = defineMessages('mobile.agent.route', {
  'mobile.agent.route.appearance': 'Appearance',
  'mobile.agent.route.cropPhoto': 'Crop photo',
});
