/*
 * The title for what an agent is permitted to do.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.permissions', {
  'mobile.agent.permissions.title': 'Permissions',
});
