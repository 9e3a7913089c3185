import { defineMessages } from '#/source-texts/translate';

/** The notifications that a user gets from one agent. */
export const messages = defineMessages('mobile.agent.notificationLevel', {
  'mobile.agent.notificationLevel.title': 'Notifications from this agent',
  'mobile.agent.notificationLevel.server': 'Same as the server',
  'mobile.agent.notificationLevel.serverValue': 'Same as the server ({level})',
  'mobile.agent.notificationLevel.footer':
    'Choose which notifications you get from this agent. Other members choose for themselves.',
  'mobile.agent.notificationLevel.unsupported':
    'Update Dovik on this server to choose notifications for each agent.',
});
