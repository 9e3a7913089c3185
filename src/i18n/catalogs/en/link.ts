import { defineMessages } from '#/source-texts/translate';

/** Links that open the app from outside. */
export const messages = defineMessages('mobile.link', {
  'mobile.link.connectFailed':
    'Could not connect. Get a new code or link from Dovik on your computer.',
  'mobile.link.invite.signInTitle': 'You are invited',
  'mobile.link.invite.signInDescription': 'Sign in to see the invitation and join the server.',
  'mobile.link.invite.cancel': 'Not now',
  'mobile.link.template.signInTitle': 'An agent for you',
  'mobile.link.template.signInDescription': 'Sign in to see the shared agent and add it.',
  'mobile.link.template.error.unsupported':
    'Update Dovik on this server to add shared agents to it.',

  'mobile.link.pairing.title': 'Connect your computer',
  'mobile.link.pairing.description':
    'This link signs your phone in to the account of the computer that it comes from. Continue only if that computer is yours.',
  'mobile.link.pairing.alreadySignedIn':
    'This phone is already signed in. To use this link, sign out first, then open it again.',
  'mobile.link.pairing.accountService':
    'This link uses another account service: {origin}. Continue only if you trust it.',
  'mobile.link.pairing.connect': 'Connect',

  'mobile.link.plugin.title': 'An app for your agents',
  'mobile.link.plugin.description': 'You can read about it on the web, in your browser.',
  'mobile.link.plugin.view': 'View in browser',
  'mobile.link.plugin.openFailed': 'Could not open your browser. Try again.',

  'mobile.link.unavailable.title': 'This link does not work',
  'mobile.link.unavailable.description':
    'It may be incomplete or out of date. Ask for a new one, then open that.',
});
