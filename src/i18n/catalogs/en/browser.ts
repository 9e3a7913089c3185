import { defineMessages } from '../../translate';

/** The live browser of an agent. */
export const messages = defineMessages('mobile.browser', {
  'mobile.browser.open': 'Open the browser',
});
