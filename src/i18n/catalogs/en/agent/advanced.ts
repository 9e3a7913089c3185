/*
 * The title of the advanced part of an agent's settings.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.advanced', {
  'mobile.agent.advanced.title': 'Advanced',
});
