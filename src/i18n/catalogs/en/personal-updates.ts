import { defineMessages } from '#/source-texts/translate';

/** How fresh the rows of a home tab are. */
export const messages = defineMessages('mobile.personal', {
  'mobile.personal.updating': 'Updating…',
  'mobile.personal.savedAt': 'Saved {time}',
});
