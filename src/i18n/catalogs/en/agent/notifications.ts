/*
 * The error when a new choice of notifications for an agent could not be saved.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.notifications', {
  'mobile.agent.notifications.failed': 'Could not change the notifications',
  'mobile.agent.notifications.failedBody': 'The server could not save your choice. Try again.',
});
