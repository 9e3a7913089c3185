import { defineMessages } from '#/source-texts/translate';

/** The first pages that a new user sees. */
export const messages = defineMessages('mobile.start', {
  'mobile.start.welcome.title': 'Meet your agents',
  'mobile.start.welcome.body':
    'They work on your computers and servers. You keep in touch from your phone.',
  'mobile.start.welcome.workTitle': 'Hand over the work',
  'mobile.start.welcome.workBody':
    'Write to your agents as you would to colleagues, and step in when they have a question.',
  'mobile.start.welcome.privateTitle': 'Just between you',
  'mobile.start.welcome.privateBody':
    'Chats and files travel encrypted between your phone and your own machines.',
  'mobile.start.welcome.page': 'Page {page} of {count}',
  'mobile.start.welcome.connect': 'Connect your computer',
  'mobile.start.welcome.haveCode': 'Sign in another way',

  'mobile.start.signIn.title': 'Sign in',
  'mobile.start.signIn.link': 'Paste a pairing link',

  'mobile.start.connect.title': 'Scan the code',
  'mobile.start.connect.intro':
    'Open Dovik on your computer and choose to connect a phone. Then point the camera at the code.',
  'mobile.start.connect.looking': 'Looking for a code…',
  'mobile.start.connect.enterCode': 'Sign in another way',

  'mobile.start.link.label': 'Pairing link',
  'mobile.start.link.description':
    'Copy the link that Dovik shows under the QR code on your computer, and paste it here.',
  'mobile.start.link.placeholder': 'vosel-bot://mobile-connect…',
  'mobile.start.link.paste': 'Paste',
  'mobile.start.link.clipboardEmpty': 'There is no text to paste. Copy the pairing link first.',
});
