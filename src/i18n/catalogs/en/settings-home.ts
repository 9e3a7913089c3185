import { defineMessages } from '#/source-texts/translate';

/** What the app's own settings are called, on their pages and wherever they are opened from. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.notifications.title': 'Notifications',
  'mobile.settings.liveActivities.title': 'Live Activities',
  'mobile.settings.appearance.title': 'Appearance',
  'mobile.settings.appearance.system': 'Same as phone',
  'mobile.settings.appearance.light': 'Light',
  'mobile.settings.appearance.dark': 'Dark',
  'mobile.settings.language.title': 'Language',
  'mobile.settings.voice.title': 'Voice',
  'mobile.settings.feedback.haptics': 'Haptics',
  'mobile.settings.animations.title': 'Animations',
  'mobile.settings.privacy.title': 'Privacy',
  'mobile.settings.conversations.hiddenChats': 'Hidden chats',
  'mobile.settings.profile.accountSessions': 'Your devices',
  'mobile.settings.saveFailed': 'Could not save the change. Try again.',
  'mobile.settings.home.support': 'Help and support',
  'mobile.settings.home.supportHint': 'Get help, or tell us what went wrong',
  'mobile.settings.home.about': 'About Dovik',
});
