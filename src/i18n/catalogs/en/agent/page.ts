import { defineMessages } from '#/source-texts/translate';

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
  'mobile.agentPage.routines.toggle': 'Routine {name}',
  'mobile.agentPage.routines.quietHours': 'Quiet hours are from {start} to {end}.',
  'mobile.agentPage.skillsInstalled': { one: '{count} installed', other: '{count} installed' },
  'mobile.agentPage.skills.title': 'Skills and memory',
  'mobile.agentPage.skills.installed': 'Installed',
  'mobile.agentPage.skills.on': 'On',
  'mobile.agentPage.skills.off': 'Off',
  'mobile.agentPage.skills.turnOn': 'Turn on {name}',
  'mobile.agentPage.skills.turnOff': 'Turn off {name}',
  'mobile.agentPage.memoriesSaved': { one: '{count} saved', other: '{count} saved' },
  'mobile.agentPage.settings.allNotifications': 'All notification settings',
});
