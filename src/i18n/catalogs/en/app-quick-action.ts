import { defineMessages } from '#/source-texts/translate';

/** The menu that a press on the app's icon opens. */
export const messages = defineMessages('mobile.app.quickAction', {
  'mobile.app.quickAction.routines': 'Routines',
  'mobile.app.quickAction.search': 'Search',
});
