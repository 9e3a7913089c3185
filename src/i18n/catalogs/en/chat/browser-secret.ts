import { defineMessages } from '#/source-texts/translate';

/** What an agent needs of a person for the browser that it drives. */
export const messages = defineMessages('mobile.chat.browserSecret', {
  'mobile.chat.browserSecret.takeoverTitle': 'Your turn in the browser',
  'mobile.chat.browserSecret.takeoverBody':
    'The agent can’t get any further on this page. Do what the page asks for, then come back here.',
  'mobile.chat.browserSecret.takeoverReload': 'Load the page again first.',
  'mobile.chat.browserSecret.done': 'Done',
  'mobile.chat.browserSecret.takeoverFailed': 'Could not tell the agent. Try again.',

  'mobile.chat.browserSecret.password': 'Password',
  'mobile.chat.browserSecret.oneTimeCode': 'One-time code',
  'mobile.chat.browserSecret.authenticatorCode': 'Code from your authenticator app',
  'mobile.chat.browserSecret.submitOnce':
    'For {origin}. It is typed into the page once, and not saved anywhere.',
  'mobile.chat.browserSecret.takeOver': 'Take over',
  'mobile.chat.browserSecret.submit': 'Send to the page',
  'mobile.chat.browserSecret.submitFailed': 'Could not send it. Type it again.',
});
