import { defineMessages } from '../../translate';

/** For screens that this version does not have. */
export const messages = defineMessages('mobile.app.later', {
  'mobile.app.later.title': 'This page comes later',
  'mobile.app.later.body': 'A newer version of the app will open it here.',
});
