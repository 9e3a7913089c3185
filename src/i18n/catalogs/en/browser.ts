import { defineMessages } from '../../translate';

/** The live browser of an agent. */
export const messages = defineMessages('mobile.browser', {
  'mobile.browser.open': 'Open the browser',
  'mobile.browser.liveView': '{title}, live picture',
  'mobile.browser.reconnect': 'Reconnect',
  'mobile.browser.status.off': 'This version of the app can’t show browsers.',
  'mobile.browser.status.offline': 'The server is offline.',
  'mobile.browser.status.unsupported': 'This server can’t show its browser.',
  'mobile.browser.status.noTab': '{name} has no tab open.',
  'mobile.browser.status.connecting': 'Connecting',
  'mobile.browser.status.ended': 'The live picture has ended.',
});
