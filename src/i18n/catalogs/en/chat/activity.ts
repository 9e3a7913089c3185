import { defineMessages } from '#/source-texts/translate';

/** What an agent does now. */
export const messages = defineMessages('mobile.chat.activity', {
  'mobile.chat.activity.thinking': 'Thinking…',
  'mobile.chat.activity.responding': 'Writing…',
  'mobile.chat.activity.waitingForAnswer': 'Waiting for your answer',
  'mobile.chat.activity.waitingForApproval': 'Waiting for approval',
  'mobile.chat.activity.waitingForBrowser': 'Waiting for help in the browser',
  'mobile.chat.activity.waitingOnDesktop': 'Waiting for something on its computer',
});
