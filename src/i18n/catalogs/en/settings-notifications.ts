import { defineMessages } from '#/source-texts/translate';

/** Which notifications the user gets, of a server and of each of its agents, and how they sound. */
export const messages = defineMessages('mobile.settings.notifications', {
  'mobile.settings.notifications.whatYouHear': 'Notify me about',
  'mobile.settings.notifications.wholeServer': 'Whole server',
  'mobile.settings.notifications.thisPhoneOnly': 'For this phone only',
  'mobile.settings.notifications.level.all': 'All',
  'mobile.settings.notifications.level.needsMe': 'Only when it needs me',
  'mobile.settings.notifications.level.nothing': 'None',
  'mobile.settings.notifications.levelShort.all': 'All',
  'mobile.settings.notifications.levelShort.needsMe': 'Needs me',
  'mobile.settings.notifications.levelShort.nothing': 'None',
  'mobile.settings.notifications.levelsFooter':
    '“Needs me” is for questions, approvals and failures. Agents follow the server unless you choose otherwise.',
  'mobile.settings.notifications.chooseAgent': 'Choose for one agent',
  'mobile.settings.notifications.chooseAnotherAgent': 'Choose for another agent',
  'mobile.settings.notifications.offForEveryone': 'Off for everyone',
  'mobile.settings.notifications.turnOn': 'Turn on',
  'mobile.settings.notifications.turnOnFor': 'Turn on notifications from {name}',
  'mobile.settings.notifications.agentsUnsupported':
    'Update Dovik on this server to choose notifications for each agent.',
  'mobile.settings.notifications.agentsOffline':
    'Connect to the server to choose notifications for each agent.',
  'mobile.settings.notifications.serverAway':
    'This server is not connected. You can continue once it is back.',
  'mobile.settings.notifications.mute': 'Mute this server',
  'mobile.settings.notifications.mute.off': 'Off',
  'mobile.settings.notifications.mute.until': 'Until {time}',
  'mobile.settings.notifications.mute.for15Minutes': 'For 15 minutes',
  'mobile.settings.notifications.mute.for1Hour': 'For 1 hour',
  'mobile.settings.notifications.mute.for3Hours': 'For 3 hours',
  'mobile.settings.notifications.mute.for8Hours': 'For 8 hours',
  'mobile.settings.notifications.mute.for24Hours': 'For 24 hours',
  'mobile.settings.notifications.mute.untilTurnedOn': 'Until I turn it off',
  'mobile.settings.notifications.scopeFooter':
    'This mutes only this phone. The choices above apply to all your phones.',
  'mobile.settings.notifications.serverFooter': 'This mutes only this phone.',
  'mobile.settings.notifications.serverUnsupported':
    'Update Dovik on this server to get its notifications on this phone.',
  'mobile.settings.notifications.thisPhone': 'This phone',
  'mobile.settings.notifications.toggle': 'Get notifications',
  'mobile.settings.notifications.footer': 'Your agents can reach you while you are not in the app.',
  'mobile.settings.notifications.footerAndroid':
    'Your agents can reach you while you are not in the app.',
  'mobile.settings.notifications.denied':
    'This iPhone does not let Dovik notify you. Allow it in Settings.',
  'mobile.settings.notifications.deniedAndroid':
    'This phone does not let Dovik notify you. Allow it in the phone’s settings.',
  'mobile.settings.notifications.openSettings': 'Open Settings',
  'mobile.settings.notifications.openSettingsAndroid': 'Open the phone’s settings',
  'mobile.settings.notifications.inBrowser':
    'Notifications come to your phone, not to a browser. What you choose here applies to all your phones.',
  'mobile.settings.notifications.preview': 'Show message text',
  'mobile.settings.notifications.previewFooter':
    'Without message text, notifications show only the sender.',
  'mobile.settings.notifications.previewFooterAndroid':
    'Without message text, notifications show only the sender.',
  'mobile.settings.notifications.playSound': 'Play a sound',
  'mobile.settings.notifications.sound': 'Sound',
  'mobile.settings.notifications.soundFooter': 'Live Activities play it, too.',
  'mobile.settings.notifications.soundFooterAndroid':
    'Volume and vibration follow the phone’s settings.',
  'mobile.settings.notifications.channel': 'Messages with the sound “{sound}”',
  'mobile.settings.notifications.channelSilent': 'Messages without a sound',
  'mobile.settings.notifications.sound.vosel-bot': 'Dovik',
  'mobile.settings.notifications.sound.warm': 'Warm',
  'mobile.settings.notifications.sound.mech': 'Mechanical',
  'mobile.settings.notifications.sound.bubble': 'Bubble',
  'mobile.settings.notifications.sound.press': 'Press',
  'mobile.settings.notifications.sound.default': 'iPhone’s own',
  'mobile.settings.notifications.sound.defaultAndroid': 'Phone’s own',
});
