import { defineMessages } from '../../translate';

/** Which notifications the user gets, of a server and of each of its agents. */
export const messages = defineMessages('mobile.settings.notifications', {
  'mobile.settings.notifications.level.all': 'All',
  'mobile.settings.notifications.level.needsMe': 'Only when it needs me',
  'mobile.settings.notifications.level.nothing': 'None',
  'mobile.settings.notifications.channel': 'Messages with the sound “{sound}”',
  'mobile.settings.notifications.channelSilent': 'Messages without a sound',
  'mobile.settings.notifications.sound.vosel-bot': 'Dovik',
  'mobile.settings.notifications.sound.warm': 'Warm',
  'mobile.settings.notifications.sound.mech': 'Mechanical',
  'mobile.settings.notifications.sound.bubble': 'Bubble',
  'mobile.settings.notifications.sound.press': 'Press',
  'mobile.settings.notifications.sound.default': 'iPhone’s own',
  'mobile.settings.notifications.sound.defaultAndroid': 'Phone’s own',
  'mobile.settings.notifications.offForEveryone': 'Off for everyone',
  'mobile.settings.notifications.turnOn': 'Turn on',
  'mobile.settings.notifications.turnOnFor': 'Turn on notifications from {name}',
  'mobile.settings.notifications.agentsUnsupported':
    'Update Dovik on this server to choose notifications for each agent.',
  'mobile.settings.notifications.agentsOffline':
    'Reconnect to the server to choose notifications for each agent.',
});
