import { defineMessages } from '#/source-texts/translate';

/** How the app looks, moves, feels and speaks on this phone, and what it tells about its use. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.appearance.theme': 'Theme',
  'mobile.settings.appearance.saveFailed': 'Could not save the theme. Try again.',
  'mobile.settings.appearance.footer': 'Choose light or dark, or follow your phone.',
  'mobile.settings.appearance.agentColorMessages': 'Messages in agent colours',
  'mobile.settings.appearance.agentColorMessagesFooter':
    'Your messages to an agent take on the agent’s colour.',

  'mobile.settings.animations.all': 'All animations',
  'mobile.settings.animations.footer':
    'When this is off, screens fade instead of sliding, and Dovik moves as little as it can.',
  'mobile.settings.animations.chatZoom': 'Zoom into chats',
  'mobile.settings.animations.chatZoomFooter': 'Applies when you open a chat from the list.',
  'mobile.settings.animations.agentFaces': 'Moving agent faces',
  'mobile.settings.animations.agentFacesFooter':
    'Agents blink and look around, and rings turn while they work.',
  'mobile.settings.animations.composerResize': 'Growing message field',
  'mobile.settings.animations.composerResizeFooter':
    'Applies to the message field as you write more lines.',
  'mobile.settings.animations.textReveal': 'Replies that fade in',
  'mobile.settings.animations.textRevealFooter':
    'Applies to the first words of an answer as they arrive.',
  'mobile.settings.animations.searchTransitions': 'Search transitions',
  'mobile.settings.animations.searchTransitionsFooter':
    'Applies when you open or close the search.',
  'mobile.settings.feedback.footer': 'Short vibrations when you press, choose or finish something.',
  'mobile.settings.feedback.retry': 'Try again',

  'mobile.settings.liveActivities.toggle': 'Show on the lock screen',
  'mobile.settings.liveActivities.footer':
    'The lock screen shows what your agents are doing, with the text of their questions and replies.',
  'mobile.settings.liveActivities.retry': 'Try again',

  'mobile.settings.language.row': 'App language',
  'mobile.settings.language.system': 'Same as phone',
  'mobile.settings.language.footer':
    'Changes the texts, dates and numbers in Dovik, not what your agents write.',
  'mobile.settings.language.loadFailed':
    'Could not load this language. Check your internet connection, then try again.',

  'mobile.settings.privacy.analytics': 'Share usage data',
  'mobile.settings.privacy.retry': 'Try again',
  'mobile.settings.privacy.footer':
    'Tells us which parts of Dovik are used and what fails, never what you or your agents write.',
});
