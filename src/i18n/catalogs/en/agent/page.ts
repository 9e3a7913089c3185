import { defineMessages } from '../../../translate';

/** An agent's profile, and where its pages lead. */
export const messages = defineMessages('mobile.agentPage', {
  'mobile.agentPage.title': 'Agent',
  'mobile.agentPage.edit': 'Edit',
  'mobile.agentPage.online': 'Online',
  'mobile.agentPage.offline': 'Offline',
  'mobile.agentPage.routinesActive': { one: '{count} active', other: '{count} active' },
  'mobile.agentPage.skillsInstalled': { one: '{count} installed', other: '{count} installed' },
  'mobile.agentPage.memoriesSaved': { one: '{count} saved', other: '{count} saved' },
  'mobile.agentPage.settings.allNotifications': 'All notification settings',
});
