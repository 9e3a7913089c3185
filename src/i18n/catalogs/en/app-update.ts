import { defineMessages } from '#/source-texts/translate';

/** The notice of a newer version, and what is new in it. */
export const messages = defineMessages('mobile.app.update', {
  // Code that is on the phone already.
  'mobile.app.update.readyTitle': 'An update is ready',
  'mobile.app.update.readyBody': 'Restart Dovik to use it. This takes a few seconds.',
  'mobile.app.update.unsentTitle': 'Update now?',
  'mobile.app.update.unsentBody': 'You have added files to a message. Restarting removes them.',
  // A version that the phone's store has.
  'mobile.app.update.title': 'Dovik {version} is here',
  'mobile.app.update.storeBody': 'Get the new version from the store on your phone.',
  'mobile.app.update.install': 'Update',
  'mobile.app.update.later': 'Later',
  'mobile.app.update.whatsNew': 'What’s new',
  'mobile.app.update.hideWhatsNew': 'Close',
  'mobile.app.update.fullChangelog': 'All changes',
  'mobile.app.update.failedTitle': 'Could not start the update',
  'mobile.app.update.restartFailed':
    'Close Dovik and open it again. The update is already on your phone.',
  'mobile.app.update.storeFailed': 'Open the store on your phone and look for Dovik there.',
  'mobile.app.update.notesFailed': 'Could not load what’s new. Try again in a moment.',
  'mobile.app.update.notesEmpty': 'There are no notes on this version yet.',
  'mobile.app.update.releaseTitle': 'Version {version}',
  'mobile.app.update.group.notice': 'Good to know',
  'mobile.app.update.group.added': 'New',
  'mobile.app.update.group.changed': 'Changed',
  'mobile.app.update.group.fixed': 'Fixed',
  'mobile.app.update.group.removed': 'Removed',
  'mobile.app.update.group.deprecated': 'Going away soon',
  'mobile.app.update.group.security': 'Security',
});
