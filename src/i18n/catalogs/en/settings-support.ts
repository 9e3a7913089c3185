import { defineMessages } from '#/source-texts/translate';

/** Help from the makers, the log that they may ask for, and which app this is. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.support.help': 'Get help',
  'mobile.settings.support.issues': 'Solve a problem',
  'mobile.settings.support.message': 'Write to us',
  'mobile.settings.support.helpFooter': 'Tell us what you did and what happened.',
  'mobile.settings.support.log': 'Support log',
  'mobile.settings.support.save': 'Share log',
  'mobile.settings.support.events': { one: '{count} entry', other: '{count} entries' },
  'mobile.settings.support.clear': 'Clear log',
  'mobile.settings.support.clearTitle': 'Clear log?',
  'mobile.settings.support.clearBody':
    'If something went wrong recently, the log will no longer show why.',
  'mobile.settings.support.logFooter':
    'What Dovik did on this phone, and what failed, without your passwords. No one gets it unless you share it.',
  'mobile.settings.support.recent': 'Latest entries',
  'mobile.settings.support.empty': 'No entries',
  'mobile.settings.support.recentFooter': 'The newest is at the top.',
  'mobile.settings.support.saveFailed': 'Could not share the log. Try again.',
  'mobile.settings.support.sharingUnavailable': 'This phone can’t share files.',

  'mobile.settings.about.development': 'Development version',
  'mobile.settings.about.resources': 'On the web',
  'mobile.settings.about.website': 'Website',
  'mobile.settings.about.privacy': 'Privacy policy',
  'mobile.settings.about.openFailed': 'Could not open the page. Try again.',
});
