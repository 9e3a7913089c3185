import { defineMessages } from '../../../translate';

/** An agent's profile, and where its pages lead. */
export const messages = defineMessages('mobile.agentPage', {
  'mobile.agentPage.title': 'Agent',
  'mobile.agentPage.edit': 'Edit',
  'mobile.agentPage.online': 'Online',
  'mobile.agentPage.offline': 'Offline',
  'mobile.agentPage.routinesActive': { one: '{count} active', other: '{count} active' },
  'mobile.agentPage.routines.activeCount': 'Active {count}',
  'mobile.agentPage.routines.templates': 'Templates',
  'mobile.agentPage.routines.noPaused': 'No paused routines',
  'mobile.agentPage.routines.toggle': 'Run {name}',
  'mobile.agentPage.routines.quietHours': 'Quiet hours are from {start} to {end}.',
  'mobile.agentPage.skillsInstalled': { one: '{count} installed', other: '{count} installed' },
  'mobile.agentPage.memoriesSaved': { one: '{count} saved', other: '{count} saved' },
  'mobile.agentPage.settings.allNotifications': 'All notification settings',
});
